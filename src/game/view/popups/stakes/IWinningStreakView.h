#pragma once

namespace GameView {

// The winning streak's own view of its reward. Its feature nests it below "Streak" in the template of the stakes; until
// then the streak's picture alone stands there.
class IWinningStreakView {
 public:
  virtual ~IWinningStreakView() = default;
  virtual void UpdateReward() = 0;       // with numbers
  virtual void UpdateRewardClose() = 0;  // crossed out
};

}  // namespace GameView
