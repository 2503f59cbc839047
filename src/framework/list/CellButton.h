#pragma once

#include "engine/input/Pointer.h"
#include "framework/list/UiScrollMask.h"

namespace Framework {

// A button in a list: presses outside of the list's window do not count.
class CellButton : public Engine::Component, public Engine::IPointerClick {
 public:
  using ClickCallback = Engine::Delegate<void(const Engine::PointerEvent&)>;

  Engine::Ref<UiScrollMask> Mask;
  ClickCallback clickCallback;

  void Init(ClickCallback callback) { clickCallback = std::move(callback); }

  void OnPointerClick(const Engine::PointerEvent& event) override {
    if ((!Mask || Mask->IsInMask(event)) && clickCallback) clickCallback(event);
  }
  static void Describe(Engine::TypeBuilder<CellButton>& type) { type.Members<&CellButton::Mask>(); }
};

}  // namespace Framework
