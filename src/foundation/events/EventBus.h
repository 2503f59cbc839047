#pragma once

#include <string>
#include <string_view>

#include "engine/base/Delegate.h"
#include "foundation/events/EventParam.h"

namespace Foundation {

// Names of the events that the shared libraries raise. The game adds its own.
struct EventBusConst {
  static constexpr const char* RemoteConfigChanged = "RemoteConfigChanged";
  static constexpr const char* ApplicationSwitchChange = "ApplicationSwitchChange";
  static constexpr const char* IapBuySuccess = "IapBuySuccess";
};

// Application-wide happenings by name, for features that do not know one another. Main thread only.
class EventBus {
 public:
  // The parameter may be null.
  using Listener = Engine::Delegate<void(const EventParam*)>;

  // An equal listener is held once.
  static void AddListener(const std::string& name, Listener listener);
  static void RemoveListener(const std::string& name, const Listener& listener);
  static void ClearAllListener(const std::string& name);

  // Calls the listeners in the order in which they were added; a failing one is logged and the next one called.
  // Throws std::logic_error when a listener adds or removes listeners of the same name meanwhile.
  static void Trigger(const std::string& name, const EventParam* param = nullptr);
  static void Trigger(const std::string& name, const EventParam& param) { Trigger(name, &param); }
};

}  // namespace Foundation
