#pragma once

#include <array>
#include <memory>
#include <string>
#include <vector>

#include "player/config/ConfigStorySceneRawMeta.h"
#include "story/core/FileRequest.h"
#include "story/core/SceneActionData.h"

namespace Story {

// A scene of the story: its row, its items in the order in which they are repaired, and its files.
class SceneData {
 public:
  using Ptr = std::shared_ptr<SceneData>;
  using Actions = std::vector<SceneActionData>;

  // Null, and an entry in the log, for a row that cannot be used.
  static Ptr Build(const Player::ConfigStorySceneRawMeta& row, const Actions& allActions);

  const Player::ConfigStorySceneRawMeta& SceneRawMeta() const { return _row; }
  int Id() const { return _row.Id; }

  Actions components;
  int ActionCount() const { return static_cast<int>(components.size()); }
  int FinishedItemCount() const;
  bool Finished() const { return FinishedItemCount() == ActionCount(); }
  bool CheckIndexFinish(int index) const;  // as it is stored
  int GetUnFinishIndex() const;            // the first broken item; ActionCount when there is none
  int GetItemId(int index) const { return At(index).ID; }
  int GetItemStarCount(int index) const { return At(index).StarCount; }
  int GetItemTextId(int index) const { return At(index).TextId; }

  // Stores that the item is repaired, and with the last one the scene's reward for the home page. False: the disk took
  // nothing, and the next save brings it along.
  bool FinishItem(int itemIndex);

  // Whether the player's level has reached the scene.
  bool CheckUnlockConditionIsCompleted() const;

  // What the stars are enough for. Of the broken items only the next ones count, those that show a bubble.
  bool HasEnoughStars() const;          // for any of them
  int GetCanFinishCount() const;        // for so many, the cheapest first
  bool HasEnoughStarsToFinish() const;  // for all that are left

  FileRequest Ab;         // bundle: the pictures
  FileRequest AbPrefab;   // bundle: the view template
  FileRequest SmallIcon;  // bundle: the icon for the home page
  FileRequest Video;      // scrambled; see StoryVideo
  FileRequest Json;       // where the pictures lie
  FileRequest Before;     // the whole scene, broken
  FileRequest After;      // and restored
  std::array<const FileRequest*, 7> Files() const {
    return {&Ab, &AbPrefab, &SmallIcon, &Video, &Json, &Before, &After};
  }

 private:
  explicit SceneData(const Player::ConfigStorySceneRawMeta& row) : _row(row) {}

  void BuildRequests();
  const SceneActionData& At(int index) const { return components.at(static_cast<size_t>(index)); }
  std::vector<int> NextPrices() const;

  Player::ConfigStorySceneRawMeta _row;
};

}  // namespace Story
