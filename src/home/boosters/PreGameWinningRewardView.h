#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/text/TextView.h"
#include "player/reward/Reward2.h"

namespace Home {

// One booster of the winning streak, with its number.
class PreGameWinningRewardView : public Engine::Component {
 public:
  void UpdateUi(const Player::Asset2& entry);
  void UpdateUiNoNum(const Player::Asset2& entry);

  static void Describe(Engine::TypeBuilder<PreGameWinningRewardView>& type);

 private:
  void ShowIcon(int assetId);

  Engine::Ref<Engine::SpriteView> _icon;
  Engine::Ref<Engine::TextView> _numberText;
};

}  // namespace Home
