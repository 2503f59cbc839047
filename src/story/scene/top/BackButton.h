#pragma once

#include "uikit/input/MgrInput.h"

namespace Story {

// The way out of the scene.
class BackButton : public Engine::Component {
 public:
  // In place of whatever it did before.
  void SetBtnClickListener(const Engine::Action& action) { UiKit::MgrInput::Get(_button.Get())->onClick = action; }

  static void Describe(Engine::TypeBuilder<BackButton>& type) { type.Members<&BackButton::_button>(); }

 private:
  Engine::Ref<Engine::Node> _button;
};

}  // namespace Story
