/*
 * Times the rules of a level without its views: one tap, a whole game, decoding a file and
 * generating a variant. MakeFile lays out the board, and Start gives a copy of it to the
 * GameManager singleton, on which the taps then act.
 */
#include <benchmark/benchmark.h>

#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/board/LevelSaveData.h"
#include "game/core/catalogue/TileConfigManager.h"
#include "game/core/service/ITileDataService.h"
#include "game/core/variant/LevelDupParameter.h"

using namespace GameCore;

namespace {

// Layers of 6 x 5 tiles, each half a tile aside from the one below. With two pictures no order of taps fills the bar.
LevelSaveData MakeFile(int tileCount) {
  std::vector<TileModel> pictures;
  for (int id = 1001; id <= 1036; ++id) pictures.emplace_back().TileId = id;
  TileConfigManager::Instance().SetModels(pictures, {}, {});

  LevelSaveData file;
  file.LevelWidth = 17;
  file.LevelHeight = 19;
  for (int i = 0; i < tileCount; ++i) {
    const int layer = i / 30;
    // Places count in half tiles, so neighbours are 2 apart and odd layers shift by 1. Tile 31
    // lies at (3, 1) in layer 1. Three tiles in a row share a picture, so a count divisible by
    // three, such as 99 or 150, leaves no incomplete triple.
    file.LevelData.push_back({i % 6 * 2 + layer % 2, i % 30 / 6 * 2 + layer % 2, layer, 1001 + i / 3 % 2, -1});
  }
  return file;
}

// Plays on a clone, so the caller's board stays whole for the next iteration.
void Start(const LevelPlayData& board) {
  std::vector<std::unique_ptr<LevelPlayData>> boards;
  boards.push_back(board.Clone());
  GameManager::Instance().InitGame({}, std::move(boards));
}

// There must be at least one highlighted tile, since front() of an empty list is undefined. The
// reference belongs to the running game, so take it anew after Start.
TileData& AnyTile() { return *GameManager::Instance().GetDataServices().Tile.GetHighlightNormalTiles().front(); }

void TapOnABoardOf150Tiles(benchmark::State& state) {
  const LevelPlayData board(MakeFile(150));
  for (auto _ : state) {
    state.PauseTiming();
    Start(board);
    TileData& tile = AnyTile();
    state.ResumeTiming();
    benchmark::DoNotOptimize(GameManager::Instance().OnClickTile(tile));
  }
}
BENCHMARK(TapOnABoardOf150Tiles)->Unit(benchmark::kMicrosecond);

void LevelOf99TilesFromStartToEnd(benchmark::State& state) {
  const LevelPlayData board(MakeFile(99));
  for (auto _ : state) {
    Start(board);
    while (GameManager::Instance().GetPartStatus() == PartStatus::OnGoing) {
      GameManager::Instance().OnClickTile(AnyTile());
    }
    // A game lost early would look fast, so anything but a win is reported as an error.
    if (GameManager::Instance().GetPartStatus() != PartStatus::Success) state.SkipWithError("the level was not won");
  }
}
BENCHMARK(LevelOf99TilesFromStartToEnd)->Unit(benchmark::kMicrosecond);

void DecodingOf150Tiles(benchmark::State& state) {
  const std::string bytes = MakeFile(150).Encode();
  for (auto _ : state) benchmark::DoNotOptimize(LevelPlayData(LevelSaveData::Decode(bytes)).TileDatas.size());
}
BENCHMARK(DecodingOf150Tiles)->Unit(benchmark::kMicrosecond);

void VariantOf150Tiles(benchmark::State& state) {
  LevelSaveData file = MakeFile(150);
  // All tiles get the random id in place of a fixed picture before the board is built from the
  // file.
  for (auto& tile : file.LevelData) tile.TileId = TileTypeValues::RandomIdA;
  const LevelPlayData board(file);
  const LevelDupParameter parameter(0, "level", "12|1000003|100|1");
  LevelDupGenerator generator;
  for (auto _ : state) benchmark::DoNotOptimize(generator.GetRandomLevelPlayData(board, parameter));
}
BENCHMARK(VariantOf150Tiles)->Unit(benchmark::kMicrosecond);

}  // namespace
