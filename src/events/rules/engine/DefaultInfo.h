#pragma once

#include "engine/base/Event.h"
#include "events/rules/engine/ActivityInfo.h"
#include "events/rules/engine/WindowPolicy.h"
#include "player/events/records/ActivityRecord.h"

namespace Events {

class WindowedSystem;

// The state of an event that runs in windows of the calendar: offered, joined, expired, and over again. It lives in the
// event's record, which rests while the event is switched off. Each change is told first to the event's rules, then to
// the listeners, and any of them may cause the next one.
class DefaultInfo : public ActivityInfo {
 public:
  DefaultInfo(ActivityMeta meta, WindowedSystem& rules, WindowPolicy policy);

  Player::ActivityState GetState() const override;
  std::optional<Player::LoopInfo> GetLoopInfo() const override;
  Foundation::DateTime GetActivityEndTime() const override;
  int GetRepeatJoinCount() const override;
  void AddUpdateCallback(Engine::Action updated) override { _updated.Add(std::move(updated)); }

  const WindowPolicy& GetPolicy() const { return _policy; }

  void UpdateState();                          // by the clock, the switches and what is left to claim
  bool Tick(const Foundation::DateTime& now);  // UpdateState when the window is over; answers whether it was

  // Each answers whether the event was in the state for it.
  bool TryJoin();
  bool TryComplete();  // the event's goal is reached
  bool TryFinish();    // the player is done with the window

 protected:
  virtual bool IsOver(const Foundation::DateTime& now) const;
  virtual void OnJoin() {}

 private:
  const Player::ActivityLoopRecord* FindRecord() const;  // null while no window is held or the event is off
  const Player::LoopInfo& HeldWindow() const;
  bool IsFinished(const Player::LoopInfo& window) const;
  bool Advance();  // by one state; answers whether another may follow
  bool AdvanceFromEnd();
  bool Restore();  // the present window, where the rules have kept it
  bool RestoreUnclaimed();
  void ChangeToState(Player::ActivityState state);
  void Save(Player::ActivityLoopRecord record);
  void Finish();
  void ClearJoinInfo() { Save({}); }

  WindowedSystem& _rules;
  WindowPolicy _policy;
  Engine::Event<> _updated;
  mutable std::string _windowText;  // of which _window was read
  mutable Player::LoopInfo _window;
};

}  // namespace Events
