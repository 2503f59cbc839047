/*
 * Keeps one process-wide table from event name to listener list and calls a list in the order of
 * adding. Adding, removing and clearing each raise the list's change counter when they alter it.
 * Trigger compares that counter after each call, so a listener that alters the list it is being
 * called from ends the round with an exception.
 */
#include "foundation/events/EventBus.h"

#include <algorithm>
#include <stdexcept>
#include <unordered_map>
#include <vector>

#include "foundation/log/LogManager.h"

namespace Foundation {

namespace {

// The listeners of one name, in the order in which they were added.
struct EventTrigger {
  std::vector<EventBus::Listener> Callbacks;
  // A count and not the list's size, because one removal plus one addition leaves the size as it
  // was: 3 goes to 5 here.
  unsigned Changes = 0;
};

std::unordered_map<std::string, EventTrigger>& AllCallbacks() {
  static auto* all = new std::unordered_map<std::string, EventTrigger>;
  return *all;
}

EventTrigger* Find(const std::string& name) {
  const auto found = AllCallbacks().find(name);
  return found == AllCallbacks().end() ? nullptr : &found->second;
}

}  // namespace

void EventBus::AddListener(const std::string& name, Listener listener) {
  EventTrigger& trigger = AllCallbacks()[name];
  if (std::find(trigger.Callbacks.begin(), trigger.Callbacks.end(), listener) != trigger.Callbacks.end()) return;
  // Listeners whose target is gone are dropped only here, on the next successful add.
  std::erase_if(trigger.Callbacks, [](const Listener& held) { return !held.IsAlive(); });
  trigger.Callbacks.push_back(std::move(listener));
  ++trigger.Changes;
}

void EventBus::RemoveListener(const std::string& name, const Listener& listener) {
  EventTrigger* trigger = Find(name);
  if (trigger && std::erase(trigger->Callbacks, listener) > 0) ++trigger->Changes;
}

void EventBus::ClearAllListener(const std::string& name) {
  EventTrigger* trigger = Find(name);
  if (!trigger || trigger->Callbacks.empty()) return;
  trigger->Callbacks.clear();
  ++trigger->Changes;
}

void EventBus::Trigger(const std::string& name, const EventParam* param) {
  EventTrigger* trigger = Find(name);  // triggers are never taken away
  if (!trigger) return;
  const unsigned changes = trigger->Changes;
  const std::string failure = name + " trigger failed";
  for (size_t i = 0; i < trigger->Callbacks.size(); ++i) {
    // A copy, since the listener may clear or regrow the list while it runs.
    const Listener listener = trigger->Callbacks[i];
    LogManager::Guard(failure, LogModules::EventBus, FatalLevel::P0, [&] {
      if (listener) listener(param);
    });
    // Stands outside Guard, so the exception reaches whoever triggered.
    if (trigger->Changes != changes) {
      throw std::logic_error("The listeners of " + name + " were changed while it was triggered");
    }
  }
}

}  // namespace Foundation
