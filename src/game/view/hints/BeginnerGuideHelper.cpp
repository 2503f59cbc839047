/*
 * Finds the tile worth pointing at: first one that completes a pair in the bar, then, with a magic
 * tile in the bar, one that goes with a single tile there. Candidates are the board's highlight
 * tiles and the last tile of each stage column. Nothing is stored; each call reads the view
 * services anew.
 */
#include "game/view/hints/BeginnerGuideHelper.h"

#include "game/core/GameManager.h"
#include "game/core/board/TileData.h"
#include "game/core/catalogue/TileTypeValues.h"
#include "game/core/service/IBagViewService.h"
#include "game/core/service/IStageViewService.h"
#include "game/core/service/ITileViewService.h"

using GameCore::GameManager;
using GameCore::TileData;
using GameCore::TileList;

namespace GameView {

namespace {

constexpr int MagicTile = GameCore::TileTypeValues::MagicTileId;  // matches everything

// The first tile with that id, else the last magic tile.
TileData* FindHighlightTile(const TileList& tiles, int tileId) {
  TileData* magic = nullptr;
  for (TileData* tile : tiles) {
    if (!tile->CanResponseToPointerClick()) continue;  // frozen
    if (tile->GetTileId() == tileId) return tile;
    if (tile->GetTileId() == MagicTile) magic = tile;
  }
  return magic;
}

TileList TopTilesOfStage() {
  TileList tops;
  for (const TileList& column : GameManager::GetViewService<GameCore::IStageViewService>().GetStagingTiles()) {
    if (!column.empty()) tops.push_back(column.back());
  }
  return tops;
}

}  // namespace

std::optional<MatchingTile> BeginnerGuideHelper::GetMatchingTile() {
  const auto& bag = GameManager::GetViewService<GameCore::IBagViewService>();
  const TileList inBag = bag.GetBagTiles();
  const TileList onBoard = GameManager::GetViewService<GameCore::ITileViewService>().GetHighlightTiles();
  const TileList onStage = TopTilesOfStage();
  // A magic tile on the board wins over an equal tile on the stage, because the stage is asked
  // only when the board gives nothing.
  const auto find = [&](int tileId) {
    TileData* tile = FindHighlightTile(onBoard, tileId);
    return tile ? tile : FindHighlightTile(onStage, tileId);
  };

  for (const TileData* tile : inBag) {
    const TileList equal = bag.GetBagTilesById(tile->GetTileId());
    // A pair is tried only at the tile that heads its list: in a bar of 5, 8, 5 one 5 is looked
    // up, while the other and the single 8 are passed over.
    if (equal.size() != 2 || equal.front() != tile) continue;
    if (TileData* target = find(tile->GetTileId())) return MatchingTile{target, equal};
  }
  const TileList magic = bag.GetBagTilesById(MagicTile);
  if (magic.empty()) return {};
  for (TileData* tile : inBag) {
    if (TileData* target = find(tile->GetTileId())) return MatchingTile{target, {magic.front(), tile}};
  }
  return {};
}

}  // namespace GameView
