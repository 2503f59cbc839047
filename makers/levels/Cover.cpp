/*
 * Compares every pair of tiles once, notes which higher ones overlap each tile, and answers all
 * questions from those notes. They are not updated, so a changed list needs a new Cover.
 */
#include "makers/levels/Cover.h"

#include <algorithm>
#include <numeric>

namespace LevelMaker {

Cover::Cover(const Tiles& tiles) : _above(tiles.size()) {
  for (size_t low = 0; low < tiles.size(); ++low) {
    for (size_t high = 0; high < tiles.size(); ++high) {
      if (tiles[high].Z > tiles[low].Z && Overlap(tiles[low], tiles[high])) {
        _above[low].push_back(static_cast<int>(high));
      }
    }
  }
}

std::vector<int> Cover::Free() const {
  std::vector<int> free;
  for (size_t i = 0; i < _above.size(); ++i) {
    if (_above[i].empty()) free.push_back(static_cast<int>(i));
  }
  return free;
}

std::vector<int> Cover::Covered() const {
  std::vector<int> covered;
  for (size_t i = 0; i < _above.size(); ++i) {
    if (!_above[i].empty()) covered.push_back(static_cast<int>(i));
  }
  return covered;
}

// Spreads from the tile, itself included, to whatever lies under a locked one. Passes repeat until
// one adds nothing, since the list need not be sorted by layer.
std::vector<bool> Cover::LockedBy(int tile) const {
  std::vector<bool> locked(_above.size());
  locked[tile] = true;
  for (bool isMore = true; isMore;) {
    isMore = false;
    for (size_t i = 0; i < _above.size(); ++i) {
      if (!locked[i] && std::ranges::any_of(_above[i], [&](int above) { return locked[above]; })) {
        locked[i] = isMore = true;
      }
    }
  }
  return locked;
}

}  // namespace LevelMaker
