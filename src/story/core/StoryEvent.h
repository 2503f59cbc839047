#pragma once

#include "kit/features/IStoryFeatures.h"

namespace Story {

// Events of the story, raised and heard through App::IEventApi.
struct StoryEvent : App::StoryEvents {
  static constexpr const char* SceneCameraActive = "Event_MiniGameCameraActive";  // the story's scene is to be seen
  static constexpr const char* DownloadSuccess = "MainStory_DownloaderItemBuilder_OtherDownLoadSuccessCallback";
  static constexpr const char* EntranceDownloadSuccess =
      "MainStory_DownloaderItemBuilder_EntranceDownLoadSuccessCallback";
  static constexpr const char* SceneRewardBoxPageClose = "RescueGameManager_SceneFinishRewardBoxPageClose";
  static constexpr const char* EntranceTipsSkipOnce = "RescueGameManager_EntranceTipsSkipOnce";
  static constexpr const char* IsScenePageShown = "IsMainStoryScenePageShow";  // with a flag
};

}  // namespace Story
