#pragma once

#include <optional>
#include <vector>

#include "engine/draw/SpriteView.h"
#include "engine/input/BoxArea.h"
#include "engine/input/Pointer.h"
#include "engine/motion/Tween.h"
#include "framework/list/ScrollBar.h"
#include "framework/list/UiScrollMask.h"

namespace Framework {

// Follows the drags of a scroll view. Positions are the pointer's, in pixels.
class IScrollViewDrag {
 public:
  virtual ~IScrollViewDrag() = default;
  virtual void OnScrollViewBeginDrag(Engine::Vec2 position) = 0;
  virtual void OnScrollViewEndDrag(Engine::Vec2 position) = 0;
  virtual void OnScrollViewDragging(Engine::Vec2 position) = 0;
};

// Moves a content behind a window by dragging: past its ends it gives way like rubber, after the release it glides on
// and springs back. Lengths are world units.
class UiScrollView : public Engine::Component,
                     public Engine::IPointerBeginDrag,
                     public Engine::IPointerEndDrag,
                     public Engine::IPointerDrag,
                     public Engine::IPointerScroll {
 public:
  static constexpr float Elasticity = 0.1f;         // seconds of the way back
  static constexpr float DecelerationRate = 0.15f;  // of the speed that is left after a second
  static constexpr float RubberStretchingParam = 0.95f;

  // Set in the template.
  Engine::Ref<Engine::SpriteView> ScrollRenderer;  // its drawn size is the window's
  Engine::Ref<Engine::BoxArea> ScrollBoxCollider2D;
  Engine::Ref<UiScrollMask> ScrollsMask;
  Engine::Ref<Engine::Node> ContentTransform;  // carries a sprite of its own; its local position is the offset
  bool Horizontal = true;
  bool Vertical = true;
  bool DontAutoLayout = false;  // otherwise the window's height follows the screen's
  Engine::Ref<ScrollBar> Bar;   // of a vertical list; hidden while all of it is in view

  // Some list is being dragged. Cells ignore a click then, and no list glides.
  static inline bool IsDrag = false;
  bool EnableInertia = true;
  bool EnableScroll = true;

  void SetContentSize(Engine::Vec2 size);  // and puts the left top corner into the window's
  // Of a vertical list, after the window's height has changed: shows the part that was asked for or scrolled to.
  void FitContentHeight(float height);
  Engine::Vec2 GetContentSize() const;  // that of the content's sprite, which is the window's again
  Engine::Vec2 GetViewSize() const;
  void SetViewSize(Engine::Vec2 size);  // of the window; before the content's
  void FitHeight();                     // to the screen's, where the template wants that
  void SetContentOffset(Engine::Vec2 offset, bool animated, float aniTime = 0, Engine::Easing ease = {});
  Engine::Vec2 GetContentOffset() const;
  Engine::Node* GetContentTransform() const { return ContentTransform.Get(); }

  void AddDragDelegate(IScrollViewDrag* listener);
  void RemoveDragDelegate(IScrollViewDrag* listener);

  void OnCreated() override;
  void OnUpdate() override;
  void OnDisabled() override { EndDrag({}); }
  void OnPointerBeginDrag(const Engine::PointerEvent& event) override;
  void OnPointerEndDrag(const Engine::PointerEvent& event) override { EndDrag(event.Screen); }
  void OnPointerDrag(const Engine::PointerEvent& event) override;
  bool OnPointerScroll(const Engine::PointerEvent& event) override;
  static void Describe(Engine::TypeBuilder<UiScrollView>& type);

 private:
  struct Listener {
    IScrollViewDrag* Told;
    std::shared_ptr<bool> Life;  // null when nobody knows of it
  };

  void ShowBar();
  void TakeHold(const Engine::PointerEvent& event);
  void NoticeScrolling();
  void SetScrollEdge(Engine::Vec2 contentSize);
  void ScrollTo(Engine::Vec2 offset);  // at once, as near as the ends allow
  bool MayDrag(const Engine::PointerEvent& event) const;
  void EndDrag(Engine::Vec2 position);
  Engine::Vec2 CalculateOffset(Engine::Vec2 position) const;  // how far it lies beyond the limits
  template <class Call>
  void Tell(Call call);

  std::optional<Engine::Vec2> _dragBeginPointerPosition;
  Engine::Vec2 _dragBeginContentPosition;
  Engine::Vec2 _scrollEdge;  // the content moves between minus and plus this
  float _contentHeight = 0;
  float _wantedOffset = 0;  // upwards, as it was asked for, though an end may have held it up
  float _designHeight = 0;  // of the window
  Engine::Vec2 _lastPosition;
  Engine::Ref<Engine::SpriteView> _contentRenderer;
  std::vector<Listener> _dragDelegates;
  Engine::Tween _glide;  // to an offset that was asked for
  Engine::Vec2 _velocity;
  bool _isDragging = false;  // this view began the drag and ends it
};

}  // namespace Framework
