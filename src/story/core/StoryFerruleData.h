#pragma once

#include <optional>
#include <string>
#include <vector>

#include "story/core/SceneData.h"
#include "story/core/StoryProgressData.h"

namespace Story {

// Which items are repaired, as one text in the player's tree, and the reward that waits at home. Older versions of the
// game kept settings for both; they are taken over once.
class StoryFerruleData {
 public:
  using Scenes = std::vector<SceneData::Ptr>;

  // None until the first load.
  const std::optional<StoryProgressList>& ProgressData() const { return _progressData; }

  // Sorts the scenes by their order and marks what is repaired. Throws when the stored text cannot be read; it stays.
  void LoadProgress(Scenes& scenes);
  // reward: of a scene that is finished now. False: nothing was saved; the next save takes all along.
  bool SaveProgress(const Scenes& scenes, const std::string& reward = "");

  bool CheckSceneItemFinished(int itemId) const;

 private:
  bool IsPointFinished(int pointId) const;

  std::optional<StoryProgressList> _progressData;
  StoryProgressList _waiting;  // for rows that the tables lack; stays stored as it was
  std::string _unsavedReward;
};

}  // namespace Story
