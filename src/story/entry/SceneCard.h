#pragma once

#include <vector>

#include "engine/draw/SpriteView.h"
#include "engine/motion/Tween.h"
#include "story/entry/LoadScript.h"

namespace Story {

// The card or poster of a scene. It gives way under the finger and takes the player into the scene.
class SceneCard : public Engine::Component {
 public:
  Engine::Action Clicked;   // not while the player is on the way into a scene
  bool IsPressable = true;  // whether it gives way

  // Shows the bar in place of the buttons until the scene is open. A failure is told to the player.
  void Enter(const SceneData::Ptr& scene, const LoadScript::Finished& finished);

  void OnCreated() override;
  void OnEnabled() override;
  static void Describe(Engine::TypeBuilder<SceneCard>& type);

 private:
  void OnDown();
  void OnUp();
  void PlayRelease();
  void Press(const Engine::Color& color, float scale, float seconds);
  void Look(const Engine::Color& color, float scale);
  void ShowButtons(bool isShown);

  Engine::Ref<LoadScript> _progress;
  std::vector<Engine::Ref<Engine::Node>> _buttons;
  std::vector<Engine::Ref<Engine::SpriteView>> _pages;  // become darker while it is pressed
  std::vector<Engine::Tween> _tweens;
};

}  // namespace Story
