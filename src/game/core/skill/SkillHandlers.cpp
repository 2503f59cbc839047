#include "game/core/skill/SkillHandlers.h"

namespace GameCore {

void SkillHandlers::DoHandleSkillTileClick(RuleContext&, TileData&) {}

}  // namespace GameCore
