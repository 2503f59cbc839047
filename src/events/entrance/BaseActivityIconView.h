#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Node.h"
#include "events/entrance/ActivityEntranceLocation.h"
#include "events/entrance/ActivityTimerView.h"
#include "player/events/ISystem.h"

namespace Events {

// Base of the icons of live events on the home screen: one to each event, in Home/ActivitySystems/Entrance. The
// entrance gives it its place; it follows its event by itself and asks for a new layout when it has nothing to show.
class BaseActivityIconView : public Engine::Component {
 public:
  Player::ActivityType GetActivityType() const { return _activityType; }

  // Once, before it is ever shown.
  void Init();
  void SetPlace(Engine::Node& slot, ActivityEntranceLocation location, int index);
  // After each change of the event. An icon that nobody sees waits until it gets a place.
  void UpdateView();

  // While the event is offered or running, and as long as it owes the player something.
  virtual bool IconEnabled();

  static void Describe(Engine::TypeBuilder<BaseActivityIconView>& type);

 protected:
  virtual void OnInit() {}
  virtual void Refresh() {}           // what it shows beside the mark and the countdown
  virtual bool HasExclamationMark();  // to be joined, or something to claim
  virtual void IconPressed() = 0;

  Player::ActivityState State() const;
  int GetUnclaimedRewardCount() const;
  ActivityEntranceLocation Location() const { return _location; }
  int Index() const { return _index; }  // from 1, within the location

  // Shows the tip with that text where there is no network. Events that need one ask before they open anything.
  static bool CheckNetwork(int tipId);
  static void ShowTip(const std::string& text);

 private:
  Player::ActivityType _activityType = Player::ActivityType::Unknown;
  Engine::Ref<Engine::Node> _marks;           // on the corner towards the middle of the screen; may be missing
  Engine::Ref<Engine::Node> _exclamation;     // may be missing
  Engine::Ref<ActivityTimerView> _timerView;  // may be missing

  ActivityEntranceLocation _location = ActivityEntranceLocation::Left;
  int _index = 0;
};

}  // namespace Events
