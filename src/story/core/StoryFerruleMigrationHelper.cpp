#include "story/core/StoryFerruleMigrationHelper.h"

#include <algorithm>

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
    if (inProgress) {
      for (PointProgressData& point : inProgress->Points) point.Finished = true;
      inProgress->Finished = true;
    }
    inProgress = &story;
  }
}

void StoryFerruleMigrationHelper::RecalculateMetasWithFerruleProgress(const Scenes& metas,
                                                                      const StoryProgressList& storyProgressList) {
  for (const SceneData::Ptr& scene : metas) {
    for (SceneActionData& action : scene->components) action.SetUnfinish();
  }
  for (size_t i = 0; i < std::min(metas.size(), storyProgressList.size()); ++i) {
    const StoryProgressData& story = storyProgressList[i];
    if (story.Finished) {
      for (SceneActionData& action : metas[i]->components) action.FinishComponent();
    } else {
      MigratePointsProgress(*metas[i], story);
    }
  }
}

void StoryFerruleMigrationHelper::MigratePointsProgress(SceneData& meta, const StoryProgressData& storyProgress) {
  const auto& points = storyProgress.Points;
  const auto finished = std::ranges::count(points, true, &PointProgressData::Finished);
  if (finished == 0) return;
  if (meta.Id() == storyProgress.Id && meta.components.size() == points.size()) {
    for (size_t i = 0; i < points.size(); ++i) {
      if (points[i].Finished) meta.components[i].FinishComponent();
    }
    return;
  }
  // As many as were broken stay so, at the end.
  const auto broken = std::ssize(points) - finished;
  for (auto i = 0; i < std::ssize(meta.components) - broken; ++i) meta.components[i].FinishComponent();
}

}  // namespace Story
