#pragma once

#include <vector>

namespace GameCore {

class TileData;
class DebuffData;

// Tiles and debuffs belong to the arena of their board and live as long as it; lists only name them.
using TileList = std::vector<TileData*>;
using DebuffList = std::vector<DebuffData*>;

}  // namespace GameCore
