#pragma once

#include <optional>

#include "engine/draw/SpriteView.h"
#include "engine/text/TextView.h"
#include "player/reward/CommonRewardItemData.h"

namespace Home {

// One item of a reward: its picture with how many there are, or for how long it lasts.
class CommonRewardItemView : public Engine::Component {
 public:
  void SetData(const Player::CommonRewardItemData& item);
  void HideText();

  static void Describe(Engine::TypeBuilder<CommonRewardItemView>& type);

 protected:
  virtual void UpdateIconSpite();

  Engine::Ref<Engine::SpriteView> _icon;
  std::optional<Player::CommonRewardItemData> ItemData;

 private:
  void ShowTime(bool isShown);

  Engine::Ref<Engine::TextView> _numText;
  Engine::Ref<Engine::TextView> _timeText;
  Engine::Ref<Engine::Node> _timeBg;
};

}  // namespace Home
