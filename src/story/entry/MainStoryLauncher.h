#pragma once

#include "story/scene/ScenePage.h"

namespace Story {

// Begins the story's scene: it hands the decoded scene to its page.
class MainStoryLauncher : public Engine::Component {
 public:
  void OnStart() override;
  static void Describe(Engine::TypeBuilder<MainStoryLauncher>& type);

 private:
  void ShowGamePage(const MainStoryResource::Ptr& resource);
  void ActiveCamera();  // from now on the player sees the story, and the home page is switched off

  Engine::Ref<ScenePage> Game;
};

}  // namespace Story
