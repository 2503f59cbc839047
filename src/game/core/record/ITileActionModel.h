#pragma once

#include <memory>
#include <utility>
#include <vector>

namespace GameCore {

enum class TileActionType {
  Move = 0,
  BagMatch = 1,
  AddTile = 2,
  UpdateTile = 3,
  Transform = 4,
  Skill = 5,
  Prop = 6,
  AcquireAsset = 7,
  BlockerMatch = 8,
  BlockerShowTips = 9,
  DebuffRemove = 10,
  DebuffStateChange = 11,
};

// One step of a tap or prop use, which the presentation replays. Records name live tiles and debuffs, which by then
// stand where the whole tap has brought them.
class ITileActionModel {
 public:
  virtual ~ITileActionModel() = default;
  virtual TileActionType GetActionType() const = 0;
};

// The records of one tap or prop use, in the order of the replay.
using ActionList = std::vector<std::shared_ptr<ITileActionModel>>;

// Appends a new record, which may be filled afterwards.
template <class Record, class... Args>
Record& AppendAction(ActionList& actions, Args&&... args) {
  auto record = std::make_shared<Record>(std::forward<Args>(args)...);
  actions.push_back(record);
  return *record;
}

}  // namespace GameCore
