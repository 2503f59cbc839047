#pragma once

#include "story/entry/LoadHelper.h"

namespace Story {

// Who follows the way into a scene.
struct SceneEntrySteps {
  LoadHelper::Percent FakeProgress = {};  // as LoadHelper tells them
  LoadHelper::Percent Progress = {};
  // The scene is being loaded: nothing can stop it now, and nothing can be tapped. Answers whom its progress is told.
  Engine::Delegate<SceneLoadingHandle()> Opening = {};
  Engine::Delegate<void(bool isOpen)> Finished = {};
};

// The way into a scene: its files are fetched and decoded, then the story's scene is loaded over the home page. There
// is only one at a time in the whole game.
class SceneEntry {
 public:
  static bool IsRunning() { return _isRunning; }
  static void Start(const SceneData::Ptr& scene, SceneEntrySteps steps);  // does nothing while another one is running
  static void Stop();                                                     // without a word, as long as that is possible

 private:
  static void OnDecoded(UiKit::ResultCode code, const MainStoryResource::Ptr& resource);
  static void OnSceneLoaded();
  static void Finish(bool isOpen);

  static inline bool _isRunning = false;
  static inline bool _isOpening = false;
  static inline SceneEntrySteps _steps;
};

}  // namespace Story
