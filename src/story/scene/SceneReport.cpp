/*
 * Builds the fields of story events from DataManager's current scene; Item starts with those of
 * Scene and adds one item's id, its price and the stars owned at the moment of the call.
 */
#include "story/scene/SceneReport.h"

#include "story/core/DataManager.h"
#include "story/core/StarDataControl.h"

namespace Story {

Engine::Value::Object SceneReport::Scene() {
  auto& data = DataManager::Instance();
  return {{"story_current_scene", data.GetCurrentScene()->Id()}, {"level_index", data.GetCurLeveIndex()}};
}

Engine::Value::Object SceneReport::Item(int index) {
  const SceneData::Ptr scene = DataManager::Instance().GetCurrentScene();
  Engine::Value::Object report = Scene();
  report.Set("story_current_scene_action", scene->GetItemId(index));
  report.Set("story_star_price", scene->GetItemStarCount(index));
  report.Set("story_star_num", StarDataControl::GetStarCount());
  return report;
}

}  // namespace Story
