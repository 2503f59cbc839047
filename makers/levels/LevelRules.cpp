/*
 * Checks a finished board against the rules of the game and answers with a text for the first
 * broken one; an empty text means that none was found broken. The checks share one Cover built
 * from LevelData, whose indices have to match those of the tiles, so the tiles must not be
 * reordered in between. A second entry point checks a variant text against the number of tiles
 * that it has to fill.
 */
#include "makers/levels/LevelRules.h"

#include <algorithm>
#include <cstdlib>
#include <map>

#include "game/core/catalogue/DebuffConfigManager.h"
#include "game/core/catalogue/TileConfigManager.h"
#include "game/core/catalogue/TileTypeValues.h"
#include "game/core/variant/LevelDupParameter.h"
#include "makers/levels/Cover.h"
#include "makers/levels/Lock.h"

namespace LevelMaker {

using GameCore::LevelSaveData;
namespace Ids = GameCore::TileTypeValues;

namespace {

std::map<int, int> CountIds(const LevelSaveData& board) {
  std::map<int, int> counts;
  for (const Tile& tile : board.LevelData) ++counts[tile.TileId];
  return counts;
}

// The catalogues report an unknown id by throwing; this turns it into an answer, so that the board
// gets a fault text instead of ending the run.
bool Knows(const auto& find) {
  try {
    find();
    return true;
  } catch (const std::exception&) {
    return false;
  }
}

// Tower tiles are recognised by having exactly the tower's X and Y. The address serves as
// identity: two tiles belong together if both get the same pointer, or both null for the hill.
const LevelSaveData::Tower* TowerOf(const Tile& tile, const LevelSaveData& board) {
  for (const auto& tower : board.StackData) {
    if (tower.X == tile.X && tower.Y == tile.Y) return &tower;
  }
  return nullptr;
}

std::string FindFaultOfPlaces(const LevelSaveData& board) {
  const Tiles& tiles = board.LevelData;
  for (const Tile& tile : tiles) {
    if (tile.X < 0 || tile.X > 16 || tile.Y < 0 || tile.Y > 18) return "a tile outside the board";
    int top = -1;
    for (const Tile& other : tiles) {
      if (&other == &tile || !Overlap(tile, other)) continue;
      if (other.Z == tile.Z) return "two tiles of one layer overlap";
      if (other.Z < tile.Z) top = std::max(top, other.Z);
      if (TowerOf(tile, board) != TowerOf(other, board)) return "a tile over the cells of a tower";
    }
    // top is the highest overlapping layer beneath, or -1 with none, so a tile on nothing must
    // have Z 0. Over tiles at Z 0 and 1 it must have Z 2; a gap would leave it floating.
    if (tile.Z != top + 1) return "a tile does not lie on the one below it";
  }
  const auto free = Cover(tiles).Free().size();
  // Both bounds are allowed: 9 and 30 free tiles pass, 8 and 31 do not. LayoutMaker varies its
  // tile count to get in between.
  if (free < 9 || free > 30) return "too few or too many free tiles at the start: " + std::to_string(free);
  return {};
}

std::string FindFaultOfKinds(const LevelSaveData& board) {
  for (const auto& [id, count] : CountIds(board)) {
    if (!Knows([id = id] { GameCore::TileConfigManager::Instance().GetTileModel(id); })) {
      return "no such tile in the catalogue: " + std::to_string(id);
    }
    if (Ids::IsNormalType(id) && count % 3 != 0) return "tiles of a kind are no multiple of three";
  }
  return {};
}

std::string FindFaultOfDebuffs(const LevelSaveData& board, const Cover& cover) {
  // Counts the tiles that name each debuff. In the end every count must be 1, so both an unused
  // entry and one shared by two tiles are faults.
  std::vector<int> users(board.DebuffDatas.size());
  std::vector<const Tile*> frozen;
  for (int i = 0; i < std::ssize(board.LevelData); ++i) {
    const Tile& tile = board.LevelData[i];
    if (tile.DebuffDataIndex == -1) continue;
    if (tile.DebuffDataIndex < 0 || tile.DebuffDataIndex >= std::ssize(users)) return "a tile names a missing debuff";
    ++users[tile.DebuffDataIndex];
    const int id = board.DebuffDatas[tile.DebuffDataIndex].DebuffId;
    const auto& debuffs = GameCore::DebuffConfigManager::Instance();
    if (!Knows([&] { debuffs.GetDebuffModel(id); })) return "no such debuff";
    if (!Ids::IsNormalType(tile.TileId)) return "a debuff on a special tile";
    const GameCore::DispelType leaves = debuffs.GetDebuffModel(id).DispelType;
    if (leaves == GameCore::DispelType::Auto && !cover.IsCovered(i)) return "sand on a free tile";
    if (leaves == GameCore::DispelType::Explode) frozen.push_back(&tile);
  }
  if (std::ranges::any_of(users, [](int count) { return count != 1; })) return "a debuff without exactly one tile";
  for (const Tile* a : frozen) {
    for (const Tile* b : frozen) {
      // Two half-cells apart along one axis means side by side: (4,6) and (6,6) clash, while (4,6)
      // and (5,7) also add up to 2 but lie diagonally. Layers are not compared, and a tile paired
      // with itself has distance 0.
      if (std::abs(a->X - b->X) + std::abs(a->Y - b->Y) == 2 && (a->X == b->X || a->Y == b->Y)) {
        return "ice or grass on neighbours";
      }
    }
  }
  return {};
}

std::string FindFaultOfBlockers(const LevelSaveData& board, const Cover& cover) {
  auto counts = CountIds(board);
  for (const Lock& lock : Lock::All()) {
    // The numbers must agree exactly: three locks with two openers each need six, and without
    // locks no opener may lie about. Looking up an absent id adds it with count 0, which passes
    // the test for multiples below.
    if (counts[lock.OpenerId] != counts[lock.Id] * lock.OpenersOfEach) return "a lock without its openers";
  }
  for (const auto& [id, count] : counts) {
    const bool isMatched = Ids::IsBlockerType(id) && !Lock::Of(id) && !ActsAtOnce(id);
    if (isMatched && count % 3 != 0) return "blockers to match are no multiple of three";
  }
  for (int i = 0; i < std::ssize(board.LevelData); ++i) {
    const int id = board.LevelData[i].TileId;
    if (ActsAtOnce(id) && !cover.IsCovered(i)) return "a free coin or key at the start";
    if (!Lock::Of(id)) continue;
    const auto locked = cover.LockedBy(i);
    for (int k = 0; k < std::ssize(locked); ++k) {
      // Any opener counts, also one for another kind of lock, so no lock can hold back what is
      // needed to open it.
      if (locked[k] && IsOpener(board.LevelData[k].TileId)) return "a hammer or key below a lock";
    }
  }
  return {};
}

std::string FindFaultOfTowers(const LevelSaveData& board) {
  for (const auto& tower : board.StackData) {
    const auto height = std::ranges::count_if(board.LevelData,
                                              [&](const Tile& tile) { return tile.X == tower.X && tile.Y == tower.Y; });
    // A tower entry without tiles has height 0 and fails here too.
    if (height < 3 || height > 6) return "a tower of " + std::to_string(height) + " tiles";
  }
  return {};
}

}  // namespace

std::string FindFault(const LevelSaveData& board) {
  if (board.LevelWidth != Cover::Width || board.LevelHeight != Cover::Height) return "not the usual size of a board";
  const Cover cover(board.LevelData);
  // The list is built in full before the loop starts, so all five checks run even if the first
  // finds a fault. None may rely on an earlier one having passed.
  for (const std::string& fault : {FindFaultOfPlaces(board), FindFaultOfKinds(board), FindFaultOfDebuffs(board, cover),
                                   FindFaultOfBlockers(board, cover), FindFaultOfTowers(board)}) {
    if (!fault.empty()) return fault;
  }
  return {};
}

std::string FindFault(const LevelSaveData& board, const std::string& variant) {
  const GameCore::LevelDupParameter parameter(0, {}, variant);
  // Writing the parsed parameter out again must give the same text, so whatever the parser dropped
  // or changed shows up here.
  if (parameter.ConvertToString() != variant) return "a damaged variant text";
  const int pictures = static_cast<int>(GameCore::TileConfigManager::Instance().GetNormalModels().size());
  auto counts = CountIds(board);
  const auto isSound = [&](int types, int tiles) {
    // Each kind needs at least one triple: 18 tiles carry at most 6 kinds. A family without tiles
    // still has to name exactly 1.
    return types >= 1 && types <= std::max(1, tiles / 3) && types <= pictures;
  };
  if (!isSound(parameter.TileTypeCountA, counts[Ids::RandomIdA]) ||
      !isSound(parameter.TileTypeCountB, counts[Ids::RandomIdB])) {
    return "more kinds of pictures than the board can hold";
  }
  return {};
}

}  // namespace LevelMaker
