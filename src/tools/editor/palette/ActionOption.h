#pragma once

#include "engine/motion/Tween.h"
#include "tools/editor/palette/BaseActionOption.h"

namespace Tools {

// A button of the palette. A click or its key chooses the action.
class ActionOption : public BaseActionOption {
 public:
  using Callback = Engine::Delegate<void(Tools::ActionModel&)>;

  void Init(Tools::ActionModel& model, Callback clicked);
  void ClickedAction() override;
  static void Describe(Engine::TypeBuilder<ActionOption>& type) { type.Base<BaseActionOption>(); }

 private:
  void TakeKey(const std::string& key);

  Callback _clickedCallback;
  Engine::Tween _fading;
};

}  // namespace Tools
