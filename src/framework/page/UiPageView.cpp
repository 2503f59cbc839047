/*
 * Shows pages side by side in a scroll view and turns them in a ring, by drags or after a wait.
 * UpdateCells, which needs Init before it, adds a copy of the last page in front and of the first
 * one behind, and ArriveAt jumps from a copy to the real page. Indices in here count the copies,
 * so real pages start at 1, while the indicators and OnPageChanged count from 0. Turns go through
 * SetPageIndex; a drag or a new width first calls HoldStill, which ends the countdown and the
 * running movement.
 */
#include "framework/page/UiPageView.h"

#include <cmath>

#include "engine/asset/Catalogue.h"
#include "engine/base/GameTime.h"
#include "engine/base/Invariant.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Node.h"
#include "foundation/timer/GrandTickTimer.h"
#include "framework/page/UiPageViewUtil.h"

namespace Framework {

using Engine::Node;
using Engine::Vec2;
using Foundation::GrandTickTimer;
using Foundation::TimerCallbackType;

namespace {
std::string ToText(Vec2 point) {
  return "(" + Engine::Invariant::ToFixed(point.X, 2) + ", " + Engine::Invariant::ToFixed(point.Y, 2) + ")";
}
}  // namespace

UiPageView* UiPageView::LoadUiPageView(Node* parent) {
  Node* made = Engine::Catalogue::Create(TemplatePath, parent);
  return made ? made->Get<UiPageView>() : nullptr;
}

void UiPageView::Init(float height, float interval, float widthOffset) {
  MoveInterval = interval;
  _pageSize.Y = height;
  _displayWindow = Owner()->Get<Engine::SpriteView>();
  SetWidthOffset(widthOffset);
  // The view's own gliding and springing back would work against the page movements.
  ScrollView->EnableInertia = false;
  ScrollView->AddDragDelegate(this);
}

void UiPageView::SetWidthOffset(float widthOffset) {
  _pageSize.X = PageStandardWidth + widthOffset;
  if (_displayWindow) _displayWindow->SetSize(_pageSize);
  if (_pageViewCells.empty()) return;
  // A running movement still aims at a place for the old width.
  HoldStill();
  PlacePages();
  SetPageIndex(_curPageIndex, false);
  StartAutoMoveCountDown();
}

void UiPageView::Clean() {
  // The list is emptied before the cells are released, so code that runs in their Release finds no
  // pages.
  const auto cells = std::exchange(_pageViewCells, {});
  for (const auto& cell : cells) {
    if (cell) cell->Release();
  }
  _pageInScrollContentPosList.clear();
  // With -1 the next arrival counts as a change, and OnPageChanged is called even for the same
  // page.
  _curPageIndex = -1;
  if (IndicatorGroup) IndicatorGroup->Clean();
  HoldStill();
}

void UiPageView::UpdateCells(const Metas& originViewMetas, bool needHideExtraItem) {
  Clean();
  _originMetasCount = static_cast<int>(originViewMetas.size());
  ScrollView->EnableScroll = _originMetasCount > 1;
  if (originViewMetas.empty()) return;
  // Pages A B C become C A B C A, with the copies at 0 and 4. A single page becomes three, but
  // then scrolling and the countdown are off.
  Metas extended{originViewMetas.back()};
  extended.insert(extended.end(), originViewMetas.begin(), originViewMetas.end());
  extended.push_back(originViewMetas.front());
  const int count = static_cast<int>(extended.size());
  _extendLeftIndex = 0;
  _extendRightIndex = count - 1;
  if (IndicatorGroup) IndicatorGroup->UpdateUi(_originMetasCount);
  for (const auto& meta : extended) AddPage(meta);
  PlacePages();
  for (int i = 0; i < count; ++i) {
    const Vec2 place = _pageInScrollContentPosList[static_cast<size_t>(i)];
    UiPageViewUtil::Log("CalculatePagePos page" + std::to_string(i) + " pos: " + ToText(place));
  }
  SetPageIndex(1, false);
  StartAutoMoveCountDown();
  GrandTickTimer::Instance().AddCallback(TimerCallbackType::UI, Engine::Bind(this, &UiPageView::TimerTick));
  if (needHideExtraItem) SetExtraPagesActive(false);
}

void UiPageView::AddPage(const UiPageViewMeta::Ptr& meta) {
  Node* page = Engine::Catalogue::Create(meta->TemplatePath, ScrollView->GetContentTransform());
  auto* cell = page ? page->Get<UiPageViewCell>() : nullptr;
  // A page that could not be made keeps an empty entry, so that indices still match the places.
  _pageViewCells.emplace_back(cell);
  if (cell) cell->UpdateUi(meta);
}

void UiPageView::PlacePages() {
  const auto count = static_cast<float>(_pageViewCells.size());
  // This puts the content at its end, so callers must set the page index afterwards.
  ScrollView->SetContentSize({_pageSize.X * count, _pageSize.Y});
  _pageInScrollContentPosList.clear();
  for (const auto& cell : _pageViewCells) {
    const size_t index = _pageInScrollContentPosList.size();
    // Five pages of width 10 lie at -20, -10, 0, 10 and 20.
    const Vec2 place{(static_cast<float>(index) - (count / 2 - 0.5f)) * _pageSize.X, 0};
    _pageInScrollContentPosList.push_back(place);
    if (cell) cell->Owner()->SetLocalPosition(place);
  }
}

void UiPageView::SetExtraPagesActive(bool isActive) {
  for (const int index : {_extendLeftIndex, _extendRightIndex}) {
    // A negative index becomes huge in the cast and is skipped too.
    if (static_cast<size_t>(index) >= _pageViewCells.size()) continue;
    if (const auto& cell = _pageViewCells[static_cast<size_t>(index)]) cell->Owner()->SetActive(isActive);
  }
}

void UiPageView::DidShow() { SetExtraPagesActive(true); }

void UiPageView::SetPageIndex(int index, bool needAnim, Callback finishCb) {
  const int count = static_cast<int>(_pageInScrollContentPosList.size());
  if (index < 0 || index >= count) {
    // With a wrong index the content stays where it is and finishCb is not called.
    return UiPageViewUtil::LogError("PageView handle index error index: " + std::to_string(index) +
                                    " pageCount: " + std::to_string(count));
  }
  Node& content = *ScrollView->GetContentTransform();
  const Vec2 target = -_pageInScrollContentPosList[static_cast<size_t>(index)];
  if (!needAnim) {
    content.SetLocalPosition(target);
    return ArriveAt(index, finishCb);
  }
  // After a drag over 4 of a width of 10 the rest takes 60 percent of the time.
  const float seconds = MoveAnimTime * (1 - _dragDelta / _pageSize.X);
  Engine::Tween::Move(content, target, std::max(seconds, 0.0f))
      .Ease(Engine::Ease::OutCubic)
      .OnComplete(Engine::Bind(this, [this, index, finishCb = std::move(finishCb)] { ArriveAt(index, finishCb); }));
}

void UiPageView::ArriveAt(int index, const Callback& finishCb) {
  // A copy looks like the page that it jumps to. With five entries 0 goes to 3 and 4 goes to 1,
  // both real pages, so one jump is enough.
  if (index == _extendLeftIndex) return SetPageIndex(_extendRightIndex - 1, false, finishCb);
  if (index == _extendRightIndex) return SetPageIndex(_extendLeftIndex + 1, false, finishCb);
  if (IndicatorGroup) IndicatorGroup->UpdateSelectedIndicator(index - 1);
  if (std::exchange(_curPageIndex, index) != index && OnPageChanged) OnPageChanged(index - 1);
  if (finishCb) finishCb();
}

Vec2 UiPageView::DisplayWindowPosition() const {
  // These are the content's coordinates, in which the places of the pages are given too.
  return ScrollView->GetContentTransform()->ToLocal(Owner()->WorldPosition());
}

void UiPageView::OnScrollViewBeginDrag(Vec2 /*position*/) {
  _isDragging = true;
  HoldStill();
  _displayWindowPosBegin = DisplayWindowPosition();
}

void UiPageView::OnScrollViewEndDrag(Vec2 /*position*/) {
  // This is cleared first, or StartAutoMoveCountDown would refuse in the callback.
  _isDragging = false;
  if (_pageInScrollContentPosList.empty()) return;
  CheckToMovePage(Engine::Bind(this, [this] {
    _displayWindowPosBegin = {};
    _dragDelta = 0;
    StartAutoMoveCountDown();
  }));
}

void UiPageView::CheckToMovePage(Callback finishCb) {
  const Vec2 window = DisplayWindowPosition();
  UiPageViewUtil::Log("OnScrollViewEndDrag displayWindow pos: " + ToText(window) +
                      " beginPos: " + ToText(_displayWindowPosBegin));
  const float moved = window.X - _displayWindowPosBegin.X;
  _dragDelta = std::abs(moved);
  constexpr float Push = 0.3f;  // a short flick turns the page as well
  float aim = window.X;
  // At a width of 10, a drag of 2.5 from the page at 0 aims at 5.5 and turns to the page at 10; a
  // drag of 1 aims at 4 and goes back.
  if (_dragDelta < _pageSize.X / 2) aim += (moved < 0 ? -Push : Push) * _pageSize.X;
  int nearest = 0;
  for (size_t i = 1; i < _pageInScrollContentPosList.size(); ++i) {
    const float best = std::abs(_pageInScrollContentPosList[static_cast<size_t>(nearest)].X - aim);
    if (std::abs(_pageInScrollContentPosList[i].X - aim) < best) nearest = static_cast<int>(i);
  }
  SetPageIndex(nearest, true, std::move(finishCb));
}

void UiPageView::StartAutoMoveCountDown() {
  // A countdown that already runs keeps its end; to begin anew it must be stopped first.
  if (_isDragging || _isAutoMoving || _originMetasCount < 2) return;
  _isAutoMoving = true;
  _turnsAt = Engine::GameTime::Now() + MoveInterval;
}

void UiPageView::StopAutoMoveCountDown() { _isAutoMoving = false; }

void UiPageView::HoldStill() {
  StopAutoMoveCountDown();
  if (ScrollView && ScrollView->GetContentTransform()) Engine::Tween::KillAll(*ScrollView->GetContentTransform());
}

void UiPageView::TimerTick() {
  // While the view is inactive the deadline stays, so an overdue page turns on the first tick
  // after its return.
  if (!_isAutoMoving || Engine::GameTime::Now() < _turnsAt || !Owner()->ActiveInTree()) return;
  // From the last real page this goes on to the copy of the first.
  SetPageIndex(_curPageIndex + 1, true, Engine::Bind(this, [this] {
                 // A countdown that was stopped during the movement stays stopped. The flag is
                 // cleared first because the start refuses while it is set.
                 if (std::exchange(_isAutoMoving, false)) StartAutoMoveCountDown();
               }));
}

// The scroll view keeps this listener, so UpdateCells can fill the view again without another
// Init.
void UiPageView::Release() {
  Clean();
  GrandTickTimer::Instance().RemoveCallback(TimerCallbackType::UI, Engine::Bind(this, &UiPageView::TimerTick));
}

void UiPageView::OnDestroyed() {
  GrandTickTimer::Instance().RemoveCallback(TimerCallbackType::UI, Engine::Bind(this, &UiPageView::TimerTick));
  if (ScrollView) ScrollView->RemoveDragDelegate(this);
}

void UiPageView::Describe(Engine::TypeBuilder<UiPageView>& type) {
  using T = UiPageView;
  type.Members<&T::ScrollView, &T::IndicatorGroup, &T::MoveInterval, &T::MoveAnimTime>();
}

}  // namespace Framework
