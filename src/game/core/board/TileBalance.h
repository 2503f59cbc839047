#pragma once

#include <map>
#include <vector>

namespace GameCore {

struct LevelSaveData;
struct TileModel;

// Counts the tiles of a board by kind, with those that its blockers will pay, and tells which can never all be cleared.
class TileBalance {
 public:
  explicit TileBalance(const LevelSaveData& board);  // throws when the catalogue lacks one of its tiles

  int CountOf(int tileId) const;
  int CountNeeded(int tileId) const;  // by the blockers that wait for this kind
  // Pictures, placeholders and blockers that go into the bar leave it by threes, with the help of magic tiles. Others
  // find too few of what they wait for.
  std::vector<const TileModel*> FindStuck() const;

 private:
  std::map<int, int> _counts;  // by tile id
};

}  // namespace GameCore
