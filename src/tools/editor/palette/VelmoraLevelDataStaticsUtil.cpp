/*
 * Counts the tiles and towers of a board and derives the figures that the palette shows. A pass
 * over the tiles feeds a Tally, which keeps those with a tower apart from the rest. The ratios are
 * then made from its sums as text; the board is only read.
 */
#include "tools/editor/palette/VelmoraLevelDataStaticsUtil.h"

#include <algorithm>
#include <set>

#include "engine/base/Invariant.h"
#include "tools/editor/document/LevelEditorData.h"

using GameCore::TileData;

namespace Tools {

namespace {

// Some tiles, apart by whether they stand on towers.
struct Tally {
  int Count = 0;
  int OnTowers = 0;
  int HighestOnTowers = 0;
  // Only layers that hold a tile without a tower get in, each once, so its size is the divisor for
  // averages per layer.
  std::set<int> FreeLayers;

  void Add(const TileData& tile) {
    ++Count;
    if (tile.TowerData) {
      ++OnTowers;
      HighestOnTowers = std::max(HighestOnTowers, tile.Z);
    } else {
      FreeLayers.insert(tile.Z);
    }
  }
};

std::string GetStrWithOneFromFloat(int part, size_t whole) {
  // A fraction and not a percentage: 1 of 4 gives 0.25. An empty whole gives 0 instead of a
  // division by zero.
  return Engine::Invariant::ToFixed(whole == 0 ? 0 : static_cast<double>(part) / static_cast<double>(whole), 2);
}

}  // namespace

TotalTilesInfo VelmoraLevelDataStaticsUtil::GetTotalTilesInfo(const LevelEditorData& board) {
  Tally normal;
  for (const TileData* tile : board.TileDatas) {
    if (tile->IsNormalTile()) normal.Add(*tile);
  }
  TotalTilesInfo info;
  for (int x = 0; x < board.TowerDatas.Width(); ++x) {
    for (int y = 0; y < board.TowerDatas.Height(); ++y) info.TowerCount += board.TowerDatas.At(x, y) != nullptr;
  }
  const auto all = static_cast<size_t>(normal.Count);
  info.TemplateId = board.TemplateId;
  info.TotalNormalTileCount = normal.Count;
  info.TileCountWithTower = normal.OnTowers;
  // Counts up to the highest layer, gaps included, while the average below divides by the filled
  // ones: 10 tiles on layers 0 and 2 give 3 layers and an average of 5.
  info.LayerCountWithoutTower = normal.FreeLayers.empty() ? 1 : *normal.FreeLayers.rbegin() + 1;
  info.MaxLayerWitTower = normal.HighestOnTowers + 1;
  info.AvgTileCountPerLayerWithoutTower =
      GetStrWithOneFromFloat(normal.Count - normal.OnTowers, normal.FreeLayers.size());
  info.AvgLayerPerTower = GetStrWithOneFromFloat(normal.OnTowers, static_cast<size_t>(info.TowerCount));
  info.TileWithTowerInAllTileRatio = GetStrWithOneFromFloat(normal.OnTowers, all);
  // One tile per tower is left out: 12 tiles on 3 towers among 20 give 9 / 20 = 0.45.
  info.HidedTileWithTowerInAllTileRatio = GetStrWithOneFromFloat(normal.OnTowers - info.TowerCount, all);
  return info;
}

RandomTilesInfo VelmoraLevelDataStaticsUtil::GetRandomTilesInfo(const LevelEditorData& board, int randomId) {
  Tally random;
  int normalCount = 0;
  for (const TileData* tile : board.TileDatas) {
    normalCount += tile->IsNormalTile();
    if (tile->GetTileId() == randomId) random.Add(*tile);
  }
  if (random.Count == 0) return {};
  // The first ratio is measured against the normal tiles of the board, the second against the
  // tiles with this id.
  return {randomId, random.Count, GetStrWithOneFromFloat(random.Count, static_cast<size_t>(normalCount)),
          GetStrWithOneFromFloat(random.OnTowers, static_cast<size_t>(random.Count)),
          GetStrWithOneFromFloat(random.Count - random.OnTowers, random.FreeLayers.size())};
}

}  // namespace Tools
