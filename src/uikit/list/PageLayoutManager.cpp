/*
 * Turns the free scrolling of a list into steps of whole pages. A drag is followed in OnUpdate; at
 * its release GoOn chooses a page by the speed, MoveTo sets the target and Glide covers the way
 * frame by frame. _moveStatus tells which stage runs, so a new drag or a ScrollToPosition ends a
 * glide by changing it. Places are sums of page lengths, in the measure of Scrolled().
 */
#include "uikit/list/PageLayoutManager.h"

#include <algorithm>
#include <cmath>

#include "engine/base/GameTime.h"
#include "uikit/list/ScrollRectFaster.h"

namespace UiKit {

void PageLayoutManager::Init(ScrollRectFaster* scroll, RecycleAdapter* adapter, Engine::CanvasBox* content,
                             RecycleItemPool* pool) {
  LayoutManager::Init(scroll, adapter, content, pool);
  _currentPage = 0;
  _moveStatus = MoveStatus::Default;
  scroll->StopMovement();
  scroll->ScrollSensitivity = 0;  // the wheel would leave it between two pages
}

void PageLayoutManager::RefreshSet(bool isRecycleItem, int recycleItemCount, bool needMoveToPosition) {
  if (isRecycleItem && (recycleItemCount <= 0 || ItemCount() < recycleItemCount)) return;
  _isRecycleItem = isRecycleItem;
  _recycleItemCount = recycleItemCount;
  // With three rounds of 3 pages the list starts at position 3, the first page of the middle
  // round, and can move both ways from there.
  if (needMoveToPosition) ScrollToPosition(isRecycleItem ? recycleItemCount : 0, true, false);
}

void PageLayoutManager::ScrollToPosition(int position, bool, bool needStopSpeed) {
  _currentPage = std::clamp(position, 0, std::max(ItemCount() - 1, 0));
  _moveStatus = MoveStatus::Default;
  LayoutManager::ScrollToPosition(position, true, needStopSpeed);
}

void PageLayoutManager::ScrollToPosition(int position, bool isMoveToRelativePosition, bool forceLayout,
                                         MoveDirection moveDirection) {
  float offset = 0;
  if (_dragDirection != MoveDirection::Default) {
    int first = 0;  // of the two pages that the drag has left in view
    while (first < ItemCount() - 2 && PlaceOf(first + 1) <= _dragPlace) ++first;
    const bool wentOn = (_dragDirection == MoveDirection::DecreasingPosition) == IsHorizontal();
    const bool isFromFirst = (moveDirection == _dragDirection) == wentOn;
    // With pages 100 long and a drag that has raised the place to 130, first is 1: for the drag's
    // direction the offset is 30, from page 1, for another one -70, from page 2.
    offset = _dragPlace - PlaceOf(isFromFirst ? first : std::min(first + 1, ItemCount() - 1));
  }
  ScrollToPosition(position, forceLayout, false);
  if (!isMoveToRelativePosition) return;
  SetScrolled(PlaceOf(_currentPage) + offset);
  GoOn();
}

float PageLayoutManager::PlaceOf(int page) {
  float place = 0;
  for (int i = 0; i < page; ++i) place += LengthOf(i);
  return place;
}

int PageLayoutManager::NearestPage() {
  float rest = Scrolled();
  int page = 0;
  for (; page < ItemCount() - 1; ++page) {
    const float length = LengthOf(page);
    // At 130 with pages 100 long, 100 is taken off and the other 30 lie within half of page 1.
    // Exactly half still counts for the earlier page.
    if (rest <= length / 2) break;
    rest -= length;
  }
  return page;
}

void PageLayoutManager::AutoMoveToNextPage() {
  if (_isRecycleItem && ItemCount() > 1) MoveTo(NearestPage() + 1, MoveStatus::Gradient);
}

void PageLayoutManager::MoveTo(int page, MoveStatus how) {
  if (_isRecycleItem) {
    // The same page one round earlier or later, where the list goes on to both sides.
    const int shift = page >= 2 * _recycleItemCount ? -_recycleItemCount
                      : page < _recycleItemCount    ? _recycleItemCount
                                                    : 0;
    if (shift != 0 && page + shift < ItemCount()) {
      // Page and place shift by the same length: with 3 pages of 100 in a round, 570 on the way to
      // page 6 becomes 270 on the way to page 3, and 30 are left in both cases.
      const float place = Scrolled() + PlaceOf(page + shift) - PlaceOf(page);
      page += shift;
      MovedToNewCycle();
      ScrollToPlace(place);
    }
  }
  _moveToPage = std::clamp(page, 0, std::max(ItemCount() - 1, 0));
  _moveStatus = how;
  _begin = Scrolled();
  _target = PlaceOf(_moveToPage);
  _currentTime = 0;
  // The scroll's own glide would move the content as well. OnPointerEndDrag has to read the
  // velocity before this clears it.
  Scroll()->StopMovement();
}

void PageLayoutManager::OnPointerBeginDrag(const Engine::PointerEvent&) {
  if (!Scroll()) return;
  _moveStatus = MoveStatus::Drag;
  _currentPage = NearestPage();
  _dragPlace = Scrolled();
  _dragDirection = MoveDirection::Default;
  StartDrag();
}

void PageLayoutManager::OnPointerEndDrag(const Engine::PointerEvent&) {
  if (!Scroll()) return;
  NoteDrag();
  const Engine::Vec2 velocity = Scroll()->Velocity();
  _releaseSpeed = IsHorizontal() ? -velocity.X : velocity.Y;
  GoOn();
  // Comes after GoOn, so a handler can still replace the new glide by a ScrollToPosition with a
  // direction; the drag's direction and speed are kept until Glide settles.
  EndDrag();
}

void PageLayoutManager::GoOn() {
  if (std::abs(_releaseSpeed) > _swipeVelocityMinimum) {
    MoveTo(_currentPage + (_releaseSpeed > 0 ? 1 : -1), MoveStatus::Swipe);
  } else {
    MoveTo(NearestPage(), MoveStatus::Gradient);
  }
}

void PageLayoutManager::OnUpdate() {
  if (_moveStatus == MoveStatus::Drag) FollowDrag();
  if (_useAutoMove && (_moveStatus == MoveStatus::Swipe || _moveStatus == MoveStatus::Gradient)) Glide();
}

void PageLayoutManager::NoteDrag() {
  const float moved = Scrolled() - std::exchange(_dragPlace, Scrolled());
  if (moved == 0) return;
  _dragDirection =
      (moved > 0) == IsHorizontal() ? MoveDirection::DecreasingPosition : MoveDirection::IncreasingPosition;
}

void PageLayoutManager::FollowDrag() {
  NoteDrag();
  if (ItemCount() == 1) return Moving(0, 0);
  const float moved = Scrolled() - PlaceOf(_currentPage);
  const int next = _currentPage + (moved > 0 ? 1 : -1);
  if (moved == 0 || next < 0 || next >= ItemCount()) return;
  const float part = std::abs(moved / (PlaceOf(next) - PlaceOf(_currentPage)));
  Moving(next, part);
  if (part >= 1) _currentPage = next;
}

void PageLayoutManager::Glide() {
  Scroll()->StopMovement();  // it may have begun to spring back from the end of what is laid out
  _currentTime += _transitionSpeed * Engine::GameTime::Delta();
  const float now = Scrolled();
  const float way = std::abs(_target - _begin);
  const float part = way > 0 ? 1 - std::abs(_target - now) / way : 1;
  if (_currentTime < 1 && part < 0.999f) {
    // The share of the remaining way grows with time: at speed 0.5 and frames of 0.1 s it is 5
    // percent, then 10, so 100 left become 95, then 85.5.
    SetScrolled(now + (_target - now) * _currentTime);
    Moving(_moveToPage, part);
    return;
  }
  SetScrolled(_target);
  _moveStatus = MoveStatus::SettleDown;
  _dragDirection = MoveDirection::Default;
  _releaseSpeed = 0;
  _currentPage = _moveToPage;
  // Comes last, so that nothing here overwrites the state of a move which a handler starts.
  SettledDown(_moveToPage);
}

}  // namespace UiKit
