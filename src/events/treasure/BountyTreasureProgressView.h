#pragma once

#include "engine/motion/Particles.h"
#include "events/track/StageProgress.h"
#include "events/track/TaskRewardItemView.h"
#include "home/bars/ProgressView.h"

namespace Events {

// The tiles of a stage of the treasure hunt, and at the end of the bar what they are collected for.
class BountyTreasureProgressView : public Engine::Component {
 public:
  static constexpr int ProgressFrame = 48;  // frames of a full count-up

  using Reward = std::optional<Player::Reward2>;

  void UpdateProgress(StageProgress progress, const Reward& reward);
  // Counts up from what it shows, or from 0 in a new stage. A full bar hands out its reward and is empty for the next.
  Engine::Routine UpdateProgressWithAnimation(StageProgress progress, Reward nextReward);
  void PlayCollectEffect() { _collectEffect->Play(); }

  static void Describe(Engine::TypeBuilder<BountyTreasureProgressView>& type);

 private:
  void Show(int count, int required);

  Engine::Ref<Home::ProgressView> _progress;
  Engine::Ref<BountyTreasureTaskRewardItemView> _rewardItemView;
  Engine::Ref<Engine::Node> _rewardPlace;
  Engine::Ref<Engine::Particles> _collectEffect;

  int _lastCount = 0;  // shown
};

}  // namespace Events
