#include "events/EventFeatures.h"

#include "app/start/LaunchList.h"
#include "events/rules/engine/ActivityManager.h"
#include "player/Request.h"

namespace Events {

void EventFeatures::Register() {
  Player::ILiveEvents::SetCurrent(&ActivityManager::Instance());
  App::LaunchList::Activity.push_back({"LaunchActivitySystems", Player::Request::LaunchActivitySystems});
}

}  // namespace Events
