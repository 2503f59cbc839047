#pragma once

#include <functional>
#include <string>

#include "uikit/events/QVEvent.h"

namespace UiKit {

// A handler of a named event with a value of any type, for those who pass handlers on without knowing the type:
//   void Subscribe(const std::string& eventKey, const ValueHandler& handler) { handler.Subscribe(eventKey); }
class ValueHandler {
 public:
  template <class T>
  ValueHandler(const Engine::Delegate<void(T)>& onEventRaise)
      : Subscribe([=](const std::string& eventKey) { QVEvent::Subscribe<T>(eventKey, onEventRaise); }),
        UnSubscribe([=](const std::string& eventKey) { QVEvent::UnSubscribe<T>(eventKey, onEventRaise); }) {}

  const std::function<void(const std::string& eventKey)> Subscribe;
  const std::function<void(const std::string& eventKey)> UnSubscribe;
};

}  // namespace UiKit
