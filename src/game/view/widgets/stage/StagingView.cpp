/*
 * Brings tile views into the row and places the row itself on the screen. Flights, new tiles and
 * shuffles all end in DoMoveToStage, which makes the view a child of the row and sends it to the
 * column that the stage service names at that moment. A tile without a view reports its end at
 * once, so whoever waits for the move can go on. Both layout methods read the tile scale from
 * LayoutHelper, so that scale must be settled first.
 */
#include "game/view/widgets/stage/StagingView.h"

#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"
#include "game/core/GameManager.h"
#include "game/core/service/IStageViewService.h"
#include "game/view/api/AfterAll.h"
#include "game/view/api/GameViewService.h"
#include "game/view/api/ITileClick.h"
#include "game/view/layout/LayoutHelper.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileViewHelper.h"

namespace GameView {

using GameCore::TileData;
using GameCore::TileList;

namespace {
constexpr float EntranceX = -10;

GameCore::IStageViewService& Stage() { return GameCore::GameManager::GetViewService<GameCore::IStageViewService>(); }
}  // namespace

void StagingView::AutoLayout(float offset) {
  constexpr float height = LayoutInfo::TileViewSize.Y;
  using Framework::LayoutControl;
  // The last term of y depends on the tile scale: at 0.8 it takes a fifth of the tile height off,
  // at 1 it is zero.
  const Engine::Vec2 place = Owner()->LocalPosition();
  // Smaller tiles leave room, which the row gives to the board.
  const float y = LayoutControl::GetLayoutY(place.Y + offset) + height - LayoutControl::GetLayoutY(height) -
                  (1 - LayoutHelper::GetTileViewScale()) * height;
  Owner()->SetLocalPosition({place.X, y});
}

void StagingView::FitAnew(float boardScale, float growth) {
  const float tileHeight = LayoutInfo::TileViewSize.Y * LayoutHelper::GetTileViewScale();
  // This edge, one scaled tile height from the origin, is what grows with the screen. With y 5,
  // tile height 1, scale 1, growth 1.2 and board scale 1.1 it goes from 4 to 4.8, and y becomes
  // 5.9. The old scale must be read before it is replaced below.
  const float upperEdge = Owner()->LocalPosition().Y - tileHeight * Owner()->LocalScale().Y;
  Owner()->SetLocalPosition({Owner()->LocalPosition().X, upperEdge * growth + tileHeight * boardScale});
  Owner()->SetLocalScale(boardScale);
}

Engine::Vec2 StagingView::GetPosition(const TileView& view, int column) {
  // Centres the columns on the row's origin. With 7 columns the middle is 3, so column 0 lies 3
  // widths to the left; with 4 it is 1.5, which is why the division is done in float.
  const float middle = static_cast<float>(Stage().GetStageAreaHorizontalCount() - 1) / 2;
  return {(static_cast<float>(column) - middle) * view.GetSize().X, 0};
}

void StagingView::DoMoveToStage(TileView& view, TileData& tile, bool isNew, Engine::Action finish) {
  // Target and entrance are local to the row, so the parent has to be set before them.
  view.Owner()->SetParent(Owner());
  view.SetSortingGroupOrder(Stage().GetTileZIndex(tile));
  const Engine::Vec2 target = GetPosition(view, Stage().GetTilePosition(tile));
  if (isNew) view.Owner()->SetLocalPosition({EntranceX, target.Y});
  view.Animation().MoveToStaging(target, std::move(finish));
}

void StagingView::FlyToStaging(TileData& tile, Engine::Action finish) {
  if (TileView* view = GamePlayerViewHelper::GetTileView(tile)) {
    DoMoveToStage(*view, tile, false, std::move(finish));
  } else {
    finish();
  }
}

void StagingView::AddNewTilesToStaging(const TileList& tiles, Engine::Action finish) {
  const Engine::Action landed = AfterAll(tiles.size(), std::move(finish));
  // Looks up the click handler at each tap, not when the view is made.
  const auto clicked =
      Engine::Bind(this, [this](TileData& tile) { _service->GetObj<ITileClick>()->OnTileClick(tile); });
  for (TileData* tile : tiles) {
    if (TileView* view = TileViewHelper::CreateTileView(*tile, Owner(), clicked)) {
      DoMoveToStage(*view, *tile, true, landed);
    } else {
      // A tile without a view has to be counted too: of 3 tiles only 2 would report, and finish
      // would go on waiting.
      landed();
    }
  }
}

void StagingView::Shuffle(const std::vector<TileList>& columns, Engine::Action finish) {
  // The grouping can be dropped, because the column of each tile is asked of the stage service
  // again; the rules must therefore hold the new order before this call. Columns of 2, 0 and 1
  // tiles wait for 3 landings.
  TileList tiles;
  for (const TileList& column : columns) tiles.insert(tiles.end(), column.begin(), column.end());
  const Engine::Action landed = AfterAll(tiles.size(), std::move(finish));
  for (TileData* tile : tiles) FlyToStaging(*tile, landed);
}

}  // namespace GameView
