#pragma once

namespace GameCore {

struct RuleContext;
class TileData;

// A tap on a tile of the board or the stage, up to the match in the bar. Taps that the part's status, a cover or a
// debuff forbids do nothing.
class TileClickHandler {
 public:
  static void OnTileClick(RuleContext& context, TileData& tile);
};

}  // namespace GameCore
