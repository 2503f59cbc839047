#pragma once

#include "engine/base/Delegate.h"
#include "engine/input/Pointer.h"
#include "engine/scene/Component.h"

namespace Story {

// Tells the screen that owns a button when a finger is put on it and lifted.
class ButtonDownAndUpEffects : public Engine::Component, public Engine::IPointerPress, public Engine::IPointerRelease {
 public:
  Engine::Action PointerDown;
  Engine::Action PointerUp;

  void OnPointerPress(const Engine::PointerEvent&) override {
    if (PointerDown) PointerDown();
  }
  void OnPointerRelease(const Engine::PointerEvent&) override {
    if (PointerUp) PointerUp();
  }
  static void Describe(Engine::TypeBuilder<ButtonDownAndUpEffects>&) {}
};

}  // namespace Story
