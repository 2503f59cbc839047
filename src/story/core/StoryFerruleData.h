#pragma once

#include <optional>
#include <vector>

#include "story/core/SceneData.h"
#include "story/core/StoryProgressData.h"

namespace Story {

// Which items are repaired, as one text in the player's tree. Older versions of the game kept a setting for each item;
// they are taken over once.
class StoryFerruleData {
 public:
  using Scenes = std::vector<SceneData::Ptr>;

  // None until the first load.
  const std::optional<StoryProgressList>& ProgressData() const { return _progressData; }

  // Sorts the scenes by their order and marks what is repaired. Throws when the stored text cannot be read; it stays.
  void LoadProgress(Scenes& scenes);
  void SaveProgress(const Scenes& scenes);

  bool CheckSceneItemFinished(int itemId) const;

 private:
  bool IsPointFinished(int pointId) const;

  std::optional<StoryProgressList> _progressData;
};

}  // namespace Story
