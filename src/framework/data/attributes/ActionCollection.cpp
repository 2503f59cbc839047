/*
 * Stores actions by name and runs them with an argument list filled up from their defaults.
 */
#include "framework/data/attributes/ActionCollection.h"

#include <stdexcept>

namespace Framework {

void ActionCollection::Add(std::string name, Handler handler) {
  // The name is copied into the map, not moved, because the message still needs it.
  if (!_handlers.emplace(name, std::move(handler)).second) throw std::logic_error("two actions are named " + name);
}

void ActionCollection::Run(const std::string& name, const ActionArguments& arguments) const {
  const auto found = _handlers.find(name);
  if (found == _handlers.end()) throw std::invalid_argument("未找到Action : " + name);
  const Handler& handler = found->second;

  // With three parameters and one default this is 2: two arguments are completed by Defaults[0],
  // while a single one fails with "argument 2 is missing".
  const size_t required = handler.ParameterCount - handler.Defaults.size();
  ActionArguments complete;
  for (size_t i = 0; i < handler.ParameterCount; ++i) {
    if (i < arguments.size()) {
      complete.push_back(arguments[i]);
    } else if (i >= required) {
      complete.push_back(handler.Defaults[i - required]);
    } else {
      throw std::invalid_argument("argument " + std::to_string(i + 1) + " is missing");
    }
  }
  handler.Call(complete);
}

}  // namespace Framework
