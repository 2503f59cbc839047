#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Node.h"
#include "engine/scene/SceneLoader.h"
#include "story/entry/SceneLoadingHandle.h"

namespace Story {

// Goes from the home scene to the story's and back. The story lies on top of the home scene, which is switched off once
// the story can be seen.
class MainStorySceneActions {
 public:
  static constexpr const char* MainStorySceneName = "MainStory";
  static constexpr float MainStoryLoadingThreshold = 0.9f;  // here a load waits for its turn

  static inline bool NeedWaiting = false;  // the scene must not open yet: its curtain is still coming up

  static void LoadScene(const SceneLoadingHandle& handle);
  static void GotoMainStoryScene();  // at once
  static void BackToHomeSceneFromMainStory();
  static bool IsOpen();  // the player is in the story's scene

 private:
  static Engine::Routine Handle(std::shared_ptr<Engine::SceneStep> load, SceneLoadingHandle handle);
  static void GameSceneLoaded();
  static void DisablePreScene();

  static inline std::vector<Engine::Ref<Engine::Node>> _switchedOff;  // objects of the home scene
};

}  // namespace Story
