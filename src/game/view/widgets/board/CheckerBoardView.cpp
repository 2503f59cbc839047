/*
 * Creates the tile views of a board, lets them appear and passes taps on to the game. Init stores
 * the service and whether this is the first part, then InitTileViews builds the views; Shuffle
 * takes the same path after clearing the old ones. AddTileView creates and then animates, and the
 * callbacks of the single tiles are joined into one by AfterAll. Tiles flying back from the bar
 * spend the flight on the effect layer. AutoLayout and FitAnew adapt the board to the screen.
 */
#include "game/view/widgets/board/CheckerBoardView.h"

#include <utility>

#include "engine/scene/Node.h"
#include "foundation/log/LogManager.h"
#include "framework/layout/LayoutControl.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/service/ITileViewService.h"
#include "game/view/api/AfterAll.h"
#include "game/view/api/GameViewService.h"
#include "game/view/api/ITileClick.h"
#include "game/view/hints/BeginnerGuideControl.h"
#include "game/view/hints/BeginnerGuideHelper.h"
#include "game/view/layout/LayoutHelper.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileViewHelper.h"
#include "game/view/widgets/ScreenFit.h"

namespace GameView {

using GameCore::TileData;
using GameCore::TileList;

void CheckerBoardView::Init(GameViewService& service, bool isFirstPart, Engine::Action didAppear) {
  _service = &service;
  // Set before InitTileViews, which chooses the way of appearing by it.
  _isFirstPart = isFirstPart;
  auto& board = GameCore::GameManager::GetViewService<GameCore::ITileViewService>().GetLevelPlayData();
  InitTileViews(board.TileDatas, std::move(didAppear));
}

void CheckerBoardView::InitTileViews(const TileList& tiles, Engine::Action didAppear) {
  auto& board = GameCore::GameManager::GetViewService<GameCore::ITileViewService>().GetLevelPlayData();
  TileViewHelper::InitTileConfig();
  // Width and height are differences of the bounds: columns from -3 to 4 give 7.
  TileViewHelper::SetLevelWidthAndHeight(board.MaxX - board.MinX, board.MaxY - board.MinY);
  // The board stays active: effects on it would be cut off, and what waits for them would wait for ever.
  AddTileView(tiles, true, _isFirstPart, Engine::Bind(this, [this, didAppear] {
                // In the first part the tiles are animated one by one; in later parts they appear
                // without that and the whole board slides in. `didAppear` follows at the start of
                // the slide, not at its end.
                if (!_isFirstPart) PlayNextPartAnimation();
                didAppear();
              }));
  PartShown(board);
}

void CheckerBoardView::AddTileView(const TileList& addedTiles, bool needDelay, bool playAnim, Engine::Action finish) {
  // All views are created before the first is animated, as ShowTilesAppearAnim finds them by their
  // tiles.
  for (TileData* tile : addedTiles) {
    TileViewHelper::CreateTileView(*tile, Owner(), Engine::Bind(this, &CheckerBoardView::ClickTileView));
  }
  ShowTilesAppearAnim(addedTiles, needDelay, playAnim, std::move(finish));
}

void CheckerBoardView::ShowTilesAppearAnim(const TileList& tiles, bool needDelay, bool needAnimation,
                                           Engine::Action finish) {
  // Waits for as many calls as there are tiles, so each tile must report exactly once, with or
  // without a view.
  const Engine::Action appeared = AfterAll(tiles.size(), std::move(finish));
  for (TileData* tile : tiles) {
    if (TileView* view = GamePlayerViewHelper::GetTileView(*tile)) {
      TileViewHelper::PlayTileViewAppearAnimation(*view, needDelay, needAnimation, appeared);
    } else {
      Foundation::LogManager::LogFatal("check board view error tileview null", nullptr, "VelmoraView", "P1");
      appeared();  // nobody shall wait for it
    }
  }
}

void CheckerBoardView::Shuffle(const TileList& tiles, Engine::Action finish) {
  // Must come first, since InitTileViews makes a new view for each tile it is given.
  GamePlayerViewHelper::ClearTileViewsExceptBag();
  InitTileViews(tiles, std::move(finish));
}

void CheckerBoardView::PlayNextPartAnimation() {
  const float y = Owner()->LocalPosition().Y;
  // Puts the board one screen width to the right, from where it slides to x = 0 at its present
  // height.
  Owner()->SetLocalPosition({Framework::LayoutControl::GetScreenSize().X, y});
  _nextPartAnimation->SetEnd(Engine::Vec2{0, y});
  _nextPartAnimation->Play();
}

void CheckerBoardView::FlyToCore(TileData& tile, Engine::Action finish) {
  TileView* view = GamePlayerViewHelper::GetTileView(tile);
  // Nothing to fly, so the caller goes on at once.
  if (!view) return finish();
  view->Owner()->SetParent(_effectParentView.Get());
  // The order of the bar is replaced by the one that belongs to the tile's place on the board.
  view->SetSortingGroupOrder(TileViewHelper::CalculateSortingGroupOrder(tile));
  // The effect layer lies exactly on the board.
  view->Animation().MoveToCorePlay(LayoutHelper::GetTilePosition(tile), std::move(finish),
                                   Engine::Bind(this, [this, node = Engine::Ref<Engine::Node>(view->Owner())] {
                                     // Returns the view to the board after the flight. The node is
                                     // tested because this runs later, when it may be gone.
                                     if (node) node->SetParent(Owner());
                                   }));
}

void CheckerBoardView::UpdateTileView(const TileList& tiles) {
  // Tiles without a view are passed over, here and in TransformTileView.
  for (TileData* tile : tiles) {
    if (TileView* view = GamePlayerViewHelper::GetTileView(*tile)) view->OnDataUpdate();
  }
}

void CheckerBoardView::TransformTileView(const TileList& tiles) {
  for (TileData* tile : tiles) {
    if (TileView* view = GamePlayerViewHelper::GetTileView(*tile)) view->ResetIcon();
  }
}

void CheckerBoardView::ClickTileView(TileData& tile) { _service->GetObj<ITileClick>()->OnTileClick(tile); }

void CheckerBoardView::StartGuide(bool isStrong) {
  const auto match = BeginnerGuideHelper::GetMatchingTile();
  TileView* target = match ? GamePlayerViewHelper::GetTileView(*match->Target) : nullptr;
  // No match, or a target without a view, means no guide.
  if (!target) return;
  target->ResizeByScaleX(target->GetScale());  // a finger that rests on it has enlarged it
  BeginnerGuideUiInput input{target->Owner(), {}};
  for (TileData* tile : match->Items) {
    // Other tiles of the match are left out if they have no view; the guide still starts.
    if (TileView* view = GamePlayerViewHelper::GetTileView(*tile)) input.Items.emplace_back(view->Owner());
  }
  BeginnerGuideControl::Show(input, GuideItemType::Tile, isStrong, Player::AssetEnum::none);
}

void CheckerBoardView::AutoLayout(float offset) {
  // Half the offset goes to the place and the whole offset comes off the height. For a centred
  // board 10 high and an offset of 2, the edges -5 and 5 become -3 and 5: only the bottom gives
  // way. Both values are then converted to the real screen.
  ScreenFit::FitPlace(*Owner(), offset / 2);
  const Engine::Vec2 size = GetSize();
  Owner()->Get<Engine::SpriteView>()->SetSize({size.X, Framework::LayoutControl::GetLayoutY(size.Y - offset)});
}

void CheckerBoardView::FitAnew(float growth) {
  // Resized first, because FitInto below works from the new size.
  Owner()->Get<Engine::SpriteView>()->SetSize(GetSize() * Engine::Vec2{1, growth});
  const auto [scale, lift] = LayoutHelper::FitInto(GetSize());
  const Engine::Vec2 place = Owner()->LocalPosition();
  // The old lift is taken off before growing and the new one added after, so lifts do not add up.
  // A height of 3 with a lift of 1, a growth of 1.5 and a new lift of 2 gives (3 - 1) * 1.5 + 2 =
  // 5.
  const float y = (place.Y - std::exchange(_lift, lift)) * growth + lift;
  // x is kept, as the board may be in the middle of its slide.
  Owner()->SetLocalPosition({place.X, y});
  Owner()->SetLocalScale(scale);
  if (!_nextPartAnimation->IsPlaying()) return;
  // The slide still aims at the old height, so it gets the new one and is played again.
  _nextPartAnimation->SetEnd(Engine::Vec2{0, y});
  _nextPartAnimation->Play();
}

Engine::Vec2 CheckerBoardView::GetSize() const { return Owner()->Get<Engine::SpriteView>()->Size(); }

void CheckerBoardView::Describe(Engine::TypeBuilder<CheckerBoardView>& type) {
  type.Members<&CheckerBoardView::_effectParentView, &CheckerBoardView::_nextPartAnimation>();
}

}  // namespace GameView
