#pragma once

#include <algorithm>
#include <vector>

namespace GameCore {

class TileData;
class DebuffData;

// Tiles and debuffs belong to the arena of their board and live as long as it; lists only name them.
using TileList = std::vector<TileData*>;
using DebuffList = std::vector<DebuffData*>;

inline void Append(TileList& list, const TileList& more) { list.insert(list.end(), more.begin(), more.end()); }
inline bool Contains(const TileList& list, const TileData& tile) {
  return std::find(list.begin(), list.end(), &tile) != list.end();
}

}  // namespace GameCore
