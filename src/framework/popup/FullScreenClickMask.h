#pragma once

#include "framework/pattern/ComponentSingleton.h"

namespace Framework {

// Keeps all touches away while an animation or a change of scenes runs. Callers pair Show and Hide.
class FullScreenClickMask : public ComponentSingleton<FullScreenClickMask> {
 public:
  void Show();
  void Hide();
  // For what comes by itself: a finger that is on its way must not press what has come to lie below it.
  void ShowFor(float seconds);
  bool IsShown() const { return _count > 0; }

  void OnCreated() override;

 private:
  void Refresh();

  int _count = 0;
  Engine::Ref<Engine::Node> _mask;
};

}  // namespace Framework
