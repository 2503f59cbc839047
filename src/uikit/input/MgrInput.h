#pragma once

#include <vector>

#include "engine/input/BoxArea.h"
#include "engine/input/Input.h"
#include "engine/scene/Node.h"
#include "uikit/input/VoidDelegate.h"

namespace UiKit {

// The touches of one object:
//   MgrInput::Get(button)->onClick = Bind(this, &ShopView::OnBuy);
// Of clicks that come within a tenth of a second only the first counts, whichever objects they meet. A press on a
// gliding list only stops the list.
class MgrInput : public Engine::Component,
                 public Engine::IPointerClick,
                 public Engine::IPointerPress,
                 public Engine::IPointerRelease,
                 public Engine::IPointerEnter,
                 public Engine::IPointerExit,
                 public Engine::IPointerSelect,
                 public Engine::IPointerBeginDrag,
                 public Engine::IPointerEndDrag {
 public:
  static MgrInput* Get(Engine::Node* node) { return node->GetOrAdd<MgrInput>(); }

  VoidDelegate onClick;
  VoidDelegate onDown;
  VoidDelegate onUp;
  VoidDelegate onEnter;
  VoidDelegate onExit;
  VoidDelegate onSelect;
  VoidDelegate onUpdateSelect;
  VoidDelegate onBeginDrag;  // both only when the object itself can be dragged
  VoidDelegate onEndDrag;

  // Draws the object above a dimming cover, and puts it back. onlyShow: it takes no touches there.
  void OverrideUIOrderIndex(bool show, bool onlyShow);

  // Hands the event on to whatever else lies under the pointer:
  //   PassEvent(event, &IPointerClick::OnPointerClick)
  template <class Handler>
  static void PassEvent(const Engine::PointerEvent& event, void (Handler::*method)(const Engine::PointerEvent&)) {
    for (Engine::Node* node : Engine::Input::HitTestAll(event.Screen)) {
      if (event.Hit == node) continue;
      for (Handler* handler : node->GetAll<Handler>()) (handler->*method)(event);
    }
  }

  void OnPointerClick(const Engine::PointerEvent& event) override;
  void OnPointerPress(const Engine::PointerEvent& event) override;
  void OnPointerRelease(const Engine::PointerEvent&) override { Tell(onUp); }
  void OnPointerEnter(const Engine::PointerEvent&) override { Tell(onEnter); }
  void OnPointerExit(const Engine::PointerEvent&) override { Tell(onExit); }
  void OnSelect(const Engine::PointerEvent&) override { Tell(onSelect); }
  void OnUpdateSelected(const Engine::PointerEvent&) override { Tell(onUpdateSelect); }
  void OnPointerBeginDrag(const Engine::PointerEvent&) override { Tell(onBeginDrag); }
  void OnPointerEndDrag(const Engine::PointerEvent&) override { Tell(onEndDrag); }

 private:
  void Tell(VoidDelegate& who);
  void RevertUIOrderIndex();

  static inline int64_t _lastClickableTimestamp = 0;  // of the last click that counted, on any object

  bool _hasStoppedList = false;  // with the press that is going on
  bool _isLifted = false;
  bool _isGroupOwn = false;  // it had a sorting group before it was lifted
  int _sortingIndex = 0;     // the order of that
  std::vector<Engine::Ref<Engine::BoxArea>> _mutedAreas;
};

}  // namespace UiKit
