#include "makers/levels/LayoutMaker.h"

#include <algorithm>
#include <cstdlib>
#include <stdexcept>
#include <tuple>

#include "game/core/catalogue/TileTypeValues.h"
#include "makers/levels/LevelRules.h"
#include "makers/levels/Shapes.h"

namespace LevelMaker {

using GameCore::LevelSaveData;
namespace Ids = GameCore::TileTypeValues;

namespace {

constexpr int MiddleX = 8;
constexpr int MiddleY = 9;
constexpr int HammerId = 10016;
constexpr int KeyId = 10031;

// Blockers that come on top of the recipe's normal tiles.
int ExtraTiles(Feature feature) {
  switch (feature) {
    case Feature::Stone: return 4;
    case Feature::Box: return 2;
    case Feature::Coins: return 3;
    default: return 0;
  }
}

int Mirrored(int x) { return 2 * MiddleX - x; }

// Puts a tile on whatever lies there; an upper layer's tile needs something below it.
void Drop(Tiles& tiles, int x, int y, bool isGround) {
  Tile tile{x, y, 0, Ids::RandomIdA};
  bool isCarried = isGround;
  for (const Tile& below : tiles) {
    if (!Overlap(tile, below)) continue;
    tile.Z = std::max(tile.Z, below.Z + 1);
    isCarried = true;
  }
  if (isCarried) tiles.push_back(tile);
}

}  // namespace

LevelSaveData LayoutMaker::Make(const Recipe& recipe, const std::string& templateId) {
  for (int attempt = 0; attempt < 20000; ++attempt) {
    if (auto board = Try(recipe)) {
      board->Version = 1;
      board->TemplateId = templateId;
      if (FindFault(*board).empty()) return *board;
    }
  }
  throw std::runtime_error("no board fits the recipe of " + templateId);
}

std::optional<LevelSaveData> LayoutMaker::Try(const Recipe& recipe) {
  const int towerHeight = recipe.Special == Feature::Towers ? 4 + _dice.Below(2) : 0;
  auto tiles = Stack(recipe, recipe.Tiles + ExtraTiles(recipe.Special) - 2 * towerHeight);
  if (!tiles) return {};

  LevelSaveData board;
  board.LevelWidth = Cover::Width;
  board.LevelHeight = Cover::Height;
  board.LevelData = std::move(*tiles);
  if (towerHeight > 0) {
    AddTowers(recipe, towerHeight, board);
  } else if (!AddSpecial(recipe.Special, board)) {
    return {};
  }
  if (!recipe.IsPlain && recipe.Tiles >= 60 && _dice.Percent(25)) AddSecondFamily(board);
  std::ranges::sort(board.LevelData, {}, [](const Tile& tile) { return std::tuple(tile.Z, tile.Y, tile.X); });
  return board;
}

std::optional<Tiles> LayoutMaker::Stack(const Recipe& recipe, int count) {
  Tiles tiles;
  const int mostLayers = recipe.Layers + (recipe.IsPlain ? 0 : 2);  // shapes with gaps need more of them
  for (int layer = 0; layer < mostLayers && (layer < recipe.Layers || std::ssize(tiles) < count); ++layer) {
    const int width = recipe.Width - layer, height = recipe.Height - layer;
    if (width < 1 || height < 1) break;
    const Shape shape = recipe.IsPlain ? Full : _dice.Pick(layer == 0 ? GroundShapes : UpperShapes);
    for (int row = 0; row < height; ++row) {
      for (int column = 0; column < (width + 1) / 2; ++column) {
        const bool isInside = row > 0 && row < height - 1 && column > 0;
        const bool isHole = !recipe.IsPlain && isInside && _dice.Percent(6);
        if (isHole || !shape(column, row, width, height)) continue;
        const int x = MiddleX - (width - 1) + 2 * column, y = MiddleY - (height - 1) + 2 * row;
        Drop(tiles, x, y, layer == 0);
        if (x != MiddleX) Drop(tiles, Mirrored(x), y, layer == 0);
      }
    }
  }

  // Off the top, outermost first, in mirrored pairs; a single one from the middle where the number is odd.
  while (std::ssize(tiles) > count) {
    const bool isOdd = (std::ssize(tiles) - count) % 2 == 1;
    int best = -1;
    auto outermost = [&](int i) {
      return std::tuple(tiles[i].Z, std::abs(tiles[i].X - MiddleX) + std::abs(tiles[i].Y - MiddleY), tiles[i].Y);
    };
    for (int i : Cover(tiles).Free()) {
      if ((tiles[i].X == MiddleX) == isOdd && (best < 0 || outermost(i) > outermost(best))) best = i;
    }
    if (best < 0) return {};
    const Tile gone = tiles[best];
    std::erase_if(tiles, [&](const Tile& tile) {
      return tile.Y == gone.Y && tile.Z == gone.Z && (tile.X == gone.X || tile.X == Mirrored(gone.X));
    });
  }
  if (std::ssize(tiles) < count) return {};
  return tiles;
}

void LayoutMaker::AddTowers(const Recipe& recipe, int height, LevelSaveData& board) {
  constexpr int Left = 1, Right = 3;
  const int y = MiddleY + (recipe.Height - 1) + 2;
  const int x = MiddleX - std::max(2, recipe.Width - 3);
  for (const auto& [column, direction] : {std::pair(x, Left), std::pair(Mirrored(x), Right)}) {
    board.StackData.push_back({column, y, direction});
    for (int z = 0; z < height; ++z) board.LevelData.push_back({column, y, z, Ids::RandomIdA});
  }
}

bool LayoutMaker::AddSpecial(Feature feature, LevelSaveData& board) {
  const Cover cover(board.LevelData);
  std::vector<int> all(board.LevelData.size());
  for (size_t i = 0; i < all.size(); ++i) all[i] = static_cast<int>(i);

  switch (feature) {
    case Feature::Golden: return AddDebuffs(Ids::DebuffGoldenTileId, cover.Covered(), 3, board);
    case Feature::Sand:
      return AddDebuffs(Ids::DebuffSandId, cover.Covered(), std::max<int>(3, std::ssize(cover.Covered()) / 10), board);
    case Feature::Ice: return AddDebuffs(Ids::DebuffIceId, all, 6, board);
    case Feature::Grass: return AddDebuffs(Ids::DebuffGrassId, all, 8, board);
    case Feature::Stone: return AddLock(Ids::BlockerStoneId, HammerId, 3, false, board);
    case Feature::Box: return AddLock(Ids::BlockerGlassBoxId, KeyId, 1, true, board);
    case Feature::Coins: {
      auto covered = cover.Covered();
      _dice.Shuffle(covered);
      if (covered.size() < 3) return false;
      for (int i = 0; i < 3; ++i) board.LevelData[covered[i]].TileId = Ids::BlockerCoinId;
      return true;
    }
    default: return true;
  }
}

bool LayoutMaker::AddDebuffs(int debuffId, std::vector<int> candidates, int count, LevelSaveData& board) {
  _dice.Shuffle(candidates);
  // One can be reached from the start, so that a player sees what it is about. Sand would fall off at once.
  if (debuffId != Ids::DebuffSandId) candidates.insert(candidates.begin(), _dice.Pick(Cover(board.LevelData).Free()));
  std::vector<Tile> taken;
  for (int i : candidates) {
    Tile& tile = board.LevelData[i];
    // Far from one another: ice next to ice would lock itself.
    const bool isClose = std::ranges::any_of(
        taken, [&](const Tile& other) { return std::abs(other.X - tile.X) <= 2 && std::abs(other.Y - tile.Y) <= 2; });
    if (isClose) continue;
    tile.DebuffDataIndex = static_cast<int>(board.DebuffDatas.size());
    board.DebuffDatas.push_back({debuffId});
    taken.push_back(tile);
    if (std::ssize(taken) == count) return true;
  }
  return false;
}

bool LayoutMaker::AddLock(int lockId, int openerId, int openerCount, bool areOpenersCovered, LevelSaveData& board) {
  const Cover cover(board.LevelData);
  std::vector<int> locks;
  for (int i : cover.Free()) {
    if (board.LevelData[i].Z > 0) locks.push_back(i);
  }
  if (locks.empty()) return false;
  const int lock = _dice.Pick(locks);

  const auto locked = cover.LockedBy(lock);
  std::vector<int> openers;
  for (int i = 0; i < std::ssize(locked); ++i) {
    if (!locked[i] && (!areOpenersCovered || cover.IsCovered(i))) openers.push_back(i);
  }
  if (std::ssize(openers) < openerCount) return false;
  _dice.Shuffle(openers);
  board.LevelData[lock].TileId = lockId;
  for (int i = 0; i < openerCount; ++i) board.LevelData[openers[i]].TileId = openerId;
  return true;
}

void LayoutMaker::AddSecondFamily(LevelSaveData& board) {
  std::vector<Tile*> normal;
  for (Tile& tile : board.LevelData) {
    if (tile.TileId == Ids::RandomIdA) normal.push_back(&tile);
  }
  std::ranges::stable_sort(normal, std::greater(), &Tile::Z);
  const int count = std::ssize(normal) / 3 / 3 * 3;
  for (int i = 0; i < count; ++i) normal[i]->TileId = Ids::RandomIdB;
}

}  // namespace LevelMaker
