#pragma once

#include "engine/base/Tracked.h"
#include "engine/base/Vec2.h"

namespace Engine {

class Node;

struct PointerEvent {
  int Id = 0;        // 0: the mouse or the first finger
  Vec2 Screen;       // now, in pixels from the left bottom corner
  Vec2 World;        // now
  Vec2 PressScreen;  // where the finger went down
  Vec2 PressWorld;
  Vec2 Delta;     // pixels since the last event of this pointer
  Ref<Node> Hit;  // the topmost object under it, whoever handles the event
};

// What a component implements to take touches. The object under the pointer is asked first, then the nearest one
// above it that handles that kind of event; there, all its components are told.
class IPointerPress {
 public:
  virtual ~IPointerPress() = default;
  virtual void OnPointerPress(const PointerEvent& event) = 0;
};
class IPointerRelease {
 public:
  virtual ~IPointerRelease() = default;
  virtual void OnPointerRelease(const PointerEvent& event) = 0;
};
// Pressed and released on the same object. When another object is dragged meanwhile, the pressed one gets its release
// and no click.
class IPointerClick {
 public:
  virtual ~IPointerClick() = default;
  virtual void OnPointerClick(const PointerEvent& event) = 0;
};
class IPointerEnter {
 public:
  virtual ~IPointerEnter() = default;
  virtual void OnPointerEnter(const PointerEvent& event) = 0;
};
class IPointerExit {
 public:
  virtual ~IPointerExit() = default;
  virtual void OnPointerExit(const PointerEvent& event) = 0;
};
// The object that was pressed last, until another one or none is. It is told again in each frame.
class IPointerSelect {
 public:
  virtual ~IPointerSelect() = default;
  virtual void OnSelect(const PointerEvent& event) = 0;
  virtual void OnUpdateSelected(const PointerEvent& event) = 0;
};
// A drag begins a little way from the press and goes to the nearest object with an IPointerDrag; the other two only
// tell that object more.
class IPointerBeginDrag {
 public:
  virtual ~IPointerBeginDrag() = default;
  virtual void OnPointerBeginDrag(const PointerEvent& event) = 0;
};
class IPointerDrag {
 public:
  virtual ~IPointerDrag() = default;
  virtual void OnPointerDrag(const PointerEvent& event) = 0;
};
class IPointerEndDrag {
 public:
  virtual ~IPointerEndDrag() = default;
  virtual void OnPointerEndDrag(const PointerEvent& event) = 0;
};
// The mouse wheel turns above the object. Its Delta is how far a finger would have gone. Who cannot move that way
// answers false, and the next one above is asked.
class IPointerScroll {
 public:
  virtual ~IPointerScroll() = default;
  virtual bool OnPointerScroll(const PointerEvent& event) = 0;
};

}  // namespace Engine
