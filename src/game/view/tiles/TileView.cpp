/*
 * Ties a tile's data to its pictures, draw order, touch area and animations. InitWithTileData has
 * to come first, since the drawing and pointer methods read the tile it stores; OnDataUpdate later
 * brings a view on the board in line with changed data. Pointer events come from the button and
 * ask the tile for leave before they act. Recycling resets the view for its next tile.
 */
#include "game/view/tiles/TileView.h"

#include "engine/input/BoxArea.h"
#include "engine/scene/Node.h"
#include "game/core/board/TileData.h"
#include "game/view/layout/LayoutHelper.h"
#include "game/view/tiles/DebuffView.h"
#include "game/view/tiles/TileViewHelper.h"
#include "kit/assets/LoadAssetsManager.h"

namespace GameView {

using Engine::Vec2;

namespace {

constexpr Vec2 PlaceInPool{0, 20};
constexpr int PressedOrder = 5000;  // above every neighbour

void Show(Engine::SpriteView& view, const std::string& picture) {
  view.SetSprite(App::LoadAssetsManager::Instance().GetSpriteByAtlasNameAndName("Common", picture));
  view.SetColor({});
}

}  // namespace

void TileView::InitWithTileData(GameCore::TileData& tile, ClickAction clicked) {
  // Keeps a pointer, not a copy, so the tile must live as long as the view is used for it.
  _tileData = &tile;
  _clickCallBack = std::move(clicked);
  SetSortingGroupOrder(TileViewHelper::CalculateSortingGroupOrder(tile));
  _button->OnClickDown = Bind(this, &TileView::OnPointerDown);
  _button->OnClickUp = Bind(this, &TileView::OnPointerUp);
  _button->OnClick = Bind(this, &TileView::OnPointerClick);
  ResetIcon();
}

void TileView::ResetIcon() {
  _tileNum->Owner()->SetActive(TileViewHelper::ShowsTileNumbers);
  if (TileViewHelper::ShowsTileNumbers) _tileNum->SetText(std::to_string(_tileData->TileNum));
  ShowIcon(_tileData->GetIcon());
  Show(*_board, _tileData->GetBoard());
}

void TileView::ShowIcon(const std::string& picture) { Show(*_image, picture); }

void TileView::OnDataUpdate() {
  if (!_tileViewAnimation->IsOnBoard()) return;
  Owner()->SetLocalPosition(LayoutHelper::GetTilePosition(*_tileData));
  SetSortingGroupOrder(TileViewHelper::CalculateSortingGroupOrder(*_tileData));
  if (_tileData->HasCover) {
    _tileViewAnimation->CoverAppearAnimation();
  } else {
    _tileViewAnimation->CoverDisappearAnimation();
  }
  _shadow->SetActive(!_tileData->HasCover);
  // Does not free a covered tile: SetTouchable works out true && false, and the area stays off.
  SetTouchable(true);
}

void TileView::SetTouchable(bool isTouchable) { _hitArea->SetEnabled(isTouchable && !_tileData->HasCover); }

void TileView::SetSortingGroupOrder(int order) { _sortingGroup->SetOrder(order); }

void TileView::ResizeByScaleX(float scale) {
  _scale = scale;
  _debuffView->SetScale(scale);
  Owner()->SetLocalScale(scale);
}

// Uses the scale at rest, so a scale that is set on the node alone does not count.
Vec2 TileView::GetSize() const { return LayoutInfo::TileViewSize * _scale; }
Vec2 TileView::GetIconPosition() const { return _image->Owner()->WorldPosition(); }
Vec2 TileView::GetBoardPosition() const { return _board->Owner()->WorldPosition(); }

void TileView::OnPointerDown() {
  if (!_tileData->CanResponseToPointerUpOrDown()) return;
  // A second press without a release must not save the raised order. From 120, the first press
  // saves 120 and sets 5000, the second saves nothing, and the release goes back to 120.
  if (_sortingGroup->Order() != PressedOrder) _orderBeforePress = _sortingGroup->Order();
  SetSortingGroupOrder(PressedOrder);
  _tileViewAnimation->ClickDownAnimation();
}

void TileView::OnPointerUp() {
  if (!_tileData->CanResponseToPointerUpOrDown()) return;
  // If the order was changed during the press, for instance by OnDataUpdate, the newer one stands.
  if (_sortingGroup->Order() == PressedOrder) SetSortingGroupOrder(_orderBeforePress);
  _tileViewAnimation->ClickUpAnimation();
}

void TileView::OnPointerClick() {
  if (_tileData->CanResponseToPointerClick() && _clickCallBack) _clickCallBack(*_tileData);
}

void TileView::OnRecyclableFetched() {
  Owner()->SetActive(true);
  // 0 means that ResizeByScaleX has not set a scale yet; applying it would shrink the tile to
  // nothing.
  if (_scale != 0) Owner()->SetLocalScale(_scale);
}

void TileView::OnRecyclableRecycled() {
  // Comes first, so that no running animation writes over the values set below, which are those of
  // a free tile.
  _tileViewAnimation->StopAnimation();
  _cover->SetAlpha(0);
  _shadow->SetActive(true);
  // Set directly, because SetTouchable would still go by the cover of the old tile.
  _hitArea->SetEnabled(true);
  _sortingGroup->SetLayer(Engine::DrawLayer::Default);
  Owner()->SetWorldPosition(PlaceInPool);
}

void TileView::Describe(Engine::TypeBuilder<TileView>& type) {
  using T = TileView;
  type.Members<&T::_image, &T::_board, &T::_cover, &T::_shadow, &T::_button, &T::_debuffView, &T::_tileNum>();
  type.Member("Animation", &T::_tileViewAnimation);
  type.Members<&T::_sortingGroup, &T::_hitArea>();
}

}  // namespace GameView
