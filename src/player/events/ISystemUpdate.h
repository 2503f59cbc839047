#pragma once

namespace Player {

// A live event whose screens claim rewards.
class ISystemUpdate {
 public:
  virtual ~ISystemUpdate() = default;
  virtual void ClearAllInfo() = 0;
  // Marks the reward as claimed and answers whether it was open: only then may it be granted.
  virtual bool ClaimReward(int taskId, int index) = 0;
};

}  // namespace Player
