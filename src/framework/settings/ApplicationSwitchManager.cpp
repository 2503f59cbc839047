/*
 * Finds switches by name, reads or stores their state, and announces each setting on the event
 * bus.
 */
#include "framework/settings/ApplicationSwitchManager.h"

#include "foundation/events/EventBus.h"

namespace Framework {

bool ApplicationSwitchManager::IsSwitchOn(const std::string& name) const {
  const ApplicationSwitch* found = _map.Find(name);
  return found && found->IsSwitchOn();
}

void ApplicationSwitchManager::SetSwitch(const std::string& name, bool on) {
  ApplicationSwitch* found = _map.Find(name);
  if (!found) return;
  found->SetSwitch(on);
  // Sent after storing, so listeners that ask for the state find the new one.
  Foundation::EventBus::Trigger(Foundation::EventBusConst::ApplicationSwitchChange,
                                Foundation::GenericEventParam<std::string, bool>(name, on));
}

}  // namespace Framework
