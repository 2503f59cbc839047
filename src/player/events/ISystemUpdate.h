#pragma once

namespace Player {

// A live event whose screens claim rewards.
class ISystemUpdate {
 public:
  virtual ~ISystemUpdate() = default;
  virtual void ClearAllInfo() = 0;
  virtual void ClaimReward(int taskId, int index) = 0;
};

}  // namespace Player
