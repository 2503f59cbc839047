#pragma once

#include "engine/scene/Component.h"
#include "engine/text/TextView.h"
#include "foundation/data/DateTime.h"
#include "kit/features/IActivityTimerView.h"
#include "player/events/IInfo.h"

namespace Events {

// The time that a live event has left, or a text that it is over: Home/ActivitySystems/Entrance/Timer.
class ActivityTimerView : public Engine::Component, public App::IActivityTimerView {
 public:
  // finished: when the countdown on the screen has run out, once.
  void Init(Player::ActivityType type, Engine::Action finished) override;
  void Release() override;

  static void Describe(Engine::TypeBuilder<ActivityTimerView>& type);

 private:
  bool HasTimer(const Foundation::DateTime& now) const;
  void Tick(Foundation::DateTime now);
  void ShowTimer(bool isRunning);

  Engine::Ref<Engine::TextView> _timerText;
  Engine::Ref<Engine::TextView> _stateText;

  Player::IInfo* _info = nullptr;
  Engine::Action _finished;
};

}  // namespace Events
