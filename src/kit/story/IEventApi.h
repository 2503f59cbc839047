#pragma once

#include <string>

#include "engine/base/Delegate.h"
#include "engine/base/Provided.h"
#include "uikit/events/ValueHandler.h"

namespace App {

// Events by name, through which the story and the rest of the game tell each other what happens.
class IEventApi : public Engine::Provided<IEventApi> {
 public:
  using ValueHandler = UiKit::ValueHandler;  // hears the value that an event carries

  virtual void UnSubscribe(const std::string& /*eventKey*/, const Engine::Action& /*onEventRaise*/) {}
  virtual void Subscribe(const std::string& /*eventKey*/, const Engine::Action& /*onEventRaise*/) {}
  virtual void UnSubscribe(const std::string& /*eventKey*/, const ValueHandler& /*onEventRaise*/) {}
  virtual void Subscribe(const std::string& /*eventKey*/, const ValueHandler& /*onEventRaise*/) {}
  virtual void Raise(const std::string& /*eventKey*/) {}
};

}  // namespace App
