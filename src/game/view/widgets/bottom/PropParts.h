#pragma once

// What a prop's button is made of. Each shows what the player has of the prop now.

#include "engine/base/Delegate.h"
#include "engine/draw/SpriteView.h"
#include "engine/text/TextView.h"
#include "player/AssetEnum.h"

namespace GameView {

class PropIconView : public Engine::Component {
 public:
  void UpdateIcon(Player::AssetEnum prop);        // invisible while the prop is locked
  void UpdateIconSprite(Player::AssetEnum prop);  // the picture alone, visible or not

  static void Describe(Engine::TypeBuilder<PropIconView>& type);

 private:
  Engine::Ref<Engine::SpriteView> _icon;
};

class PropLockView : public Engine::Component {
 public:
  void UpdateLock(Player::AssetEnum prop);
};

class PropCountView : public Engine::Component {
 public:
  void UpdateCount(Player::AssetEnum prop);
  static void Describe(Engine::TypeBuilder<PropCountView>& type);

 private:
  Engine::Ref<Engine::TextView> _count;
};

class PropAddView : public Engine::Component {
 public:
  void UpdateCount(Player::AssetEnum prop);
};

// Counts the time of an unlimited prop down, in minutes.
class PropTimeView : public Engine::Component {
 public:
  // Hides itself when there is no time left. onTimerStop: once, when the time is over.
  void ResetTimeViewTimer(Player::AssetEnum unlimitedProp, Engine::Action onTimerStop);
  void StopTimer();

  void OnDestroyed() override { StopTimer(); }
  static void Describe(Engine::TypeBuilder<PropTimeView>& type);

 private:
  void TimerTick();

  Engine::Ref<Engine::TextView> _timeText;
  int64_t _time = 0;  // its end, in seconds since 1970
  Engine::Action _onStop;
};

}  // namespace GameView
