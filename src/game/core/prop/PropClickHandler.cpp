#include "game/core/prop/PropClickHandler.h"

namespace GameCore {

void PropClickHandler::OnPropClick(RuleContext&, int) {}
bool PropClickHandler::CanHandle(RuleContext&, int) { return false; }
void PropClickHandler::PropConsume(RuleContext&, int) {}

}  // namespace GameCore
