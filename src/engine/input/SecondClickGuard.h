#pragma once

#include "engine/input/Input.h"
#include "engine/scene/Component.h"

namespace Engine {

// For a page that opens over others. The click that opens or closes it may be the first of a double click, and the
// second one is not meant for what has come to lie there. All popups have it.
class SecondClickGuard : public Component {
 public:
  void OnEnabled() override { Input::Instance().PageOpened(); }
  void OnDisabled() override { Input::Instance().PageClosed(); }
};

}  // namespace Engine
