#include "game/core/prop/PropClickHandler.h"

namespace GameCore {

void PropClickHandler::OnPropClick(RuleContext&, Player::AssetEnum) {}
bool PropClickHandler::CanHandle(RuleContext&, Player::AssetEnum) { return false; }
void PropClickHandler::PropConsume(RuleContext&, Player::AssetEnum) {}

}  // namespace GameCore
