#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Event.h"
#include "foundation/pattern/Singleton.h"
#include "kit/story/IMainStoryProvider.h"
#include "story/core/SceneData.h"
#include "story/core/StoryFerruleData.h"
#include "story/core/files/MainStoryResource.h"

namespace Story {

// The scenes in their order, and the one that the player is at.
class DataManager : public Foundation::Singleton<DataManager>, public Engine::Tracked {
 public:
  using Scenes = std::vector<SceneData::Ptr>;

  static constexpr int DefaultSceneID = 101;  // the first scene

  // Once, at launch.
  void Init(std::shared_ptr<App::IMainStoryProvider> provider);
  // Reads tables and progress anew and chooses the current scene.
  void LoadData();

  App::IMainStoryProvider& MainStoryProvider() { return *_mainStoryProvider; }
  int GetCurLeveIndex() { return _mainStoryProvider->GetCurLeveIndex(); }

  // Settings of the launch. Without a current scene the story is off.
  bool ConfigSwitch() const { return _configSwitch && _currentSceneData; }
  bool StoryGuidePopupWhenFirstColdStart() const { return _storyGuidePopupWhenFirstColdStart; }
  bool StoryGuidePopupWhenFinishLevel() const { return _storyGuidePopupWhenFinishLevel; }
  int ConfigBubbleDuration() const { return _configBubbleDuration; }  // milliseconds; none: 0 and less

  // What the home page shows when it comes back.
  bool isNotShowRgSceneListPopOnce = false;   // the player has left for a level
  bool ShouldShowSceneListPopupOnce = false;  // a scene was finished

  // Null where there is none.
  const Scenes& SceneMetas() const { return _sceneMetas; }
  SceneData::Ptr GetCurrentScene() const { return _currentSceneData; }
  SceneData::Ptr GetNextScene() const;  // after the current one
  SceneData::Ptr GetMainStory(int index) const;
  int IndexOf(const SceneData::Ptr& scene) const;  // -1 when it is not among them
  SceneData::Ptr GetSceneMetaBySceneID(int sceneID) const;
  bool CheckAllSceneIsFinished() const;

  // The scene that was unlocked last.
  SceneData::Ptr GetRecentlyUnlockedScene() const { return _recentlyUnlockedSceneData; }
  int GetRecentlyUnlockedSceneID() const;  // -1 when there is none
  void UnlockRecentlyScene();              // the next one, once the current one is finished
  bool TakeNewlyUnlockedScene();           // whether another one was unlocked since the last call

  StoryFerruleData& FerruleData() { return _ferruleData; }
  // reward: of a scene that is finished now.
  bool SaveProgress(const std::string& reward = "") { return _ferruleData.SaveProgress(_sceneMetas, reward); }

  // The page that shows a scene tells when it opens and when it has gone.
  void OnSceneCreate(const MainStoryResource::Ptr& resource);
  void OnSceneClose();
  const MainStoryResource::Ptr& Resource() const { return _resource; }  // of the scene on the screen; null without one

  bool IsCurrentSceneNeedShowVideo() const;
  void SetVideoShown();  // it is not due again
  void LogEvent(bool isShow, bool isList) const;

  // The page's answers to its bubbles. With the item's index.
  Engine::Event<int> AnimGuideCallback;
  Engine::Event<int> AnimFixingCallback;
  void PlayRepairAnim(int itemIndex) { AnimFixingCallback(itemIndex); }
  void ResumeGuideAnim(int itemIndex) { AnimGuideCallback(itemIndex); }

 private:
  SceneData::Ptr FirstUnfinishedScene() const;  // the last scene when all are finished

  std::shared_ptr<App::IMainStoryProvider> _mainStoryProvider = std::make_shared<App::DefaultMainStoryProvider>();
  bool _configSwitch = false;
  bool _storyGuidePopupWhenFirstColdStart = false;
  bool _storyGuidePopupWhenFinishLevel = false;
  int _configBubbleDuration = 0;

  Scenes _sceneMetas;
  SceneData::Ptr _currentSceneData;
  SceneData::Ptr _recentlyUnlockedSceneData;
  StoryFerruleData _ferruleData;
  MainStoryResource::Ptr _resource;
};

}  // namespace Story
