#pragma once

#include <map>
#include <mutex>
#include <string>
#include <vector>

#include "engine/base/Delegate.h"
#include "services/core/Value.h"

namespace Services {

using EventHandler = Engine::Delegate<void(const std::string& name, const Value& data)>;

// Events by name. A name that ends in ".*" stands for every event whose name begins with what comes before. Any thread
// may use it; listeners are called on the thread that emits, and may add and remove listeners meanwhile.
class EventEmitter {
 public:
  virtual ~EventEmitter() = default;

  virtual void On(const std::string& name, EventHandler handler);
  virtual void Off(const std::string& name, const EventHandler& handler);
  virtual void Off(const std::string& name);
  virtual void Off();
  virtual void Emit(const std::string& name, const Value& data);

 private:
  using Handlers = std::map<std::string, std::vector<EventHandler>>;
  // The list that the name belongs to, and its key there.
  std::pair<Handlers&, std::string> ListOf(const std::string& name);

  std::mutex _lock;
  Handlers _handlers;
  Handlers _prefixs;
};

}  // namespace Services
