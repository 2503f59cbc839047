#pragma once

#include "engine/input/Pointer.h"
#include "engine/motion/Tween.h"
#include "engine/scene/BoundEvent.h"

namespace Framework {

// Something to press: it clicks, gives a light haptic pulse and shrinks a little while the finger is on it.
// Code sets one handler for each event; templates bind Pressed, Released and Clicked.
class UiButton : public Engine::Component,
                 public Engine::IPointerPress,
                 public Engine::IPointerRelease,
                 public Engine::IPointerClick {
 public:
  using Handler = Engine::Delegate<void(const Engine::PointerEvent&)>;

  bool NeedDefaultAnimation = true;        // whether it shrinks
  Engine::Ref<Engine::Node> AniTransform;  // what shrinks; its own node when not set
  float OnClickReducedScale = 0.95f;

  Handler OnClickDown;
  Handler OnClickUp;
  Handler OnClick;  // pressed and released on the button

  Engine::BoundEvent Pressed;
  Engine::BoundEvent Released;
  Engine::BoundEvent Clicked;

  // The scale at rest; zero until the button has run.
  Engine::Vec2 OrgScale;

  void ClickDownAnimation();
  void ClickUpAnimation();

  void OnStart() override;
  void OnPointerPress(const Engine::PointerEvent& event) override;
  void OnPointerRelease(const Engine::PointerEvent& event) override;
  void OnPointerClick(const Engine::PointerEvent& event) override;
  static void Describe(Engine::TypeBuilder<UiButton>& type);

 private:
  Engine::Node& Animated() const { return AniTransform ? *AniTransform : *Owner(); }
  void ScaleTo(Engine::Vec2 scale);

  Engine::Tween _scaling;
};

}  // namespace Framework
