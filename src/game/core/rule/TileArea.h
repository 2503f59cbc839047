#pragma once

#include "game/core/catalogue/CatalogueEnums.h"

namespace GameCore {

struct PartServices;
class TileData;

// Where a tile lies now: on the board, the stage or in the bar; nowhere once it was cleared.
AreaEnum GetTileArea(const PartServices& services, const TileData& tile);

}  // namespace GameCore
