#pragma once

#include <optional>

#include "engine/base/Event.h"
#include "engine/draw/CanvasBox.h"
#include "engine/input/Pointer.h"
#include "framework/list/ScrollBar.h"

namespace UiKit {

enum class MovementType { Unrestricted = 0, Elastic = 1, Clamped = 2 };
const Engine::EnumNames<MovementType>& NamesOf(MovementType);

// AutoHide: only while there is something to scroll. The last one gives the viewport the room of a hidden bar as well.
enum class ScrollbarVisibility { Permanent = 0, AutoHide = 1, AutoHideAndExpandViewport = 2 };
const Engine::EnumNames<ScrollbarVisibility>& NamesOf(ScrollbarVisibility);

// Moves a content box behind a viewport by dragging; a quick release makes it glide on. Lengths are units of the
// canvas.
class ScrollRectFaster : public Engine::Component,
                         public Engine::IPointerPress,
                         public Engine::IPointerBeginDrag,
                         public Engine::IPointerDrag,
                         public Engine::IPointerEndDrag,
                         public Engine::IPointerScroll {
 public:
  static constexpr float SlowestFling = 266;  // a slower release does not glide on upwards or downwards

  // Without them: the boxes "Viewport" and "Viewport/Content" below the node.
  Engine::Ref<Engine::CanvasBox> Viewport;
  Engine::Ref<Engine::CanvasBox> Content;
  bool Horizontal = true;
  bool Vertical = true;
  MovementType Movement = MovementType::Elastic;  // past the content's ends
  float Elasticity = 0.1f;                        // seconds of the way back
  bool HasInertia = true;
  float DecelerationRate = 0.135f;  // of the speed that is left after a second
  float scroll_velocity_multi = 2;  // of the finger's speed at the release
  float scrollFactor = 1;           // of the finger's way
  float ScrollSensitivity = 1;      // of the wheel's way; 0: it does not take the wheel

  // Below and at the right, where there are any.
  Engine::Ref<Framework::ScrollBar> HorizontalScrollbar;
  Engine::Ref<Framework::ScrollBar> VerticalScrollbar;
  ScrollbarVisibility HorizontalScrollbarVisibility = ScrollbarVisibility::Permanent;
  ScrollbarVisibility VerticalScrollbarVisibility = ScrollbarVisibility::Permanent;
  float HorizontalScrollbarSpacing = 0;  // between the bar and a viewport that makes room for it
  float VerticalScrollbarSpacing = 0;

  // Of a content that grows to the right and downwards while it is scrolled: how large it will be. Zero: as it is.
  Engine::Vec2 WholeSize;

  Engine::Event<Engine::Vec2> ValueChanged;  // to where it is scrolled, in parts of the way: 0 is left and bottom

  Engine::Vec2 Velocity() const { return _velocity; }  // a second
  void SetVelocity(Engine::Vec2 velocity) { _velocity = velocity; }
  Engine::Vec2 velocity_ralive() const;  // in larger sides of the content
  void StopMovement() { _velocity = {}; }
  bool HasBars() const { return HorizontalScrollbar || VerticalScrollbar; }
  Engine::Vec2 NormalizedPosition() const;
  void SetNormalizedPosition(Engine::Vec2 position);

  void OnCreated() override;
  void OnLateUpdate() override;
  void OnDisabled() override;
  void OnPointerPress(const Engine::PointerEvent&) override { StopMovement(); }
  void OnPointerBeginDrag(const Engine::PointerEvent& event) override;
  void OnPointerDrag(const Engine::PointerEvent& event) override;
  void OnPointerEndDrag(const Engine::PointerEvent& event) override;
  bool OnPointerScroll(const Engine::PointerEvent& event) override;
  static void Describe(Engine::TypeBuilder<ScrollRectFaster>& type);

 private:
  Engine::Rect ContentRect() const;              // in the viewport
  Engine::Rect WholeRect() const;                // that of all that there is to scroll
  Engine::Vec2 Beyond(Engine::Vec2 move) const;  // how far that move would take it past its ends
  void JumpTo(Engine::Vec2 position);            // or as near as its ends allow
  void ShowBars();

  std::optional<int> _pointer;  // that drags it
  Engine::Vec2 _dragBegin;      // in the viewport
  Engine::Vec2 _contentBegin;
  Engine::Vec2 _velocity;
  Engine::Vec2 _lastPosition;
  Engine::Rect _lastContent;
  Engine::Rect _lastView;
  Engine::Vec2 _roomOfBars;  // that the viewport has made
};

}  // namespace UiKit
