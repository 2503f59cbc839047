#pragma once

#include "engine/base/Event.h"
#include "foundation/pattern/Singleton.h"
#include "player/events/LoopInfo.h"

namespace Events {

// The calendar of the live events: cycles of 28 days in the device's local time, into which each event's windows are
// laid. Their numbers are the ids of their LoopInfo.
class ActivityBiweeklyLoopManager : public Foundation::Singleton<ActivityBiweeklyLoopManager> {
 public:
  using Callback = Engine::Delegate<void(const Player::LoopInfo& cycle)>;
  static constexpr int LoopCycle = 28;  // days

  static Player::LoopInfo CurrentLoopInfo() { return GetLoopInfo(Foundation::DateTime::Now()); }
  static Player::LoopInfo GetLoopInfo(const Foundation::DateTime& time);

  // Each new cycle is told, in the order in which the callbacks were added.
  void AddBiweekLoopChangedCallback(Callback callback) { _changed.Add(std::move(callback)); }
  void RemoveBiweekLoopChangedCallback(const Callback& callback) { _changed.Remove(callback); }
  void RegenerateCurrentBiweeklyLoopInfo();    // tells the present one, whether it is new or not
  void Tick(const Foundation::DateTime& now);  // each second

 private:
  Player::LoopInfo _told = CurrentLoopInfo();
  Engine::Event<const Player::LoopInfo&> _changed;
};

}  // namespace Events
