/*
 * Connects the story's events to the game's QVEvent, so both sides share one set of keys.
 */
#pragma once

#include "kit/story/IEventApi.h"
#include "uikit/events/QVEvent.h"

namespace App {

class EventImp : public IEventApi {
 public:
  using QVEvent = UiKit::QVEvent;

  // Has to be given the same key as Subscribe.
  void UnSubscribe(const std::string& eventKey, const Engine::Action& action) override {
    QVEvent::UnSubscribe(eventKey, action);
  }
  void Subscribe(const std::string& eventKey, const Engine::Action& action) override {
    QVEvent::Subscribe(eventKey, action);
  }
  // A handler with a value registers itself: the call is turned round and the handler gets the
  // key, so this class needn't know the value's type.
  void UnSubscribe(const std::string& eventKey, const ValueHandler& handler) override { handler.UnSubscribe(eventKey); }
  void Subscribe(const std::string& eventKey, const ValueHandler& handler) override { handler.Subscribe(eventKey); }
  void Raise(const std::string& eventKey) override { QVEvent::Raise(eventKey); }
};

}  // namespace App
