#pragma once

#include "events/rules/engine/ActivitySystem.h"
#include "events/rules/engine/BaseActivityReporter.h"
#include "events/rules/engine/DefaultInfo.h"
#include "player/events/records/PersistHelper.h"

namespace Events {

// Base of the rules of an event that runs in windows of the calendar.
class WindowedSystem : public ActivitySystem {
 public:
  explicit WindowedSystem(DefaultInfo& info) : ActivitySystem(info), _info(info) {}

  DefaultInfo& GetInfo() const { return _info; }
  bool Tick(const Foundation::DateTime& now) override { return _info.Tick(now); }

  virtual void OnInfoUpdated() = 0;  // after each change of state
  virtual void OnLoopFinished() {}   // the player is done with the window, whose data will be cleared
  // A wrong clock has ended the window, and it is open again. False: the player is done with it.
  virtual bool CanResume() const { return true; }
  // That window is open. True: the event was in it before the clock was wrong, and its data are back.
  virtual bool Restore(const Player::LoopInfo& /*window*/) { return false; }
  // One that a wrong clock has led away from, that is over now, and in which something waits to be claimed.
  virtual std::optional<Player::LoopInfo> FindUnclaimedWindow() const { return {}; }

  // What the event adds to its reports.
  virtual float GetDifficulty() const { return -1; }
  virtual Engine::Value::Object GetUniqueFields() const { return {}; }

 protected:
  Player::ActivityState State() const { return _info.GetState(); }
  bool HasJoined() const { return State() >= Player::ActivityState::Active; }

  // The event's record.
  template <std::derived_from<Player::ActivityRecord> Record>
  const Record& Read() const {
    return Player::PersistHelper::Read<Record>(_info.GetType());
  }
  template <std::derived_from<Player::ActivityRecord> Record>
  Record& Edit() {
    return Player::PersistHelper::Edit<Record>(_info.GetType());
  }

 private:
  DefaultInfo& _info;
};

}  // namespace Events
