/*
 * Forwards pointer clicks on its component to a single callback; a further call of Init replaces
 * the earlier one.
 */
#pragma once

#include "engine/base/Delegate.h"
#include "engine/input/Pointer.h"
#include "engine/scene/Component.h"

namespace Tools {

// Tells of every click on its area.
class ClickPanel : public Engine::Component, public Engine::IPointerClick {
 public:
  using Callback = Engine::Delegate<void(const Engine::PointerEvent&)>;

  void Init(Callback callback) { _callback = std::move(callback); }
  void OnPointerClick(const Engine::PointerEvent& event) override {
    // Clicks that come while no callback is set are dropped.
    if (_callback) _callback(event);
  }

 private:
  Callback _callback;
};

}  // namespace Tools
