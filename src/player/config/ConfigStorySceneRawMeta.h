/*
 * Gathers the texts, pictures, backgrounds, level and reward of a story scene in one row, and
 * gives the type builder two names for each field. The row holds only ids and strings; it loads no
 * picture and looks up no text itself.
 */
#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_story_scene": a scene of the story.
struct ConfigStorySceneRawMeta : KeyedRow<ConfigStorySceneRawMeta> {
  int Id = 0;
  int Title = 0;   // text id
  int Button = 0;  // text id
  int Order = 0;
  std::string SceneResourceUrl;
  std::string SceneIcon;
  std::string SceneOngoingPic;
  std::string SceneCompletePic;
  int SceneCompleteDes = 0;  // text id
  int Level = 0;
  // A string, unlike the integer RewardId of other tables, so the two cannot be compared without a
  // conversion.
  std::string SceneCompleteRewardId;
  std::string HomeBg;
  std::string GameBg;

  static void Describe(Engine::TypeBuilder<ConfigStorySceneRawMeta>& row) {
    // Key() follows Alias() on the same member, so Id is the key and "id" is its other name.
    row.Member("Id", &ConfigStorySceneRawMeta::Id).Alias("id").Key();
    row.Member("Title", &ConfigStorySceneRawMeta::Title).Alias("title");
    row.Member("Button", &ConfigStorySceneRawMeta::Button).Alias("button");
    row.Member("Order", &ConfigStorySceneRawMeta::Order).Alias("order");
    row.Member("SceneResourceUrl", &ConfigStorySceneRawMeta::SceneResourceUrl).Alias("scene_resource_url");
    row.Member("SceneIcon", &ConfigStorySceneRawMeta::SceneIcon).Alias("scene_icon");
    row.Member("SceneOngoingPic", &ConfigStorySceneRawMeta::SceneOngoingPic).Alias("scene_ongoing_pic");
    row.Member("SceneCompletePic", &ConfigStorySceneRawMeta::SceneCompletePic).Alias("scene_complete_pic");
    row.Member("SceneCompleteDes", &ConfigStorySceneRawMeta::SceneCompleteDes).Alias("scene_complete_des");
    row.Member("Level", &ConfigStorySceneRawMeta::Level).Alias("level");
    // This alias does not follow the pattern of the others: it is complete_reward and not
    // scene_complete_reward_id, so it cannot be derived from the field's name.
    row.Member("SceneCompleteRewardId", &ConfigStorySceneRawMeta::SceneCompleteRewardId).Alias("complete_reward");
    row.Member("HomeBg", &ConfigStorySceneRawMeta::HomeBg).Alias("home_bg");
    row.Member("GameBg", &ConfigStorySceneRawMeta::GameBg).Alias("game_bg");
  }
};

}  // namespace Player
