/*
 * Turns scenes into the stored list and marks scenes from such a list, even when the tables have
 * changed in between. RecalculateMetasWithFerruleProgress clears the flags, gives waiting stories
 * back to the scenes with their ids and pairs the others by position, so the scenes must be sorted
 * beforehand. MigratePointsProgress marks each pair. What finds no place is returned for a later
 * load.
 */
#include "story/core/StoryFerruleMigrationHelper.h"

#include <algorithm>
#include <iterator>

namespace Story {

StoryProgressList StoryFerruleMigrationHelper::GenerateStoryFerruleProgress(const Scenes& metas) {
  StoryProgressList list;
  for (const SceneData::Ptr& scene : metas) {
    StoryProgressData& story = list.emplace_back();
    story.Id = scene->Id();
    story.Index = scene->SceneRawMeta().Order;
    story.Finished = scene->Finished();
    for (const SceneActionData& action : scene->components) {
      story.Points.push_back({action.ID, action.Order, action.IsFinish()});
    }
  }
  return list;
}

bool StoryFerruleMigrationHelper::IsStoryInProgress(const StoryProgressData& story) {
  const auto finished = std::ranges::count(story.Points, true, &PointProgressData::Finished);
  return finished > 0 && finished < std::ssize(story.Points);
}

void StoryFerruleMigrationHelper::AdjustIfStoryPointsChanged(StoryProgressList& storyProgressList) {
  StoryProgressData* inProgress = nullptr;
  for (StoryProgressData& story : storyProgressList) {
    if (!IsStoryInProgress(story)) continue;
    // With scenes at 2 of 5, 0 of 5 and 3 of 5, the first becomes finished when the third is
    // reached; the second stays untouched and the third in progress.
    if (inProgress) {
      for (PointProgressData& point : inProgress->Points) point.Finished = true;
      inProgress->Finished = true;
    }
    inProgress = &story;
  }
}

StoryProgressList StoryFerruleMigrationHelper::RecalculateMetasWithFerruleProgress(const Scenes& metas,
                                                                                   const StoryProgressList& list) {
  StoryProgressList waiting, present;
  std::ranges::partition_copy(list, std::back_inserter(waiting), std::back_inserter(present),
                              &StoryProgressData::IsWaiting);
  Scenes scenes;  // those for which nothing waits
  for (const SceneData::Ptr& scene : metas) {
    // The steps below only set marks, so old ones have to go first.
    for (SceneActionData& action : scene->components) action.SetUnfinish();
    const auto story = std::ranges::find(waiting, scene->Id(), &StoryProgressData::Id);
    if (story == waiting.end()) {
      // A scene with a waiting story takes no part in the pairing by position, even when it is
      // still too small for that story.
      scenes.push_back(scene);
    } else if (MigratePointsProgress(*scene, *story)) {
      waiting.erase(story);
    }
  }
  auto scene = scenes.begin();
  for (StoryProgressData& story : present) {
    const bool isLacking = std::ranges::none_of(metas, [&](const SceneData::Ptr& meta) {
      return meta->Id() == story.Id || meta->SceneRawMeta().Order == story.Index;
    });
    // A lacking story uses up no scene, because the iterator moves only when the first two
    // conditions hold. A scene that was tried and is too small is used up.
    if (!isLacking && scene != scenes.end() && MigratePointsProgress(**scene++, story)) continue;
    story.Index = StoryProgressData::Waiting;
    waiting.push_back(story);
  }
  return waiting;
}

bool StoryFerruleMigrationHelper::MigratePointsProgress(SceneData& meta, const StoryProgressData& storyProgress) {
  if (storyProgress.Finished) {
    for (SceneActionData& action : meta.components) action.FinishComponent();
    return true;
  }
  const auto& points = storyProgress.Points;
  const auto finished = std::ranges::count(points, true, &PointProgressData::Finished);
  // Nothing has to be marked, so the story counts as placed.
  if (finished == 0) return true;
  // Same scene and same number of items: the marks are taken over one by one and may have gaps.
  if (meta.Id() == storyProgress.Id && meta.components.size() == points.size()) {
    for (size_t i = 0; i < points.size(); ++i) {
      if (points[i].Finished) meta.components[i].FinishComponent();
    }
    return true;
  }
  // As many as were broken stay so, at the end.
  const auto repaired = std::ssize(meta.components) - (std::ssize(points) - finished);
  // With 3 of 5 points finished, 2 were broken: a scene of 7 items gets its first 5 marked. One of
  // 2 items gets none, and the story has to wait.
  for (auto i = 0; i < repaired; ++i) meta.components[i].FinishComponent();
  return repaired > 0;
}

}  // namespace Story
