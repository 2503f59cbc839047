#include "services/core/EventEmitter.h"

namespace Services {

std::pair<EventEmitter::Handlers&, std::string> EventEmitter::ListOf(const std::string& name) {
  if (name.ends_with(".*")) return {_prefixs, name.substr(0, name.size() - 2)};
  return {_handlers, name};
}

void EventEmitter::On(const std::string& name, EventHandler handler) {
  std::lock_guard lock(_lock);
  const auto [handlers, key] = ListOf(name);
  handlers[key].push_back(std::move(handler));
}

void EventEmitter::Off(const std::string& name, const EventHandler& handler) {
  std::lock_guard lock(_lock);
  const auto [handlers, key] = ListOf(name);
  const auto found = handlers.find(key);
  if (found != handlers.end()) std::erase(found->second, handler);
}

void EventEmitter::Off(const std::string& name) {
  std::lock_guard lock(_lock);
  const auto [handlers, key] = ListOf(name);
  handlers.erase(key);
}

void EventEmitter::Off() {
  std::lock_guard lock(_lock);
  _handlers.clear();
  _prefixs.clear();
}

void EventEmitter::Emit(const std::string& name, const Value& data) {
  std::vector<EventHandler> called;
  {
    std::lock_guard lock(_lock);
    if (const auto found = _handlers.find(name); found != _handlers.end()) called = found->second;
    for (const auto& [prefix, handlers] : _prefixs) {
      if (name.starts_with(prefix)) called.insert(called.end(), handlers.begin(), handlers.end());
    }
  }
  for (const EventHandler& handler : called) handler(name, data);
}

}  // namespace Services
