#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/input/Pointer.h"
#include "engine/motion/TweenComponent.h"
#include "engine/scene/Component.h"

namespace Main {

// Lays out a small pile of tiles, layer by layer.
class ToyBoard : public Engine::Component {
 public:
  void OnStart() override;
  static void Describe(Engine::TypeBuilder<ToyBoard>& type);

 private:
  void PlaceTexts();

  Engine::Ref<Engine::Node> _title;
  Engine::Ref<Engine::Node> _hint;
};

// A tile of the pile: gives way under the finger and hops when it is tapped.
class Toy : public Engine::Component,
            public Engine::IPointerPress,
            public Engine::IPointerRelease,
            public Engine::IPointerClick {
 public:
  void Show(int picture, int layer);

  void OnPointerPress(const Engine::PointerEvent& event) override;
  void OnPointerRelease(const Engine::PointerEvent& event) override;
  void OnPointerClick(const Engine::PointerEvent& event) override;
  static void Describe(Engine::TypeBuilder<Toy>& type);

 private:
  Engine::Ref<Engine::SpriteView> _picture;
};

}  // namespace Main
