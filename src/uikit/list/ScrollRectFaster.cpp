/*
 * Moves the content's node inside the viewport by finger, wheel, scrollbar or its own speed. While
 * a pointer drags, its events set the position and OnLateUpdate measures the speed; after the
 * release OnLateUpdate lets the content glide and brings it back from beyond its ends. Wheel and
 * scrollbars go through JumpTo instead, which moves at once. ValueChanged tells listeners such as
 * a recycled list about the new place, and these may make the content grow in answer.
 */
#include "uikit/list/ScrollRectFaster.h"

#include <algorithm>
#include <cmath>

#include "engine/base/GameTime.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"
#include "framework/list/ScrollMotion.h"

namespace UiKit {

using Engine::Rect;
using Engine::Vec2;
using Framework::ScrollMotion;

namespace {

constexpr float RubberSoftness = 0.55f;
constexpr float SlowestGlide = 1;

// How far the content's span has left the view open at one of its ends. begin: the end that a short content keeps to.
float Gap(float contentLow, float contentHigh, float viewLow, float viewHigh, bool keepsHigh) {
  const float low = viewLow - contentLow;     // below 0: open at the low end
  const float high = viewHigh - contentHigh;  // above 0: open at the high end
  // The result is what has to be subtracted from the content's position. For a view from 0 to 100,
  // content from 10 to 310 gives 10 and content from -230 to 70 gives -30. A short one from 20 to
  // 60 that keeps the high end gives -40, which takes it to 60 to 100.
  if (contentHigh - contentLow <= viewHigh - viewLow) return keepsHigh ? -high : -low;
  return low < 0 ? -low : high > 0 ? -high : 0;
}

}  // namespace

const Engine::EnumNames<MovementType>& NamesOf(MovementType) {
  // Built at the first call and kept, so the returned reference stays valid. The unnamed argument
  // only picks the overload by its type.
  static const Engine::EnumNames<MovementType> names{{"Unrestricted", MovementType::Unrestricted},
                                                     {"Elastic", MovementType::Elastic},
                                                     {"Clamped", MovementType::Clamped}};
  return names;
}

const Engine::EnumNames<ScrollbarVisibility>& NamesOf(ScrollbarVisibility) {
  using Visibility = ScrollbarVisibility;
  static const Engine::EnumNames<Visibility> names{
      {"Permanent", Visibility::Permanent},
      {"AutoHide", Visibility::AutoHide},
      {"AutoHideAndExpandViewport", Visibility::AutoHideAndExpandViewport}};
  return names;
}

void ScrollRectFaster::OnCreated() {
  // Fills in only the boxes that are not set. Where a path leads to no node the box stays empty,
  // and the methods for dragging, scrolling and updating then return early.
  const auto find = [&](auto& box, const char* path) {
    const auto* node = box ? nullptr : Owner()->Find(path);
    if (node) box = node->template Get<Engine::CanvasBox>();
  };
  find(Viewport, "Viewport");
  find(Content, "Viewport/Content");
  if (HorizontalScrollbar) {
    // A bar knows one axis only; the other one gets its present value back and so stays where it
    // is.
    HorizontalScrollbar->Moved = Bind(this, [this](float x) { SetNormalizedPosition({x, NormalizedPosition().Y}); });
  }
  if (VerticalScrollbar) {
    VerticalScrollbar->Moved = Bind(this, [this](float y) { SetNormalizedPosition({NormalizedPosition().X, y}); });
  }
}

Rect ScrollRectFaster::ContentRect() const {
  Rect rect = Content->LocalRect();
  // Adding only the content's own position gives viewport coordinates as long as the content lies
  // directly below the viewport.
  const Vec2 position = Content->Owner()->LocalPosition();
  rect.X += position.X;
  rect.Y += position.Y;
  return rect;
}

Rect ScrollRectFaster::WholeRect() const {
  Rect rect = ContentRect();
  const float top = rect.Top();
  rect.Width = std::max(rect.Width, WholeSize.X);
  rect.Height = std::max(rect.Height, WholeSize.Y);
  // The top stays and the growth goes downwards: a content 300 high with its top at 0 and a
  // WholeSize of 1000 reaches down to -1000 instead of -300.
  rect.Y = top - rect.Height;
  return rect;
}

Vec2 ScrollRectFaster::Beyond(Vec2 move) const {
  if (Movement == MovementType::Unrestricted) return {};
  const Rect content = ContentRect();
  const Rect view = Viewport->LocalRect();
  // The ends are those of the content as it is laid out now, not of WholeSize. One that is smaller
  // than the view keeps to the left and the top.
  return {Horizontal ? Gap(content.X + move.X, content.Right() + move.X, view.X, view.Right(), false) : 0,
          Vertical ? Gap(content.Y + move.Y, content.Top() + move.Y, view.Y, view.Top(), true) : 0};
}

Vec2 ScrollRectFaster::velocity_ralive() const {
  const Vec2 size = Content ? Content->Size() : Vec2{};
  const float larger = std::max(size.X, size.Y);
  return larger > 0 ? _velocity / larger : Vec2{};
}

Vec2 ScrollRectFaster::NormalizedPosition() const {
  if (!Content || !Viewport) return {};
  const Rect content = WholeRect();
  const Rect view = Viewport->LocalRect();
  // With a view from -100 to 0 and a content 400 high whose low end is at -250, 150 of 300 are
  // hidden below: 0.5. Where the content fits there is no way to divide by, and the answer is just
  // 0 or 1.
  const auto part = [](float hidden, float way) { return way > 0 ? hidden / way : hidden > 0 ? 1.0f : 0.0f; };
  return {part(view.X - content.X, content.Width - view.Width), part(view.Y - content.Y, content.Height - view.Height)};
}

void ScrollRectFaster::SetNormalizedPosition(Vec2 position) {
  if (!Content || !Viewport) return;
  const Rect content = WholeRect();
  const Rect view = Viewport->LocalRect();
  const Vec2 hidden = content.Size() - view.Size();
  const auto move = [](float from, float to, float way) { return way > 0 ? to - from : 0; };
  // The reverse of NormalizedPosition: 0.5 of 300 hidden units puts the low end at -100 - 150 =
  // -250. An axis with nothing hidden is not moved.
  JumpTo(Content->Owner()->LocalPosition() + Vec2{move(content.X, view.X - position.X * hidden.X, hidden.X),
                                                  move(content.Y, view.Y - position.Y * hidden.Y, hidden.Y)});
}

void ScrollRectFaster::OnPointerBeginDrag(const Engine::PointerEvent& event) {
  // The first finger keeps the content until its release; further ones are ignored.
  if (_pointer || !Content || !Viewport) return;
  _pointer = event.Id;
  StopMovement();  // a card below the finger may have taken its press
  _dragBegin = Viewport->Owner()->ToLocal(event.World);
  _contentBegin = Content->Owner()->LocalPosition();
}

void ScrollRectFaster::OnPointerDrag(const Engine::PointerEvent& event) {
  if (_pointer != event.Id || !Content || !Viewport) return;
  const Vec2 moved = (Viewport->Owner()->ToLocal(event.World) - _dragBegin) * scrollFactor;
  const Vec2 now = Content->Owner()->LocalPosition();
  // Counted from where the drag began, not from the last event, so the rubber's resistance is
  // applied once to the whole way and does not pile up.
  Vec2 position{Horizontal ? _contentBegin.X + moved.X : now.X, Vertical ? _contentBegin.Y + moved.Y : now.Y};
  // Beyond measures from the present place, so it gets the difference. The excess is taken off
  // completely, and only an elastic list gets a softened part of it back.
  const Vec2 beyond = Beyond(position - now);
  position -= beyond;
  if (Movement == MovementType::Elastic) {
    const Vec2 view = Viewport->Size();
    position += Vec2{ScrollMotion::RubberDelta(beyond.X, view.X, RubberSoftness),
                     ScrollMotion::RubberDelta(beyond.Y, view.Y, RubberSoftness)};
  }
  Content->Owner()->SetLocalPosition(position);
}

void ScrollRectFaster::OnPointerEndDrag(const Engine::PointerEvent& event) {
  if (_pointer != event.Id) return;
  _pointer.reset();
  // The vertical speed alone decides. With the default factor 300 becomes 600, while 200 becomes
  // 0; the horizontal speed then stays as it was.
  if (std::abs(_velocity.Y) > SlowestFling) {
    _velocity *= scroll_velocity_multi;
  } else {
    _velocity.Y = 0;
  }
}

bool ScrollRectFaster::OnPointerScroll(const Engine::PointerEvent& event) {
  const bool isAcross = std::abs(event.Delta.X) > std::abs(event.Delta.Y);
  // The larger part of the wheel's way chooses the axis, the vertical one if both are equal. A
  // list that does not scroll along it returns false and stays.
  if (!Content || !Viewport || ScrollSensitivity == 0 || !(isAcross ? Horizontal : Vertical)) return false;
  const float pixelsPerUnit = Engine::Screen::Instance().PixelsPerUnit();
  const Vec2 way = event.Delta / pixelsPerUnit / Viewport->Owner()->WorldScale() * ScrollSensitivity;
  JumpTo(Content->Owner()->LocalPosition() + Vec2{Horizontal ? way.X : 0, Vertical ? way.Y : 0});
  return true;
}

void ScrollRectFaster::JumpTo(Vec2 position) {
  StopMovement();
  Content->Owner()->SetLocalPosition(position);
  // The order matters: listeners first lay out what belongs to the new place, then the ends are
  // measured. Limiting the position before that would stop a long jump at the end of the old
  // content.
  ValueChanged.CallGuarded("scrolling", NormalizedPosition());  // a recycled list grows on the way
  Content->Owner()->SetLocalPosition(Content->Owner()->LocalPosition() - Beyond({}));
}

void ScrollRectFaster::ShowBars() {
  constexpr auto Expanding = ScrollbarVisibility::AutoHideAndExpandViewport;
  const Vec2 room{VerticalScrollbar && VerticalScrollbarVisibility == Expanding
                      ? VerticalScrollbar->Thickness() + VerticalScrollbarSpacing
                      : 0,
                  HorizontalScrollbar && HorizontalScrollbarVisibility == Expanding
                      ? HorizontalScrollbar->Thickness() + HorizontalScrollbarSpacing
                      : 0};
  const Vec2 whole = WholeRect().Size();
  const Vec2 full = Viewport->Size() + _roomOfBars;
  // The room of one bar may make the other one necessary.
  constexpr float Slack = 0.01f;
  bool isTall = Vertical && whole.Y > full.Y + Slack;
  // For a view of 100 by 100, bars that take 10 each and a content of 95 by 120, the vertical bar
  // leaves 90 across, so 95 no longer fits and the horizontal bar is needed too.
  const bool isWide = Horizontal && whole.X > full.X - (isTall ? room.X : 0) + Slack;
  isTall = isTall || (Vertical && isWide && whole.Y > full.Y - room.Y + Slack);

  const Vec2 wanted{isTall ? room.X : 0, isWide ? room.Y : 0};
  // Only the change since the last call is applied, so calling this in each frame does not shrink
  // the viewport further.
  if (const Vec2 more = wanted - std::exchange(_roomOfBars, wanted); more != Vec2{}) {
    Viewport->SetSizeDelta(Viewport->SizeDelta() - more);
    const Vec2 pivot = Viewport->Pivot();
    // A size change spreads around the pivot; this shift keeps the left and top edges in place, so
    // the room opens at the right and below.
    Viewport->SetAnchoredPosition(Viewport->AnchoredPosition() + Vec2{-more.X * pivot.X, more.Y * (1 - pivot.Y)});
  }
  const Vec2 place = NormalizedPosition();
  const Vec2 part = Viewport->Size() / whole;
  const auto show = [](const auto& bar, ScrollbarVisibility visibility, bool isNeeded, float at, float visiblePart) {
    if (!bar) return;
    bar->Owner()->SetActive(isNeeded || visibility == ScrollbarVisibility::Permanent);
    bar->Show(at, visiblePart);
  };
  show(HorizontalScrollbar, HorizontalScrollbarVisibility, isWide, place.X, part.X);
  show(VerticalScrollbar, VerticalScrollbarVisibility, isTall, place.Y, part.Y);
}

void ScrollRectFaster::OnLateUpdate() {
  const float seconds = Engine::GameTime::RealDelta();
  // Also guards the division by seconds below.
  if (!Content || !Viewport || seconds <= 0) return;
  Engine::Node* content = Content->Owner();
  if (_pointer) {
    const Vec2 speed = (content->LocalPosition() - _lastPosition) / seconds;
    // Smoothed, so that one uneven frame does not decide the release: a frame of 0.02 s takes over
    // 20 percent of the new speed, one of 0.1 s or longer all of it.
    if (HasInertia) _velocity = Vec2::Lerp(_velocity, speed, std::min(seconds * 10, 1.0f));
  } else if (const Vec2 beyond = Beyond({}); beyond != Vec2{} || _velocity != Vec2{}) {
    if (!HasInertia) _velocity = {};
    const ScrollMotion motion{Elasticity, DecelerationRate, SlowestGlide};
    const bool isElastic = Movement == MovementType::Elastic;
    Vec2 position = content->LocalPosition();
    motion.Move(position.X, _velocity.X, isElastic ? beyond.X : 0, seconds);
    motion.Move(position.Y, _velocity.Y, isElastic ? beyond.Y : 0, seconds);
    // A clamped list gets no spring from the motion; the excess is cut off before the position is
    // set.
    if (Movement == MovementType::Clamped) position -= Beyond(position - content->LocalPosition());
    content->SetLocalPosition(position);
  }

  // Comes before the rectangles are compared, since it may resize the viewport, and that has to be
  // reported in the same frame.
  if (HasBars()) ShowBars();
  _lastPosition = content->LocalPosition();
  const Rect rect = ContentRect();
  const Rect view = Viewport->LocalRect();
  // Comparing both rectangles reports a grown content or a resized view too, not only scrolling.
  if (rect == _lastContent && view == _lastView) return;
  _lastContent = rect;
  _lastView = view;
  ValueChanged.CallGuarded("scrolling", NormalizedPosition());
}

void ScrollRectFaster::OnDisabled() {
  // With the old pointer kept, OnPointerBeginDrag would refuse the next drag.
  _pointer.reset();
  _velocity = {};
}

void ScrollRectFaster::Describe(Engine::TypeBuilder<ScrollRectFaster>& type) {
  using T = ScrollRectFaster;
  type.Members<&T::Viewport, &T::Content, &T::Horizontal, &T::Vertical, &T::Movement, &T::Elasticity, &T::HasInertia,
               &T::DecelerationRate, &T::scroll_velocity_multi, &T::scrollFactor, &T::ScrollSensitivity,
               &T::HorizontalScrollbar, &T::VerticalScrollbar, &T::HorizontalScrollbarVisibility,
               &T::VerticalScrollbarVisibility, &T::HorizontalScrollbarSpacing, &T::VerticalScrollbarSpacing>();
}

}  // namespace UiKit
