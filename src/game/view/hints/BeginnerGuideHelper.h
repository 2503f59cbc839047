#pragma once

#include <optional>

#include "game/core/board/TileList.h"

namespace GameView {

// A tile that completes a match, with the tiles of the bar that it matches.
struct MatchingTile {
  GameCore::TileData* Target;
  GameCore::TileList Items;
};

class BeginnerGuideHelper {
 public:
  // The one that a hint points at.
  static std::optional<MatchingTile> GetMatchingTile();
};

}  // namespace GameView
