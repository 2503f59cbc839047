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

  // Marks what the list says, and answers what of it has to wait until the tables have a place for it again. Scenes are
  // found by their position, so that a new one takes the place of another. One is lacking where nothing else has its
  // order either; it is found by its id when it is back.
  static StoryProgressList RecalculateMetasWithFerruleProgress(const Scenes& metas, const StoryProgressList& list);

 private:
  // False: the scene has too few items to show any of the progress.
  static bool MigratePointsProgress(SceneData& meta, const StoryProgressData& storyProgress);
  static bool IsStoryInProgress(const StoryProgressData& story);
};

}  // namespace Story
