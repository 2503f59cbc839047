/*
 * Keeps the tiles of the bar in a list and sends their views to the slots that follow from it.
 * Arrivals, departures and matches change the list first and then let MoveTiles bring the
 * remaining views into line, so a slot can be worked out while animations still run. Init must
 * come first: it measures the cells, from which all slot positions are derived, and stores the
 * hints that FlyToBag reports to. Views are looked up by tile when they are needed, and a tile
 * without a view still holds its slot.
 */
#include "game/view/widgets/bag/BagView.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/Node.h"
#include "game/core/GameManager.h"
#include "game/core/board/TileData.h"
#include "game/core/service/BagService.h"
#include "game/view/api/AfterAll.h"
#include "game/view/api/IHints.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileConfig.h"
#include "game/view/tiles/TileView.h"
#include "game/view/widgets/ScreenFit.h"
#include "game/view/widgets/bag/BagCell.h"
#include "game/view/widgets/top/LevelTypeView.h"
#include "player/Request.h"
#include "player/events/ISystemResourceRemain.h"

namespace GameView {

using GameCore::TileData;
using GameCore::TileList;

namespace {
constexpr int FirstSlotOrder = 20;
constexpr float ArrivingHeight = 0.1f;  // a tile above this is still on its way down
}  // namespace

void BagView::Init(IHints& hints) {
  _hints = &hints;
  FindCells();
  _showAnimation->Play();
  LevelTypeView::InitAll(*Owner());
}

void BagView::FindCells() {
  // Lets the cells be searched again without doubling them.
  _cells.clear();
  for (Engine::Node* child : Owner()->Children()) {
    if (BagCell* cell = child->Get<BagCell>()) _cells.push_back(cell);
  }
  // The spacing is measured between the first two cells.
  if (_cells.size() < 2) throw std::logic_error("A bar needs at least two cells");
  _firstCellX = _cells[0]->Owner()->LocalPosition().X;
  // Positions grow to the right from the first cell: with it at -3 and a spacing of 1, slot 2 lies
  // at -1. Cells are taken to be evenly spaced, as only the first gap is measured.
  _cellSpace = std::abs(_firstCellX - _cells[1]->Owner()->LocalPosition().X);
}

void BagView::AutoLayout(float scale, float offset) {
  // The height belongs to the end of the show animation, so the offset goes there and not to the
  // node.
  ScreenFit::FitEnd(_showAnimation, offset);
  Owner()->SetLocalScale(scale);
}

void BagView::FitAnew(float scale, float growth) {
  ScreenFit::FitAnew(*Owner(), _showAnimation, growth);
  Owner()->SetLocalScale(scale);
}

void BagView::PlayHideAnimation() { _hideAnimation->Play(); }

int BagView::SlotOf(const TileData& tile) const {
  const auto found = std::find(_tileDataList.begin(), _tileDataList.end(), &tile);
  // An iterator at the end becomes -1, which callers test before they erase.
  return found == _tileDataList.end() ? -1 : static_cast<int>(found - _tileDataList.begin());
}

// In the order of the rules. A tile that they have matched already goes behind its equals, unless these are complete
// and about to vanish.
size_t BagView::SlotFor(const TileData& tile) const {
  using GameCore::BagService;
  const TileList rules = GameCore::GameManager::GetViewService<GameCore::IBagViewService>().GetBagTiles();
  const auto own = std::ranges::find(rules, &tile);
  // The rules have already taken the tile out again, so its place must come from the bar's own
  // list.
  if (own == rules.end()) {
    const auto equals =
        std::ranges::count(_tileDataList, tile.GetTileId(), [](const TileData* other) { return other->GetTileId(); });
    // A complete set is about to vanish; the tile then goes to the very end and not behind it.
    return equals == BagService::EliminateSameCount ? _tileDataList.size() : BagService::SlotFor(_tileDataList, tile);
  }
  // Finds the first tile of the bar that the rules place behind this one. With rules A1 A2 B and a
  // bar of A1 B, A2 is followed by B, so it gets slot 1. If none follows, the result is the end of
  // the list.
  const auto next = std::ranges::find_if(
      _tileDataList, [&](TileData* other) { return std::find(own, rules.end(), other) != rules.end(); });
  return static_cast<size_t>(next - _tileDataList.begin());
}

int BagView::Attach(TileData& tile, TileView* view) {
  if (view) view->Owner()->SetParent(_tileParent.Get());
  // Must precede SlotFor, which would otherwise count the tile itself and give a slot for a list
  // that is one too long.
  std::erase(_tileDataList, &tile);  // tapped again before it had left
  const size_t slot = SlotFor(tile);
  _tileDataList.insert(_tileDataList.begin() + static_cast<ptrdiff_t>(slot), &tile);
  return static_cast<int>(slot);
}

void BagView::UpdateOrderLayer() {
  for (size_t slot = 0; slot < _tileDataList.size(); ++slot) {
    TileView* view = GamePlayerViewHelper::GetTileView(*_tileDataList[slot]);
    // Orders follow the slots, 20 for the first and 23 for the fourth, so they must be set again
    // after an insertion.
    if (view) view->SetSortingGroupOrder(FirstSlotOrder + static_cast<int>(slot));
  }
}

void BagView::MoveTiles(size_t from, Shift shift) {
  for (size_t slot = from; slot < _tileDataList.size(); ++slot) {
    TileView* view = GamePlayerViewHelper::GetTileView(*_tileDataList[slot]);
    // The slot stays reserved, as the targets of the others depend only on the index.
    if (!view) continue;
    const Engine::Vec2 place = view->Owner()->LocalPosition();
    const Engine::Vec2 target = GetPositionWithIndex(static_cast<int>(slot));
    // Slots lie at height 0, so a greater height means that the tile is still arriving. Its flight
    // is redirected instead of being replaced by a sideways move.
    if (place.Y > ArrivingHeight) {
      view->Animation().MoveChangeAnimation(target);
    } else if (place.X > target.X || shift == Shift::Leftwards) {
      view->Animation().MoveLeftTileAnimation(target);
    } else {
      view->Animation().MoveRightTileAnimation(target);
    }
  }
}

void BagView::FlyToBag(TileData& tile, Engine::Action finish) {
  TileView* view = GamePlayerViewHelper::GetTileView(tile);
  const int slot = Attach(tile, view);
  UpdateOrderLayer();
  // Starts behind the new tile, which gets its own flight below.
  MoveTiles(static_cast<size_t>(slot) + 1, Shift::Ordinary);
  ++_flyingCount;
  Engine::Action landed = Engine::Bind(this, [this, finish = std::move(finish)] {
    // Counted down before `finish`, so that a tile sent off by `finish` is included in the test
    // that follows and holds back the hints.
    --_flyingCount;
    finish();
    if (_flyingCount == 0) _hints->OnTileAnimationFinished();
  });
  if (view) {
    view->Animation().MoveToBag(GetPositionWithIndex(slot), std::move(landed));
  } else {
    // Without a view the tile counts as landed at once; the count goes up and down again and the
    // caller goes on.
    landed();
  }
}

void BagView::FlyAway(TileData& tile, Engine::Action finish) {
  const int slot = SlotOf(tile);
  // A tile that is not in the bar changes nothing, but `finish` is still called.
  if (slot >= 0) {
    _tileDataList.erase(_tileDataList.begin() + slot);
    MoveTiles(static_cast<size_t>(slot), Shift::Leftwards);
  }
  // Does not wait for the others to close the gap.
  finish();
}

void BagView::DoMatch3(const TileList& tiles, Engine::Action finish) {
  if (tiles.empty()) return finish();
  // Index 1 of three tiles; a single tile is its own middle.
  const TileData* middle = tiles[std::min<size_t>(1, tiles.size() - 1)];
  if (TileView* view = GamePlayerViewHelper::GetTileView(*middle)) {
    // Read before the match animation begins. If the middle tile has no view, the position of the
    // former match stays.
    _hammerStartPosition = view->Owner()->WorldPosition();
  }

  std::vector<TileView*> views;
  // Backwards, so that an erased tile does not shift those still to come, given tiles in slot
  // order. Slots 2, 3 and 4 are found as 4, 3, 2; forwards, each would be found at 2 and use the
  // same cell.
  for (size_t i = tiles.size(); i-- > 0;) {
    const int slot = SlotOf(*tiles[i]);
    if (slot >= 0) _tileDataList.erase(_tileDataList.begin() + slot);
    TileView* view = GamePlayerViewHelper::GetTileView(*tiles[i]);
    if (!view) continue;
    views.push_back(view);
    const bool hasCell = slot >= 0 && slot < static_cast<int>(_cells.size());
    // A tile outside the cells, or not in the list, shows its particles on the last cell.
    BagCell& cell = hasCell ? *_cells[static_cast<size_t>(slot)] : *_cells.back();
    cell.PlayExplodeParticle(TileConfig::Match3DelayInterval);
    // The event animation is tried once a match, on the cell of the middle tile.
    if (tiles[i] == middle) PlayActivityCollectAni(*middle, cell);
  }
  // Views are gathered first because the number to wait for must be known before the first
  // animation starts.
  const Engine::Action vanished = AfterAll(views.size(), std::move(finish));
  for (TileView* view : views) {
    view->Animation().Match3DisAppearAnimation(view->Owner()->LocalPosition(), vanished);
  }
  // The matched tiles are off the list by now, so only the remaining ones are moved to close the
  // gaps.
  MoveTiles(0, Shift::Ordinary);
}

void BagView::PlayActivityCollectAni(const TileData& tile, BagCell& cell) {
  auto* event = Player::Request::TryGetSystem<Player::ISystemResourceRemain>(Player::ActivityType::FlowerFestival);
  // The event may be missing, closed to collecting or after other tiles; each case leaves the cell
  // without the animation.
  if (event && event->CanCollect() && event->IsCollectTileId(tile.GetTileId())) {
    cell.PlayFlowerCollectAni(TileConfig::Match3DelayInterval);
  }
}

void BagView::SyncAndResetTiles() {
  // Takes over the order of the rules as a whole, dropping whatever the bar's own list held.
  _tileDataList = GameCore::GameManager::GetViewService<GameCore::IBagViewService>().GetBagTiles();
  MoveTiles(0, Shift::Ordinary);
}

void BagView::Describe(Engine::TypeBuilder<BagView>& type) {
  using T = BagView;
  type.Members<&T::_tileParent, &T::_showAnimation, &T::_hideAnimation, &T::_shakeAnimation>();
}

}  // namespace GameView
