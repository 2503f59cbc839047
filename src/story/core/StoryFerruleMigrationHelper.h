#pragma once

#include "story/core/StoryFerruleData.h"

namespace Story {

// Carries progress between the stored list and the scenes, also where the scenes have changed since.
class StoryFerruleMigrationHelper {
 public:
  using Scenes = StoryFerruleData::Scenes;

  static StoryProgressList GenerateStoryFerruleProgress(const Scenes& metas);

  // Of settings of older versions: only the last scene in progress stays so, those before it count as finished.
  static void AdjustIfStoryPointsChanged(StoryProgressList& storyProgressList);

  // Marks what the list says. Scenes are found by their position in it, not by their id.
  static void RecalculateMetasWithFerruleProgress(const Scenes& metas, const StoryProgressList& storyProgressList);

 private:
  static void MigratePointsProgress(SceneData& meta, const StoryProgressData& storyProgress);
  static bool IsStoryInProgress(const StoryProgressData& story);
};

}  // namespace Story
