/*
 * Loads and saves the repair progress of the scenes as one JSON text. LoadProgress reads that
 * text, or builds a list from the scenes' own flags when there is none, applies it and saves the
 * result at once. Until the first save, CheckSceneItemFinished answers from the older settings,
 * afterwards from _progressData. Progress without a place stays in _waiting and an unsaved reward
 * in _unsavedReward; both go along with the next save.
 */
#include "story/core/StoryFerruleData.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/Json.h"
#include "kit/story/MainStoryRepository.h"
#include "player/Ferrule.h"
#include "story/core/StoryFerruleMigrationHelper.h"

namespace Story {

using App::MainStoryRepository;
using Helper = StoryFerruleMigrationHelper;
using ProgressTraits = Engine::ValueTraits<StoryProgressList>;

namespace {
constexpr const char* OldRewardKey = "MainStory_DataManager_RecentlyAquiredReward";
}  // namespace

void StoryFerruleData::LoadProgress(Scenes& scenes) {
  if (scenes.empty()) return;  // what is stored waits for the scenes to come back
  const std::string& text = Player::Ferrule::RootAttr().story.progress;
  StoryProgressList stored;
  if (text.empty()) {
    stored = Helper::GenerateStoryFerruleProgress(scenes);
    Helper::AdjustIfStoryPointsChanged(stored);
  } else if (!ProgressTraits::FromValue(Engine::Json::Parse(text), stored)) {
    throw std::runtime_error("The story's progress cannot be read: " + text);
  }
  // Has to come before the list is applied, because stories are paired with scenes by position.
  std::ranges::stable_sort(scenes, {}, [](const SceneData::Ptr& scene) { return scene->SceneRawMeta().Order; });
  _waiting = Helper::RecalculateMetasWithFerruleProgress(scenes, stored);
  // A reward that waits already is the same one: the game was ended before the setting was emptied.
  const std::string oldReward = MainStoryRepository::PrefsApi().GetString(OldRewardKey, "");
  const bool isWaiting = !Player::Ferrule::RootAttr().story.reward.Get().empty();
  const bool isSaved = SaveProgress(scenes, isWaiting ? "" : oldReward);
  // Emptied only after a successful save; otherwise the next load finds the old reward again.
  if (isSaved && !oldReward.empty()) MainStoryRepository::PrefsApi().SetString(OldRewardKey, "");
}

bool StoryFerruleData::SaveProgress(const Scenes& scenes, const std::string& reward) {
  // Replaced before anything is written, so that checks give the new state even when the save
  // fails.
  _progressData = Helper::GenerateStoryFerruleProgress(scenes);
  // An empty reward leaves one from a failed save in place.
  if (!reward.empty()) _unsavedReward = reward;
  StoryProgressList stored = *_progressData;
  for (const StoryProgressData& story : _waiting) {
    const auto present = std::ranges::find(stored, story.Id, &StoryProgressData::Id);
    if (present == stored.end()) {
      // When the scene is there but has no finished item, the waiting entry is stored in its
      // stead, so that its progress is not overwritten. Once an item is repaired, the scene's own
      // state wins.
      stored.push_back(story);
    } else if (std::ranges::none_of(present->Points, &PointProgressData::Finished)) {
      *present = story;
    }
  }
  const std::string progress = Engine::Json::Write(ProgressTraits::ToValue(stored));
  const bool isSaved = Player::Ferrule::DoAction("save_story_progress", progress, _unsavedReward);
  if (isSaved) _unsavedReward.clear();
  return isSaved;
}

bool StoryFerruleData::CheckSceneItemFinished(int itemId) const {
  if (_progressData) return IsPointFinished(itemId);
  return MainStoryRepository::PrefsApi().GetInt(MainStoryRepository::GetSpKey(itemId), 0) != 0;
}

bool StoryFerruleData::IsPointFinished(int pointId) const {
  for (const StoryProgressData& story : *_progressData) {
    const auto point = std::ranges::find(story.Points, pointId, &PointProgressData::Id);
    if (point != story.Points.end()) return point->Finished;
  }
  return false;
}

}  // namespace Story
