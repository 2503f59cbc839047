#pragma once

#include <algorithm>
#include <map>
#include <string>

#include "kit/story/IConfigProvider.h"
#include "kit/story/ICoreProvider.h"
#include "kit/story/IEventApi.h"
#include "kit/story/ILogger.h"
#include "kit/story/IPrefsApi.h"
#include "kit/story/SceneFinishRewardAction.h"

namespace App {

// All that the story needs of the game around it. The game fills it before any of the story runs.
class MainStoryRepository {
 public:
  static constexpr const char* RESCUEGAME_SP_PREFIX = "rescue_game_sp_";

  static IConfigProvider& ConfigProvider() { return IConfigProvider::Current(); }
  static IPrefsApi& PrefsApi() { return IPrefsApi::Current(); }
  static IEventApi& EventApi() { return IEventApi::Current(); }
  static ICoreProvider& CoreProvider() { return ICoreProvider::Current(); }
  static ILogger& Logger() { return ILogger::Current(); }
  static App::SceneFinishRewardAction& SceneFinishRewardAction() { return _sceneFinishRewardAction; }

  // Settings, read anew each time.
  static bool IsRGShowVideoOpen() { return IsOn("story_video_switch"); }
  static bool StorySceneSwitch() { return IsOn("story_scene_switch"); }
  static bool StoryScenePopWhenEnter() { return IsOn("story_scene_poster_switch"); }
  static bool StoryScenePopWhenFinishLevel() { return IsOn("story_scene_finish_poster_switch"); }
  static bool IsStoryHaveFinishReward() { return IsOn("story_complete_reward_switch"); }
  // Repairs that are offered at a time. Without one the scene could not go on.
  static int StoryActionShowNum() {
    return std::max(1, ConfigProvider().ClientGameConfigIntValue("story_action_show_num", 1));
  }
  static int StoryBubbleDuration() { return ConfigProvider().ClientGameConfigIntValue("story_bubble_duration", 500); }

  static std::string GetSpKey(int itemId) { return RESCUEGAME_SP_PREFIX + std::to_string(itemId); }
  static std::map<std::string, std::string> GetStreamFiles() { return CoreProvider().StreamFiles(); }

 private:
  static bool IsOn(const char* key) { return ConfigProvider().ClientGameConfigBoolValue(key, true); }

  static inline App::SceneFinishRewardAction _sceneFinishRewardAction;
};

}  // namespace App
