/*
 * Makes special tiles out of plain ones on a finished layout; none is added or moved. Add chooses
 * the way by what the special has: a debuff, a lock with its openers, or just a tile. Each way
 * draws candidates from the cover in random order, those within or nearly within reach first, and
 * stops at the wanted number, so that a crowded board may get fewer. As only tiles that are still
 * plain are taken, earlier calls narrow the choice of later ones.
 */
#include "makers/levels/SpecialTiles.h"

#include <algorithm>
#include <cstdlib>

#include "game/core/catalogue/DebuffConfigManager.h"
#include "game/core/catalogue/TileTypeValues.h"

namespace LevelMaker {

namespace Ids = GameCore::TileTypeValues;

namespace {

bool Contains(const std::vector<int>& list, int value) { return std::ranges::count(list, value) > 0; }

// Keeps the order of the first list, whose tiles are thus preferred. Tiles next to come are
// covered ones, too, and would otherwise be in the result twice.
std::vector<int> Joined(std::vector<int> first, const std::vector<int>& rest) {
  for (int value : rest) {
    if (!Contains(first, value)) first.push_back(value);
  }
  return first;
}

}  // namespace

void SpecialTiles::Add(const Special& special) {
  if (special.AreTowers()) return;  // part of the layout
  if (special.Debuff != 0) return LayDebuffs(special.Debuff, special.Count);
  if (const auto lock = Lock::Of(special.Tile)) return LayLocks(*lock, special.Count);
  LayTiles(special.Tile, special.Count);
}

int SpecialTiles::TilesOf(const Special& special) {
  if (special.Tile == 0) return 0;
  const auto lock = Lock::Of(special.Tile);
  // Two locks with 6 openers each take 2 * (1 + 6) = 14 tiles.
  return special.Count * (1 + (lock ? lock->OpenersOfEach : 0));
}

void SpecialTiles::LayDebuffs(int debuffId, int count) {
  // Sand would fall off a free tile at once.
  const auto leaves = GameCore::DebuffConfigManager::Instance().GetDebuffModel(debuffId).DispelType;
  std::vector<int> seen = Plain(leaves == GameCore::DispelType::Auto ? NextToCome() : _cover.Free());
  // Half of them, rounded up, may come from the preferred places: 2 of 3. The others are looked
  // for among the covered tiles.
  seen.resize(std::min<size_t>(seen.size(), (count + 1) / 2));
  int laid = 0;
  for (int i : Joined(seen, Plain(_cover.Covered()))) {
    Tile& tile = _board.LevelData[i];
    // Far from one another: ice next to ice would lock itself.
    const bool isClose = std::ranges::any_of(_board.LevelData, [&](const Tile& other) {
      // Height is not compared, so a debuff on any layer keeps this distance, also one from an
      // earlier call.
      return other.DebuffDataIndex >= 0 && std::abs(other.X - tile.X) <= 2 && std::abs(other.Y - tile.Y) <= 2;
    });
    if (isClose) continue;
    // The tile refers to its debuff by index, which is the size of the list before the new entry
    // is added.
    tile.DebuffDataIndex = static_cast<int>(_board.DebuffDatas.size());
    _board.DebuffDatas.push_back({debuffId});
    if (++laid == count) return;
  }
}

// What acts as soon as it is free would be gone before anybody has seen it.
void SpecialTiles::LayTiles(int tileId, int count) {
  std::vector<int> places = Plain(ActsAtOnce(tileId) ? NextToCome() : _cover.Free());
  // At most one comes from the preferred places, the rest from covered ones.
  places.resize(std::min<size_t>(places.size(), 1));
  places = Joined(places, Plain(_cover.Covered()));
  places.resize(std::min<size_t>(places.size(), count));
  for (int i : places) _board.LevelData[i].TileId = tileId;
}

// What opens a lock must not lie below any. Where there is no room, the number of normal tiles tells that it is
// missing.
void SpecialTiles::LayLocks(const Lock& lock, int count) {
  std::vector<int> places = Plain(_cover.Free());
  // Openers that are on the board already, of whatever lock, rule out the places above them.
  std::erase_if(places, [&](int i) { return _board.LevelData[i].Z == 0 || HidesOpener(i); });
  places.resize(std::min<size_t>(places.size(), count));
  for (int i : places) _board.LevelData[i].TileId = lock.Id;

  // Looked up after the locks are laid, so that Plain leaves out the tiles that have just become
  // locks.
  std::vector<int> openers = Plain(ActsAtOnce(lock.OpenerId) ? NextToCome() : _cover.Free());
  openers.resize(std::min<size_t>(openers.size(), 1));
  openers = Joined(openers, Plain(_cover.Covered()));
  for (int i = 0; i < std::ssize(_board.LevelData); ++i) {
    // Locks of earlier calls count as well: two locks that lie on each other's openers could never
    // be opened.
    if (!Lock::Of(_board.LevelData[i].TileId)) continue;
    const auto below = _cover.LockedBy(i);
    std::erase_if(openers, [&](int opener) { return below[opener]; });
  }
  openers.resize(std::min<size_t>(openers.size(), count * lock.OpenersOfEach));
  for (int i : openers) _board.LevelData[i].TileId = lock.OpenerId;
}

std::vector<int> SpecialTiles::Plain(const std::vector<int>& tiles) {
  std::vector<int> plain;
  for (int i : tiles) {
    const Tile& tile = _board.LevelData[i];
    const bool isInTower = std::ranges::any_of(
        _board.StackData, [&](const auto& tower) { return tower.X == tile.X && tower.Y == tile.Y; });
    if (tile.TileId == Ids::RandomIdA && tile.DebuffDataIndex < 0 && !isInTower) plain.push_back(i);
  }
  // Shuffled here, so that callers get a random choice by just cutting the list.
  _dice.Shuffle(plain);
  return plain;
}

std::vector<int> SpecialTiles::NextToCome() const {
  std::vector<int> next = _cover.Covered();
  // A tile stays if everything above it is free, so that it is only one layer of moves away.
  std::erase_if(next, [&](int i) {
    return std::ranges::any_of(_cover.Above(i), [&](int above) { return _cover.IsCovered(above); });
  });
  return next;
}

bool SpecialTiles::HidesOpener(int tile) const {
  const auto below = _cover.LockedBy(tile);
  for (size_t i = 0; i < below.size(); ++i) {
    if (below[i] && IsOpener(_board.LevelData[i].TileId)) return true;
  }
  return false;
}

}  // namespace LevelMaker
