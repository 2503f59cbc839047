#pragma once

#include "engine/base/Event.h"
#include "engine/base/Tracked.h"
#include "events/rules/engine/ActivityInfo.h"
#include "player/events/ISystem.h"

namespace Events {

// Base of the rules of one live event. All that an event remembers lies in its record, which the rules ask for each
// time (PersistHelper): so a restart or the undoing of a failed action finds them as they were.
class ActivitySystem : public Player::ISystem, public Engine::Tracked {
 public:
  explicit ActivitySystem(ActivityInfo& info) : _info(info) {}  // a member of the derived class

  ActivityInfo& GetInfo() const { return _info; }
  virtual void Init() {}  // once, after the event has got its record
  // Each second. Answers whether it has changed anything that is to be saved.
  virtual bool Tick(const Foundation::DateTime& /*now*/) { return false; }

  void AddUpdateCallback(Engine::Action updated) override { _updated.Add(std::move(updated)); }

 protected:
  // The event's screens have something new to show.
  void OnSystemUpdated() { _updated.CallGuarded("a screen of a live event"); }

 private:
  ActivityInfo& _info;
  Engine::Event<> _updated;
};

}  // namespace Events
