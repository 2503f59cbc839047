/*
 * Moves a content node around zero, by at most half of what its size exceeds the window by on
 * either side. SetScrollEdge sets these limits, and drags, wheel turns, the bar and
 * SetContentOffset measure against them through CalculateOffset. OnUpdate turns a drag's movement
 * into a speed and afterwards lets the content glide or spring back. The wanted vertical offset is
 * kept apart from the real one, so that a change of height can restore it. IsDrag is shared by all
 * views, while _isDragging belongs to one.
 */
#include "framework/list/UiScrollView.h"

#include <algorithm>
#include <cmath>

#include "engine/base/GameTime.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"
#include "framework/list/ScrollMotion.h"

namespace Framework {

using Engine::Vec2;

namespace {

constexpr float Rest = 1e-10f;  // squares of lengths below it count as none

float SquareOf(Vec2 v) { return v.X * v.X + v.Y * v.Y; }

constexpr ScrollMotion Motion{UiScrollView::Elasticity, UiScrollView::DecelerationRate, 0.01f};

float Rubber(float stretch, float view) {
  return ScrollMotion::RubberDelta(stretch, view, UiScrollView::RubberStretchingParam);
}

float Beyond(float position, float edge) {
  return position > edge ? position - edge : position < -edge ? position + edge : 0;
}

}  // namespace

void UiScrollView::OnCreated() {
  // The height is taken before FitHeight changes it, as every fit is computed from this one.
  _designHeight = GetViewSize().Y;
  FitHeight();
  if (ContentTransform) _contentRenderer = ContentTransform->Get<Engine::SpriteView>();
  if (!Bar) return;
  // The reverse of the place in ShowBar: 1 gives minus the edge, which shows the top, and 0 gives
  // plus the edge.
  Bar->Moved = Bind(this, [this](float place) { ScrollTo({GetContentOffset().X, _scrollEdge.Y * (1 - 2 * place)}); });
}

void UiScrollView::ShowBar() {
  const float hidden = 2 * _scrollEdge.Y;
  Bar->Owner()->SetActive(hidden > 0);
  if (hidden <= 0) return;
  const float view = GetViewSize().Y;
  Bar->SetLength(view);
  // With an edge of 5 and a view of 10, an offset of -5 gives place 1 and a visible part of 10 /
  // 20.
  Bar->Show((_scrollEdge.Y - GetContentOffset().Y) / hidden, view / (view + hidden));
}

void UiScrollView::FitHeight() {
  if (DontAutoLayout) return;
  const Vec2 fitted{GetViewSize().X, LayoutControl::GetLayoutY(_designHeight)};
  // The scale starts from the design height and not from the last fit, so repeated calls do not
  // add up: 8 fitted to 10 gives 1.25.
  if (ScrollsMask && _designHeight > 0) ScrollsMask->Owner()->SetLocalScale({1, fitted.Y / _designHeight});
  if (ScrollRenderer) ScrollRenderer->SetSize(fitted);
  if (ScrollBoxCollider2D) ScrollBoxCollider2D->SetSize(fitted);
}

void UiScrollView::SetViewSize(Vec2 size) {
  if (ScrollRenderer) ScrollRenderer->SetSize(size);
  if (ScrollBoxCollider2D) ScrollBoxCollider2D->SetSize(size);
  if (ScrollsMask && ScrollsMask->SpriteMask) ScrollsMask->SpriteMask->SetSize(size);
}

Vec2 UiScrollView::GetViewSize() const { return ScrollRenderer ? ScrollRenderer->Size() : Vec2{}; }
Vec2 UiScrollView::GetContentSize() const { return _contentRenderer ? _contentRenderer->Size() : GetViewSize(); }
Vec2 UiScrollView::GetContentOffset() const { return ContentTransform ? ContentTransform->LocalPosition() : Vec2{}; }

void UiScrollView::SetScrollEdge(Vec2 size) {
  const Vec2 view = GetViewSize();
  _contentHeight = size.Y;
  // Content 30 high in a window of 10 may move from -10 to 10; content smaller than the window
  // gets 0 and stays centred.
  _scrollEdge = {Horizontal ? std::max((size.X - view.X) / 2, 0.0f) : 0,
                 Vertical ? std::max((size.Y - view.Y) / 2, 0.0f) : 0};
  if (_contentRenderer) _contentRenderer->SetSize(view);
}

void UiScrollView::SetContentSize(Vec2 size) {
  SetScrollEdge(size);
  _wantedOffset = -size.Y / 2;  // past the upper end in every window
  if (ContentTransform) ContentTransform->SetLocalPosition({_scrollEdge.X, -_scrollEdge.Y});
}

// What the player has scrolled to is wanted from now on, and an end in windows of every height.
void UiScrollView::NoticeScrolling() {
  constexpr float Near = 0.01f;
  const float offset = GetContentOffset().Y;
  // The content still stands where the wanted offset was stopped, so that one is kept even if it
  // lies past an end.
  if (std::abs(offset - std::clamp(_wantedOffset, -_scrollEdge.Y, _scrollEdge.Y)) < Near) return;
  const bool isAtEnd = std::abs(offset) > _scrollEdge.Y - Near;
  _wantedOffset = isAtEnd ? std::copysign(_contentHeight / 2, offset) : offset;
}

void UiScrollView::FitContentHeight(float height) {
  // This compares with the old limits, so it must come before SetScrollEdge. During a glide the
  // content is still on its way, and the wanted offset already holds the goal.
  if (!_glide.IsPlaying()) NoticeScrolling();
  _glide.Kill();                                   // it arrives at once
  // From height 20 to 24 an offset of -5 becomes -7, and the content's top stays 5 above the
  // window's middle.
  _wantedOffset += (_contentHeight - height) / 2;  // as far below the upper edge as before
  SetScrollEdge({0, height});
  SetContentOffset({0, _wantedOffset}, false);
  // Otherwise the jump would count as drag speed in the next OnUpdate.
  _lastPosition = GetContentOffset();
  _dragBeginPointerPosition.reset();
}

Vec2 UiScrollView::CalculateOffset(Vec2 position) const {
  return {Horizontal ? Beyond(position.X, _scrollEdge.X) : 0, Vertical ? Beyond(position.Y, _scrollEdge.Y) : 0};
}

void UiScrollView::SetContentOffset(Vec2 offset, bool animated, float aniTime, Engine::Easing ease) {
  if (!ContentTransform) return;
  _wantedOffset = offset.Y;
  const Vec2 target = offset - CalculateOffset(offset);
  if (animated) {
    _glide = Engine::Tween::Move(*ContentTransform, target, aniTime).Ease(std::move(ease));
  } else {
    ContentTransform->SetLocalPosition(target);
  }
}

void UiScrollView::AddDragDelegate(IScrollViewDrag* listener) {
  const auto isSame = [&](const Listener& other) { return other.Told == listener; };
  if (std::any_of(_dragDelegates.begin(), _dragDelegates.end(), isSame)) return;
  // A listener that is not Tracked has no life flag and must be removed before it is destroyed.
  const auto* tracked = dynamic_cast<Engine::Tracked*>(listener);
  _dragDelegates.push_back({listener, tracked ? tracked->Life() : nullptr});
}

void UiScrollView::RemoveDragDelegate(IScrollViewDrag* listener) {
  std::erase_if(_dragDelegates, [&](const Listener& other) { return other.Told == listener; });
}

template <class Call>
void UiScrollView::Tell(Call call) {
  std::erase_if(_dragDelegates, [](const Listener& listener) { return listener.Life && !*listener.Life; });
  // The calls run over a copy, since a listener may add or remove others meanwhile. The life is
  // checked again because an earlier call may have ended it.
  const std::vector<Listener> listeners = _dragDelegates;
  for (const Listener& listener : listeners) {
    if (!listener.Life || *listener.Life) call(*listener.Told);
  }
}

bool UiScrollView::MayDrag(const Engine::PointerEvent& event) const {
  return EnableScroll && ContentTransform && (!ScrollsMask || ScrollsMask->IsInMask(event));
}

void UiScrollView::TakeHold(const Engine::PointerEvent& event) {
  _dragBeginPointerPosition = event.Screen;
  _dragBeginContentPosition = GetContentOffset();
}

void UiScrollView::OnPointerBeginDrag(const Engine::PointerEvent& event) {
  if (!MayDrag(event)) return;
  TakeHold(event);
  _isDragging = IsDrag = true;
  Tell([&](IScrollViewDrag& listener) { listener.OnScrollViewBeginDrag(event.Screen); });
}

void UiScrollView::OnPointerDrag(const Engine::PointerEvent& event) {
  if (!_isDragging || !MayDrag(event)) return;
  if (!_dragBeginPointerPosition) TakeHold(event);  // the window has changed under the finger
  const float pixelsPerUnit = Engine::Screen::Instance().PixelsPerUnit();
  // Pixels become the node's own units: 200 pixels at 100 per unit under a scale of 2 are 1.
  const Vec2 moved = (event.Screen - *_dragBeginPointerPosition) / pixelsPerUnit / Owner()->WorldScale();
  const Vec2 wanted = _dragBeginContentPosition + moved;
  const Vec2 beyond = CalculateOffset(wanted);
  const Vec2 view = GetViewSize();
  // At 2 past the end in a view of 10 the rubber takes back about 1.6, so the content stands 0.4
  // past it.
  ContentTransform->SetLocalPosition(
      {Horizontal ? wanted.X - Rubber(beyond.X, view.X) : 0, Vertical ? wanted.Y - Rubber(beyond.Y, view.Y) : 0});
  Tell([&](IScrollViewDrag& listener) { listener.OnScrollViewDragging(event.Screen); });
}

bool UiScrollView::OnPointerScroll(const Engine::PointerEvent& event) {
  const bool isAcross = std::abs(event.Delta.X) > std::abs(event.Delta.Y);
  if (!(isAcross ? Horizontal : Vertical) || !MayDrag(event)) return false;
  OnPointerBeginDrag(event);  // a page view turns its pages by drags alone
  const Vec2 way = event.Delta / Engine::Screen::Instance().PixelsPerUnit() / Owner()->WorldScale();
  ScrollTo(GetContentOffset() + Vec2{Horizontal ? way.X : 0, Vertical ? way.Y : 0});
  EndDrag(event.Screen);
  return true;
}

// Stops hard at the ends and leaves no speed to glide on. Listeners get a zero position, and when
// the bar calls this, no begin or end comes with it.
void UiScrollView::ScrollTo(Vec2 offset) {
  ContentTransform->SetLocalPosition(offset - CalculateOffset(offset));
  _velocity = {};
  Tell([](IScrollViewDrag& listener) { listener.OnScrollViewDragging({}); });
}

void UiScrollView::EndDrag(Vec2 position) {
  // A view that did not begin the drag must not clear the shared IsDrag.
  if (!_isDragging) return;
  _isDragging = IsDrag = false;
  Tell([&](IScrollViewDrag& listener) { listener.OnScrollViewEndDrag(position); });
}

void UiScrollView::OnUpdate() {
  if (Bar) ShowBar();
  const float dt = Engine::GameTime::Delta();
  // Without inertia nothing springs back either; a page view relies on this and moves the content
  // itself.
  if (!EnableInertia || !ContentTransform) return;
  Vec2 position = GetContentOffset();
  const Vec2 beyond = CalculateOffset(position);
  if (!IsDrag && (SquareOf(beyond) >= Rest || SquareOf(_velocity) >= Rest)) {
    Motion.Move(position.X, _velocity.X, beyond.X, dt);
    Motion.Move(position.Y, _velocity.Y, beyond.Y, dt);
    if (SquareOf(_velocity) >= Rest) ContentTransform->SetLocalPosition(position);
  }
  position = GetContentOffset();
  if (IsDrag && dt > 0) {
    // The speed follows the finger smoothly: at 60 frames a second two thirds of the difference
    // are taken, at 40 or fewer all of it.
    _velocity += ((position - _lastPosition) / dt - _velocity) * std::clamp(dt * 40, 0.0f, 1.0f);
  }
  _lastPosition = position;  // a drag while the game stands still leaves no speed
}

void UiScrollView::Describe(Engine::TypeBuilder<UiScrollView>& type) {
  using T = UiScrollView;
  type.Members<&T::ScrollRenderer, &T::ScrollBoxCollider2D, &T::ScrollsMask, &T::ContentTransform, &T::Horizontal,
               &T::Vertical, &T::DontAutoLayout, &T::Bar, &T::EnableInertia, &T::EnableScroll>();
}

}  // namespace Framework
