#pragma once

namespace Player {

// A live event that collects matched tiles while a level is played.
class ISystemResourceRemain {
 public:
  virtual ~ISystemResourceRemain() = default;
  virtual bool CanCollect() = 0;                // now
  virtual bool HasOpenTasks() { return true; }  // something is left to collect for
  virtual bool IsCollectTileId(int tileId) = 0;
  virtual int GetTileMultiplier(int levelType) = 0;  // what a tile counts in a level of that difficulty
};

}  // namespace Player
