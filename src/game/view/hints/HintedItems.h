#pragma once

#include <vector>

#include "engine/input/Pointer.h"
#include "engine/scene/Drawn.h"
#include "engine/scene/Node.h"

namespace GameView {

// Tells a hint that its target was tapped, after the target itself.
class HintClick : public Engine::Component, public Engine::IPointerClick {
 public:
  Engine::Action Clicked;
  void OnPointerClick(const Engine::PointerEvent&) override {
    const Engine::Action clicked = Clicked;
    if (clicked) clicked();
  }
};

// The views that a hint has lifted to another layer.
class HintedItems {
 public:
  ~HintedItems() { PutBack(); }

  void Lift(Engine::Node& item, Engine::DrawLayer layer);
  void ListenTo(Engine::Node& target, Engine::Action clicked);
  void PutBack();  // to their layers; no click is told any more

 private:
  struct Lifted {
    Engine::Ref<Engine::SortingGroup> Group;
    Engine::DrawLayer Layer;
    bool IsNew;  // the item had no group
  };

  std::vector<Lifted> _lifted;
  Engine::Ref<HintClick> _click;
};

}  // namespace GameView
