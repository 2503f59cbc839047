#pragma once

namespace GameCore {

struct RuleContext;
class TileData;

// What a tapped skill tile does, by the skill type of its model.
class SkillHandlers {
 public:
  static void DoHandleSkillTileClick(RuleContext& context, TileData& skillTile);
};

}  // namespace GameCore
