#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/scene/Component.h"
#include "engine/text/TextView.h"
#include "game/core/report/RemainInfoData.h"

namespace GameView {

// The reward of a live event's task that passing the level would complete, behind its full bar.
class RemainAwardItemView : public Engine::Component {
 public:
  void SetData(const GameCore::RemainInfoData& info);
  void SetData(const GameCore::RemainTilePassInfoData& info);

  static void Describe(Engine::TypeBuilder<RemainAwardItemView>& type);

 private:
  void ShowReward(const Player::Reward2& reward);

  Engine::Ref<Engine::TextView> _progressText;
  Engine::Ref<Engine::TextView> _indexText;  // the task's place; only the pass has it
  Engine::Ref<Engine::SpriteView> _rewardPicture;
  Engine::Ref<Engine::TextView> _rewardNumber;
};

}  // namespace GameView
