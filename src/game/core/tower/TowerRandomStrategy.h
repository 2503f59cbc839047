#pragma once

#include "game/core/board/TileList.h"

namespace GameCore {

struct PartServices;
struct TileTowerData;

// Which hidden tile becomes the new top of the tapped tower. Null when none suits.
class TowerRandomStrategy {
 public:
  // One that completes a pair in the bar, or else of the bar and the surface.
  static TileData* GetExchangeTileForHelp(const PartServices& services, const TileTowerData& tower,
                                          const TileList& candidates);
  // One that is nowhere in reach, or else not in the bar.
  static TileData* GetExchangeTileForNotHelp(const PartServices& services, const TileTowerData& tower,
                                             const TileList& candidates);
};

}  // namespace GameCore
