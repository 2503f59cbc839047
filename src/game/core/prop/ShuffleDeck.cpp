#include "game/core/prop/ShuffleDeck.h"

#include <algorithm>

#include "game/core/board/BoardHelper.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/catalogue/TileModel.h"
#include "game/core/rule/BlockerHelper.h"
#include "game/core/rule/RuleContext.h"
#include "game/core/service/IStageDataService.h"
#include "game/core/service/ITileDataService.h"
#include "game/core/variant/CustomRandom.h"

namespace GameCore {

namespace {

// Null for tiles that wait for nothing.
const ConditionTile* KeyOf(const TileData& tile) {
  if (!tile.IsBlockerTile()) return nullptr;
  const MatchCondition& condition = tile.GetModel().MatchCondition;
  return condition.MatchType == MatchType::Conditional ? condition.GetConditionTile() : nullptr;
}

}  // namespace

size_t ShuffleDeck::Waiting::CountBelow(int tileId) const {
  return std::ranges::count_if(Below, [&](const TileData* tile) { return tile->GetTileId() == tileId; });
}

ShuffleDeck::ShuffleDeck(RuleContext& context)
    : _context(context),
      _tiles(context.Tile.GetLevelPlayData().TileDatas),
      _boardCount(_tiles.size()),
      _columns(context.Stage.GetStagingTiles()) {
  for (const TileList& column : _columns) Append(_tiles, column);
}

void ShuffleDeck::Deal() {
  const int count = static_cast<int>(_tiles.size());
  const int step = std::max(_context.Random.GetRandom(count), 1);
  for (int i = 0; i < count; ++i) Exchange(i, (i + step) % count);
  TakeBlockersOffStage();
  FreeBlockers();
  WriteBack();
}

void ShuffleDeck::Exchange(size_t i, size_t j) {
  _context.Tile.ExchangeTilePosAndTower(*_tiles[i], *_tiles[j]);
  std::swap(_tiles[i], _tiles[j]);
}

// Those that go off or wait would stay there for ever.
void ShuffleDeck::TakeBlockersOffStage() {
  for (size_t i = _boardCount; i < _tiles.size(); ++i) {
    if (BlockerHelper::CanBeTapped(*_tiles[i])) continue;
    const auto end = _tiles.begin() + _boardCount;
    const auto other =
        std::find_if(_tiles.begin(), end, [](const TileData* tile) { return BlockerHelper::CanBeTapped(*tile); });
    if (other != end) Exchange(i, other - _tiles.begin());
  }
}

// A blocker over its own keys would stay for ever, and so would two blockers over each other's.
std::vector<ShuffleDeck::Waiting> ShuffleDeck::StuckBlockers() const {
  std::vector<Waiting> blockers;
  for (const TileData* tile : _tiles) {
    if (const ConditionTile* key = KeyOf(*tile)) {
      blockers.push_back({key->TileId, BoardHelper::GetTilesBelow(_context.Tile.GetLevelPlayData(), *tile)});
    }
  }
  const auto canGo = [&](const Waiting& waiting) {
    return std::ranges::none_of(blockers, [&](const Waiting& upper) { return upper.CountBelow(waiting.KeyId) > 0; });
  };
  for (;;) {
    const auto free = std::ranges::find_if(blockers, canGo);
    if (free == blockers.end()) return blockers;
    blockers.erase(free);  // and it no longer covers anything
  }
}

size_t ShuffleDeck::CountCoveredKeys() const {
  const auto stuck = StuckBlockers();
  size_t count = 0;
  for (const Waiting& upper : stuck) {
    for (const Waiting& waiting : stuck) count += upper.CountBelow(waiting.KeyId);
  }
  return count;
}

// Stuck blockers trade places with normal tiles until none is left. Two over each other's keys are free only together,
// and get there key by key.
void ShuffleDeck::FreeBlockers() {
  MoveBlockers(&ShuffleDeck::CountStuckBlockers);
  size_t before = 0;
  do {
    before = CountCoveredKeys();
    MoveBlockers(&ShuffleDeck::CountCoveredKeys);
  } while (CountCoveredKeys() < before);
}

// Every move makes the count smaller.
void ShuffleDeck::MoveBlockers(size_t (ShuffleDeck::*count)() const) {
  size_t least = (this->*count)();
  for (size_t i = 0; i < _boardCount && least > 0; ++i) {
    for (size_t j = 0; j < _boardCount && KeyOf(*_tiles[i]); ++j) {
      if (!_tiles[j]->IsNormalTile()) continue;
      Exchange(i, j);
      const size_t left = (this->*count)();
      if (left >= least) Exchange(i, j);
      least = std::min(least, left);
    }
  }
}

// The columns keep their lengths and are filled from the last tile on.
void ShuffleDeck::WriteBack() {
  auto last = _tiles.end();
  for (TileList& column : _columns) {
    for (TileData*& tile : column) tile = *--last;
  }
  _context.Stage.UpdateTileDatas(std::move(_columns));
  _tiles.resize(_boardCount);
  _context.Tile.GetLevelPlayData().SetTileDatas(std::move(_tiles));
}

}  // namespace GameCore
