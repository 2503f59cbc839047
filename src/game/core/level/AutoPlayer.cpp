/*
 * Plays a level by tapping the best-valued tile until the parts are won or no move is left. Play
 * runs the parts and asks Choose for each tap; Choose gathers the tappable tiles, counts them by
 * id into _inBar and _free, and lets ValueOf score each one. ValueOf is only meaningful after
 * those counts are filled. The random generator moves on with every scored tile, so extra calls to
 * Choose change the rest of the game.
 */
#include "game/core/level/AutoPlayer.h"

#include <algorithm>

#include "game/core/GameManager.h"
#include "game/core/board/BoardHelper.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/rule/BlockerHelper.h"
#include "game/core/rule/DebuffHelper.h"
#include "game/core/service/BagService.h"
#include "game/core/service/IStageViewService.h"
#include "game/core/service/ITileViewService.h"

namespace GameCore {

bool AutoPlayer::Play(GameManager& game) {
  while (true) {
    while (game.GetPartStatus() == PartStatus::OnGoing) {
      TileData* tile = Choose(game);
      if (!tile) return false;
      game.OnClickTile(*tile);
    }
    // The inner loop ends with any status but OnGoing; only Success leads on to the next part.
    if (game.GetPartStatus() != PartStatus::Success) return false;
    if (!game.HasNextPart()) return true;
    game.GotoNextPart();
  }
}

TileData* AutoPlayer::Choose(GameManager& game) {
  const TileList bar = game.ViewService<IBagViewService>().GetBagTiles();
  ITileViewService& tiles = game.ViewService<ITileViewService>();
  TileList free = tiles.GetHighlightTiles();
  for (const TileList& column : game.ViewService<IStageViewService>().GetStagingTiles()) {
    // Only the last tile of a staging column is a candidate; those before it wait behind it.
    if (!column.empty()) free.push_back(column.back());
  }
  std::erase_if(
      free, [](const TileData* tile) { return DebuffHelper::IsLocked(*tile) || !BlockerHelper::CanBeTapped(*tile); });

  _inBar.Clear();
  _free.Clear();
  for (const TileData* tile : bar) ++_inBar[tile->GetTileId()];
  for (const TileData* tile : free) ++_free[tile->GetTileId()];

  TileData* best = nullptr;
  int bestValue = 0;
  for (TileData* tile : free) {
    const int value = ValueOf(*tile, tiles.GetLevelPlayData(), static_cast<int>(bar.size()));
    // The strict comparison lets the first of equally valued tiles win, and testing best accepts
    // the first tile whatever its value.
    if (!best || value > bestValue) {
      best = tile;
      bestValue = value;
    }
  }
  return best;
}

int AutoPlayer::ValueOf(const TileData& tile, const LevelPlayData& board, int barCount) {
  const int inBar = _inBar.GetOr(tile.GetTileId(), 0);
  const int free = _free.GetOr(tile.GetTileId(), 0);
  const int missing = BagService::EliminateSameCount - inBar;
  // One more opened tile adds 10 and the random part is at most 9, so chance only decides between
  // equal counts. It is drawn before the skill tile returns, so every candidate uses up one
  // number.
  const int opened = 10 * CountOpened(tile, board) + static_cast<int>(_random() % 10);
  if (tile.IsSkillTile()) return 10000;
  // A group counts as reachable when enough free tiles exist and the bar has room for them. For
  // groups of 3 with one in the bar and two free, missing is 2 and the value 2000 plus opened;
  // with only one free it falls to 30 + 15 plus opened.
  if (free >= missing && barCount + missing <= BagService::BagMaxCount) return 1000 * (1 + inBar) + opened;
  return 30 * inBar + 15 * free + opened;
}

int AutoPlayer::CountOpened(const TileData& tile, const LevelPlayData& board) {
  if (!Contains(board.TileDatas, tile)) return 0;  // it has left for the stage row
  TileList seen;
  int opened = 0;
  for (const GridPosition& offset : BoardHelper::GetOccupiedGrids(tile.GetSize())) {
    for (TileData* below : board.GridInfo.At(tile.X + offset.X, tile.Y + offset.Y).AssociatedTiles) {
      // A tile below can share several cells with this one, so seen keeps it from being counted
      // more than once.
      if (below->Z >= tile.Z || Contains(seen, *below)) continue;
      seen.push_back(below);
      // Any higher tile on any cell of the lower one hides it, not just one in the next layer.
      const auto hides = [&](const TileData* other) { return other != &tile && other->Z > below->Z; };
      const bool isHidden = std::ranges::any_of(BoardHelper::GetOccupiedGrids(below->GetSize()), [&](auto& at) {
        return std::ranges::any_of(board.GridInfo.At(below->X + at.X, below->Y + at.Y).AssociatedTiles, hides);
      });
      if (!isHidden) ++opened;
    }
  }
  return opened;
}

}  // namespace GameCore
