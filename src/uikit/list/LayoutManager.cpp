/*
 * Keeps a window of consecutive items that have views, and moves it along as the content is
 * scrolled. Jumps put the old views into a cache by type, lay out a new window from which Bind
 * takes cached views first, and then hand the rest to the pool. Scrolling instead adds and
 * releases views at both ends of the window. The first and last index, the two edge places and the
 * deque of views describe the same window and have to change together.
 */
#include "uikit/list/LayoutManager.h"

#include <algorithm>
#include <cmath>

#include "engine/input/Input.h"
#include "uikit/list/ScrollRectFaster.h"

namespace UiKit {

using Engine::Vec2;

namespace {

constexpr float ThresholdNew = 10;      // a view comes when an edge is as near to the viewport
constexpr float ThresholdRemove = 200;  // and goes when it is as far outside

}  // namespace

void LayoutManager::SetOffset(float offsetStart, float offsetEnd) {
  // This moves nothing by itself; the next Layout places the items by it.
  _offsetStart = offsetStart;
  _offsetEnd = offsetEnd;
}

void LayoutManager::Init(ScrollRectFaster* scroll, RecycleAdapter* adapter, Engine::CanvasBox* content,
                         RecycleItemPool* pool) {
  // The old views must go back through the old pool, so this comes before the members are
  // replaced.
  FillCachedHolders();
  DisableCachedHolders();
  pool->Init(adapter, content->Owner());
  if (scroll == _scroll) {  // two fingers may have switched them off
    // Otherwise the flags read below could be the ones OnUpdate has cleared, and the list would
    // stay locked.
    scroll->Horizontal = _scrollHorizontal;
    scroll->Vertical = _scrollVertical;
  }
  if (_scroll) _scroll->ValueChanged.Remove(Engine::Bind(this, &LayoutManager::ScrollListen));
  scroll->ValueChanged.Add(Engine::Bind(this, &LayoutManager::ScrollListen));
  _scroll = scroll;
  _adapter = adapter;
  _content = content;
  _pool = pool;
  _scrollHorizontal = scroll->Horizontal;
  _scrollVertical = scroll->Vertical;
  _isHorizontal = scroll->Horizontal;
  MeasureView();
  _content->SetAnchoredPosition({});
  Layout(0, {}, 0);
}

void LayoutManager::OnUpdate() {
  if (!_scroll) return;
  const bool isFree = Engine::Input::Instance().TouchCount() < 2;
  _scroll->Horizontal = _scrollHorizontal && isFree;
  _scroll->Vertical = _scrollVertical && isFree;
}

void LayoutManager::MeasureView() {
  const Vec2 view = Owner()->Find("Viewport")->GetOrAdd<Engine::CanvasBox>()->Size();
  _viewSize = _isHorizontal ? view.X : view.Y;
}

// --- Views

float LayoutManager::LengthOf(int position) {
  // Items without a view are measured through a sample of their type, so lengths are known before
  // anything is bound.
  return _pool->Sample(_adapter->GetItemViewType(position))->GetSize(_adapter->GetViewMeta(position));
}

// The one that showed the item last, if it is still at its place: two views of one item would lie over each other.
ViewHolder* LayoutManager::TakeView(int position) {
  const int type = _adapter->GetItemViewType(position);
  auto& cached = _cachedHolders[type];
  if (cached.empty()) return _pool->GetItemByUIType(type);
  auto found = std::ranges::find(cached, position, &ViewHolder::Position);
  if (found == cached.end()) found = cached.begin();
  ViewHolder* view = *found;
  cached.erase(found);
  view->OnCacheOut();
  return view;
}

ViewHolder* LayoutManager::Bind(int position, float place) {
  ViewHolder* view = TakeView(position);
  view->BindIndex(place, _isHorizontal, position);
  _adapter->OnBindView(view, position);
  return view;
}

void LayoutManager::Release(ViewHolder* view) {
  // A view that should be disabled skips the cache and goes to the pool at once. The caller takes
  // it out of the window.
  if (view->ShouldDisable()) return _pool->DisableItem(view);
  _cachedHolders[view->ViewType].push_back(view);
  view->OnCacheIn();
}

void LayoutManager::FillCachedHolders() {
  // The indices still name the old window afterwards, so the caller has to set them anew before
  // views are looked up by position.
  for (ViewHolder* view : std::exchange(_listShowItem, {})) Release(view);
}

void LayoutManager::DisableCachedHolders() {
  for (const auto& [type, views] : std::exchange(_cachedHolders, {})) {
    for (ViewHolder* view : views) _pool->DisableItem(view);
  }
}

ViewHolder* LayoutManager::FindViewByPosition(int position) const {
  if (position < _listStartInd || position > _listEndInd) return nullptr;
  // The window has no gaps: if it starts at item 5, item 7 is the third view.
  return _listShowItem[static_cast<size_t>(position - _listStartInd)];
}

// --- Laying out anew

void LayoutManager::Layout(int position, Vec2 contentPosition, float hidden) {
  const int count = ItemCount();
  _viewStartPos = _offsetStart;
  for (int i = 0; i < position; ++i) _viewStartPos += LengthOf(i);
  _viewEndPos = _viewStartPos;
  _listStartInd = position;
  // An end one below the start stands for an empty window.
  _listEndInd = position - 1;
  // With items of 100, a start offset of 20 and a viewport of 250, position 3 starts at 320, and
  // items 3 to 5 fill it up to 620. What is hidden of the first item has to be filled as well.
  while (_listEndInd < count - 1 && _viewEndPos - _viewStartPos < _viewSize + hidden) {
    _listShowItem.push_back(Bind(++_listEndInd, _viewEndPos));
    _viewEndPos += LengthOf(_listShowItem.back());
  }
  UpdateContentSize(_listEndInd >= count - 1 ? 0 : hidden);
  if (_scroll->HasBars()) MeasureAll();
  // In that example the content goes to 300, so item 3 keeps the free space of 20 before it. Item
  // 2 is then added there by the loop below.
  if (contentPosition == Vec2{}) contentPosition = PositionAt(_viewStartPos - _offsetStart);
  _content->SetAnchoredPosition(contentPosition);
  _lastScrolled = Scrolled();
  // The free space before the first item of the list shows earlier ones elsewhere.
  while (_viewStartPos > _lastScrolled && AddOneBefore()) {
  }
}

void LayoutManager::UpdateContentSize(float margin) {
  const float length = _viewEndPos + _offsetEnd + margin;
  _isHorizontal ? _content->SetWidth(length) : _content->SetHeight(length);
}

// A bar shows how much of the list is still to come.
void LayoutManager::MeasureAll() {
  // This measures each item of the list, which is why Layout asks for it only when there are bars.
  float length = _offsetStart + _offsetEnd;
  for (int i = 0; i < ItemCount(); ++i) length += LengthOf(i);
  _scroll->WholeSize = _isHorizontal ? Vec2{length, 0} : Vec2{0, length};
}

int LayoutManager::FindFirstItemPosition(int position) {
  const int count = ItemCount();
  // ScrollToEndPosition passes the item count, which becomes the last index here; an empty list
  // gives 0.
  position = std::clamp(position, 0, std::max(count - 1, 0));
  if (position == 0) return 0;
  float length = 0;
  for (int i = position; i < count && length < _viewSize; ++i) length += LengthOf(i);
  if (length < _viewSize) length += _offsetEnd;
  if (length >= _viewSize) return position;
  // Too few behind it: the window begins with earlier ones, and one more for a drag back.
  int first = position - 1;
  while (first >= 0 && length < _viewSize) length += LengthOf(first--);
  return std::max(first, 0);
}

void LayoutManager::ScrollTo(int position, bool needStopSpeed) {
  // Views are cached before the layout and disabled after it, so items that stay in the window can
  // keep theirs.
  FillCachedHolders();
  Layout(FindFirstItemPosition(position), {}, 0);
  DisableCachedHolders();
  if (needStopSpeed) _scroll->StopMovement();
}

void LayoutManager::ScrollToPosition(int position, bool forceLayout, bool needStopSpeed) {
  if (forceLayout || position != FirstShown()) ScrollTo(position, needStopSpeed);
}

int LayoutManager::FirstShown() {
  constexpr float Visible = 1;
  float end = _viewStartPos;
  for (ViewHolder* view : _listShowItem) {
    end += LengthOf(view);
    // Scrolled to 300 with a start offset of 20, item 2 ends at 320 and does not count, while item
    // 3 ends at 420 and does. An item with no more than one unit left is taken as gone.
    if (end > Scrolled() + _offsetStart + Visible) return view->Position;
  }
  return _listStartInd;
}

void LayoutManager::ScrollToEndPosition(bool forceLayout, bool needStopSpeed) {
  ScrollToPosition(ItemCount(), forceLayout, needStopSpeed);
}

void LayoutManager::ScrollToAnchoredPosition(Vec2 position, bool forceLayout) {
  const float place = Along(position);
  // No comparison with NaN holds, so the search below would run past each item.
  if (std::isnan(place) || (!forceLayout && place == Scrolled())) return;
  FillCachedHolders();
  const int count = ItemCount();
  int item = 0;
  float hidden = std::abs(place) - _offsetStart;
  for (; item < count; ++item) {
    const float length = LengthOf(item);
    // At place 270, with a start offset of 20 and items of 100, 250 remain: two items are passed,
    // and 50 of item 2 are hidden.
    if (hidden < length) break;
    hidden -= length;
  }
  // A place within the start offset leaves a negative rest, which hides nothing.
  hidden = item < count ? std::max(hidden, 0.0f) : 0;
  const int first = FindFirstItemPosition(item);
  Layout(first, first < item ? Vec2{} : position, hidden);
  DisableCachedHolders();
}

// --- While it is scrolled

void LayoutManager::ScrollListen() {
  if (ItemCount() == 0) return;
  MeasureView();  // the window may have got another shape
  const float scrolled = Scrolled();
  // This must come before the moves, which would otherwise bind a view for each item in between.
  if (scrolled > _viewEndPos || scrolled + _viewSize < _viewStartPos) LeapTo(scrolled);
  scrolled >= _lastScrolled ? MoveOn(scrolled) : MoveBack(scrolled);
  _lastScrolled = scrolled;
}

// Nothing that has a view is in sight any more: it begins anew there, without views for what lies between.
void LayoutManager::LeapTo(float scrolled) {
  FillCachedHolders();
  _listStartInd = 0;
  _viewStartPos = _offsetStart;
  for (const int last = ItemCount() - 1; _listStartInd < last; ++_listStartInd) {
    const float end = _viewStartPos + LengthOf(_listStartInd);
    // Scrolled to 1000 without an offset, items of 100 up to item 9 end in time, and the window
    // begins with item 10. The loop stops at the last item at the latest.
    if (end > scrolled) break;
    _viewStartPos = end;
  }
  _listEndInd = _listStartInd - 1;
  _viewEndPos = _viewStartPos;
  MoveOn(scrolled);
}

void LayoutManager::MoveOn(float scrolled) {
  while (!_listShowItem.empty()) {
    const float length = LengthOf(_listShowItem.front());
    // An item from 0 to 100 is released once the content is scrolled beyond 300.
    if (scrolled - _viewStartPos - length <= ThresholdRemove) break;
    Release(_listShowItem.front());
    _listShowItem.pop_front();
    ++_listStartInd;
    _viewStartPos += length;
  }
  // One item more than is visible.
  const float ahead = _listShowItem.empty() ? 0 : LengthOf(_listShowItem.back());
  // At the beginning, with items of 100 and a viewport of 250, views are added until they reach
  // 360 or more, which makes four.
  while (_viewEndPos - (scrolled + _viewSize + ahead) < ThresholdNew && AddOneBehind()) {
  }
}

void LayoutManager::MoveBack(float scrolled) {
  // While the content is pulled beyond its beginning, nothing is released at the end.
  while (scrolled > 0 && !_listShowItem.empty()) {
    const float length = LengthOf(_listShowItem.back());
    if (_viewEndPos - (scrolled + _viewSize) - length <= ThresholdRemove) break;
    Release(_listShowItem.back());
    _listShowItem.pop_back();
    --_listEndInd;
    _viewEndPos -= length;
    UpdateContentSize(0);
  }
  // A view added here ends less than 10 before the viewport, and MoveOn drops it only beyond 200,
  // so small drags to and fro do not bind it again and again.
  while (scrolled - _viewStartPos < ThresholdNew && AddOneBefore()) {
  }
}

bool LayoutManager::AddOneBehind() {
  if (_listEndInd >= ItemCount() - 1) return false;
  _listShowItem.push_back(Bind(++_listEndInd, _viewEndPos));
  _viewEndPos += LengthOf(_listShowItem.back());
  UpdateContentSize(0);
  return true;
}

bool LayoutManager::AddOneBefore() {
  if (_listStartInd <= 0) return false;
  // The item has to be measured before it has a view, because its place is the old start less its
  // length. The content keeps its size, since the end does not move.
  _viewStartPos -= LengthOf(--_listStartInd);
  _listShowItem.push_front(Bind(_listStartInd, _viewStartPos));
  return true;
}

}  // namespace UiKit
