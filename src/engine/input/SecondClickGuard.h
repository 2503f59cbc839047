#pragma once

#include "engine/input/Input.h"
#include "engine/scene/Component.h"

namespace Engine {

// For a page that opens over others. The click that opens or closes it may be the first of a double click, and the
// second one is not meant for what has come to lie there. All popups have it.
class SecondClickGuard : public Component {
 public:
  void OnEnabled() override { Input::Instance().PageOpened(); }
  void OnDisabled() override {
    if (!_isBubble) Input::Instance().PageClosed();
  }

  static void Describe(TypeBuilder<SecondClickGuard>& type) { type.Members<&SecondClickGuard::_isBubble>(); }

 private:
  bool _isBubble = false;  // a tap anywhere closes it, and the next one is meant for what lies there
};

}  // namespace Engine
