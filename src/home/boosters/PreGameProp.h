#pragma once

#include "home/boosters/PreGamePropStatus.h"
#include "home/lives/Countdown.h"

namespace Home {

// A booster before a level: a tap takes it along or leaves it, or sells some to a player who has none.
class PreGameProp : public Engine::Component {
 public:
  void Init(PreGamePropMeta& meta);  // again, whenever it is shown anew
  void Release();

  void OnDestroyed() override { Release(); }
  static void Describe(Engine::TypeBuilder<PreGameProp>& type);

 private:
  void OnClick();
  void Buy();
  void Select(bool isSelected);  // in the view and for the level
  void ShowChosen(bool isChosen);
  void ShowTime();
  void UnLimitToLimit();
  void OnForeground();

  Engine::Ref<Engine::Node> _bgSelected;
  Engine::Ref<Engine::Node> _bgUnselected;
  Engine::Ref<PreGamePropStatus> _gamePropStatus;
  Engine::Ref<Engine::Node> _countDownBg;
  Engine::Ref<Engine::TextView> _countDown;
  Engine::Ref<Engine::Node> _unlock;  // the locked look
  Engine::Ref<Engine::TextView> _unlockLevel;
  Engine::Ref<Engine::SpriteView> _icon;
  bool _isSelected = false;
  PreGamePropMeta* _meta = nullptr;
  Countdown _preGameTimer{Bind(this, &PreGameProp::ShowTime), Bind(this, &PreGameProp::UnLimitToLimit)};
};

}  // namespace Home
