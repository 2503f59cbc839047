#include "uikit/list/ScrollRectFaster.h"

#include <algorithm>
#include <cmath>

#include "engine/base/GameTime.h"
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
  if (contentHigh - contentLow <= viewHigh - viewLow) return keepsHigh ? -high : -low;
  return low < 0 ? -low : high > 0 ? -high : 0;
}

}  // namespace

const Engine::EnumNames<MovementType>& NamesOf(MovementType) {
  static const Engine::EnumNames<MovementType> names{{"Unrestricted", MovementType::Unrestricted},
                                                     {"Elastic", MovementType::Elastic},
                                                     {"Clamped", MovementType::Clamped}};
  return names;
}

void ScrollRectFaster::OnCreated() {
  const auto find = [&](auto& box, const char* path) {
    const auto* node = box ? nullptr : Owner()->Find(path);
    if (node) box = node->template Get<Engine::CanvasBox>();
  };
  find(Viewport, "Viewport");
  find(Content, "Viewport/Content");
}

Rect ScrollRectFaster::ContentRect() const {
  Rect rect = Content->LocalRect();
  const Vec2 position = Content->Owner()->LocalPosition();
  rect.X += position.X;
  rect.Y += position.Y;
  return rect;
}

Vec2 ScrollRectFaster::Beyond(Vec2 move) const {
  if (Movement == MovementType::Unrestricted) return {};
  const Rect content = ContentRect();
  const Rect view = Viewport->LocalRect();
  return {Horizontal ? Gap(content.X + move.X, content.Right() + move.X, view.X, view.Right(), false) : 0,
          Vertical ? Gap(content.Y + move.Y, content.Top() + move.Y, view.Y, view.Top(), true) : 0};
}

Vec2 ScrollRectFaster::velocity_ralive() const {
  const Vec2 size = Content ? Content->Size() : Vec2{};
  const float larger = std::max(size.X, size.Y);
  return larger > 0 ? _velocity / larger : Vec2{};
}

Vec2 ScrollRectFaster::NormalizedPosition() const {
  const Rect content = ContentRect();
  const Rect view = Viewport->LocalRect();
  const auto part = [](float hidden, float way) { return way > 0 ? hidden / way : hidden > 0 ? 1.0f : 0.0f; };
  return {part(view.X - content.X, content.Width - view.Width), part(view.Y - content.Y, content.Height - view.Height)};
}

void ScrollRectFaster::OnPointerBeginDrag(const Engine::PointerEvent& event) {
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
  Vec2 position{Horizontal ? _contentBegin.X + moved.X : now.X, Vertical ? _contentBegin.Y + moved.Y : now.Y};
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
  if (std::abs(_velocity.Y) > SlowestFling) {
    _velocity *= scroll_velocity_multi;
  } else {
    _velocity.Y = 0;
  }
}

void ScrollRectFaster::OnLateUpdate() {
  const float seconds = Engine::GameTime::RealDelta();
  if (!Content || !Viewport || seconds <= 0) return;
  Engine::Node* content = Content->Owner();
  if (_pointer) {
    const Vec2 speed = (content->LocalPosition() - _lastPosition) / seconds;
    if (HasInertia) _velocity = Vec2::Lerp(_velocity, speed, std::min(seconds * 10, 1.0f));
  } else if (const Vec2 beyond = Beyond({}); beyond != Vec2{} || _velocity != Vec2{}) {
    if (!HasInertia) _velocity = {};
    const ScrollMotion motion{Elasticity, DecelerationRate, SlowestGlide};
    const bool isElastic = Movement == MovementType::Elastic;
    Vec2 position = content->LocalPosition();
    motion.Move(position.X, _velocity.X, isElastic ? beyond.X : 0, seconds);
    motion.Move(position.Y, _velocity.Y, isElastic ? beyond.Y : 0, seconds);
    if (Movement == MovementType::Clamped) position -= Beyond(position - content->LocalPosition());
    content->SetLocalPosition(position);
  }

  _lastPosition = content->LocalPosition();
  const Rect rect = ContentRect();
  const Rect view = Viewport->LocalRect();
  if (rect == _lastContent && view == _lastView) return;
  _lastContent = rect;
  _lastView = view;
  ValueChanged.CallGuarded("scrolling", NormalizedPosition());
}

void ScrollRectFaster::OnDisabled() {
  _pointer.reset();
  _velocity = {};
}

void ScrollRectFaster::Describe(Engine::TypeBuilder<ScrollRectFaster>& type) {
  using T = ScrollRectFaster;
  type.Members<&T::Viewport, &T::Content, &T::Horizontal, &T::Vertical, &T::Movement, &T::Elasticity, &T::HasInertia,
               &T::DecelerationRate, &T::scroll_velocity_multi, &T::scrollFactor>();
}

}  // namespace UiKit
