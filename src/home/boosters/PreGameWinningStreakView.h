#pragma once

#include <vector>

#include "engine/scene/Node.h"
#include "game/view/popups/stakes/IWinningStreakView.h"
#include "home/boosters/PreGameWinningRewardView.h"

namespace Home {

// The winning streak: how long it is and which boosters it brings. What a player would lose shows the boosters alone.
class PreGameWinningStreakView : public Engine::Component, public GameView::IWinningStreakView {
 public:
  void Setup();
  void UpdateReward() override;
  void UpdateRewardClose() override;
  void UpdateProgress();

  static void Describe(Engine::TypeBuilder<PreGameWinningStreakView>& type);

 private:
  using Show = void (PreGameWinningRewardView::*)(const Player::Asset2&);
  void ShowReward(const std::vector<Player::Asset2>& boosters, Show show);

  Engine::Ref<Engine::TextView> _progress;
  Engine::Ref<Engine::TextView> _title;
  Engine::Ref<Engine::SpriteView> _progressLine;
  Engine::Ref<Engine::SpriteView> _progressBg;
  std::vector<Engine::Ref<Engine::Node>> _doneSteps;  // the signs that a step of the streak is won
  Engine::Ref<Engine::Node> _noReward;
  Engine::Ref<PreGameWinningRewardView> _oneReward;
  Engine::Ref<Engine::Node> _twoReward;
  Engine::Ref<PreGameWinningRewardView> _twoReward0;
  Engine::Ref<PreGameWinningRewardView> _twoReward1;
  Engine::Ref<Engine::Node> _oneRewardClose;  // crosses them out; only where they can be lost
  Engine::Ref<Engine::Node> _twoRewardClose;
};

}  // namespace Home
