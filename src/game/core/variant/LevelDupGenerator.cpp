/*
 * Replaces two kinds of placeholder tiles with picture ids, in groups of three. Randomize first
 * draws the pictures from the catalogue into _totalNeedTileTypes. Each kind then takes its
 * pictures from the front of that list, so the kind with fewer types shares its pictures with the
 * other. Each shuffle starts again from the variant's seed, which makes the result repeatable.
 */
#include "game/core/variant/LevelDupGenerator.h"

#include <algorithm>
#include <cmath>

#include "game/core/board/LevelPlayData.h"
#include "game/core/catalogue/TileConfigManager.h"
#include "game/core/variant/LevelDupParameter.h"

namespace GameCore {

namespace {

constexpr int TilesInGroup = 3;

// How many groups of three tiles each of the pictures gets, in their order. Rounding decides, so the shares are
// computed in single floats from equal weights.
std::vector<int> ShareGroups(int pictureCount, int groupCount) {
  constexpr int Weight = 100;
  const auto total = static_cast<float>(Weight * pictureCount);
  std::vector<int> shares;
  int given = 0;
  for (int i = 0; i < pictureCount; ++i) {
    const float part = static_cast<float>(Weight) / total;
    int share = static_cast<int>(std::floor(part * static_cast<float>(groupCount)));
    // At least one group each, but no more than are left: 5 pictures for 3 groups give 1, 1, 1,
    // and the last two pictures get none.
    share = std::min(std::max(share, 1), groupCount - given);
    if (share <= 0) break;
    shares.push_back(share);
    given += share;
  }
  // Hands out what rounding down left: 10 groups for 4 pictures start as 2 each and become 3, 3,
  // 2, 2.
  for (size_t i = 0; i < shares.size() && given < groupCount; ++i, ++given) ++shares[i];
  return shares;
}

TileList TilesWithId(const LevelPlayData& board, int tileId) {
  TileList tiles;
  for (TileData* tile : board.TileDatas) {
    if (tile->GetTileId() == tileId) tiles.push_back(tile);
  }
  return tiles;
}

}  // namespace

std::unique_ptr<LevelPlayData> LevelDupGenerator::GetRandomLevelPlayData(const LevelPlayData& board,
                                                                         const LevelDupParameter& parameter) {
  auto copy = board.Clone();
  Randomize(*copy, parameter);
  return copy;
}

void LevelDupGenerator::Randomize(LevelPlayData& copy, const LevelDupParameter& parameter) {
  PrepareAllNeedTileTypes(parameter);
  RandomizeTiles(TilesWithId(copy, TileTypeValues::RandomIdA), parameter.TileTypeCountA, parameter.RandomSeed);
  RandomizeTiles(TilesWithId(copy, TileTypeValues::RandomIdB), parameter.TileTypeCountB, parameter.RandomSeed);
}

void LevelDupGenerator::ShuffleList(std::vector<int>& list, int seed) {
  _customRandom.SetSeed(GetSeed(seed));
  const int count = static_cast<int>(list.size());
  for (int pass = 0; pass < 3; ++pass) {
    // Each place swaps with one drawn from the whole list. Another order or number of passes would
    // change the boards of existing seeds.
    for (int i = 0; i < count; ++i) std::swap(list[i], list[_customRandom.GetRandom(count)]);
  }
}

void LevelDupGenerator::PrepareAllNeedTileTypes(const LevelDupParameter& parameter) {
  _totalNeedTileTypes.clear();
  for (const TileModel* model : TileConfigManager::Instance().GetNormalModels()) {
    _totalNeedTileTypes.push_back(model->TileId);
  }
  const int need = std::max({parameter.TileTypeCountA, parameter.TileTypeCountB, 0});
  // With too few pictures the list stays whole and in catalogue order, and RandomizeTiles lowers
  // its count to fit.
  if (static_cast<int>(_totalNeedTileTypes.size()) < need) return;
  ShuffleList(_totalNeedTileTypes, parameter.RandomSeed);
  _totalNeedTileTypes.resize(need);
}

void LevelDupGenerator::RandomizeTiles(const TileList& tiles, int typeCount, int seed) {
  const int pictureCount = std::min(typeCount, static_cast<int>(_totalNeedTileTypes.size()));
  if (pictureCount <= 0 || tiles.empty()) return;
  std::vector<int> pictures(_totalNeedTileTypes.begin(), _totalNeedTileTypes.begin() + pictureCount);
  // Descending, so the leftover groups go to the higher ids.
  std::sort(pictures.rbegin(), pictures.rend());

  const auto shares = ShareGroups(pictureCount, static_cast<int>(tiles.size()) / TilesInGroup);
  std::vector<int> ids;
  for (size_t i = 0; i < shares.size(); ++i) ids.insert(ids.end(), shares[i] * TilesInGroup, pictures[i]);
  ShuffleList(ids, seed);
  // Tiles beyond the last full group keep their placeholder: of 31 tiles, 30 get a picture.
  for (size_t i = 0; i < ids.size(); ++i) tiles[i]->UpdateTileId(ids[i]);
}

}  // namespace GameCore
