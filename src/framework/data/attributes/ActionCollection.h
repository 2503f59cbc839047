#pragma once

#include <functional>
#include <string>
#include <tuple>
#include <unordered_map>
#include <utility>

#include "framework/data/attributes/ActionArgument.h"

namespace Framework {

// The named actions: the only code that changes the player's tree. The game derives it and registers its actions,
// which are plain functions that fail by throwing:
//   Register("use_prop", UseProp);
//   Register("greet", Greet, 3);   // the last parameter is 3 when the caller leaves it out
class ActionCollection {
 public:
  virtual ~ActionCollection() = default;

  // Throws when something is missing that the actions reckon with: then nothing is saved.
  virtual void Prepare() {}

  // Fills the tree of a new player. Throws when it cannot: then nothing is saved either.
  virtual void Init() {}

  // Missing arguments take their defaults, surplus ones are dropped. Throws when there is no such action, when an
  // argument without a default is missing, and whatever the action throws.
  void Run(const std::string& name, const ActionArguments& arguments) const;

  template <class... Parameters, class... Defaults>
  void Register(std::string name, void (*action)(Parameters...), Defaults... defaults) {
    static_assert(sizeof...(Defaults) <= sizeof...(Parameters));
    Handler handler{sizeof...(Parameters), {ActionArgument(std::move(defaults))...}, nullptr};
    handler.Call = [action](const ActionArguments& arguments) {
      Call(action, arguments, std::index_sequence_for<Parameters...>());
    };
    Add(std::move(name), std::move(handler));
  }

 private:
  struct Handler {
    size_t ParameterCount;
    ActionArguments Defaults;  // of the last parameters
    std::function<void(const ActionArguments&)> Call;
  };
  void Add(std::string name, Handler handler);

  template <class... Parameters, size_t... At>
  static void Call(void (*action)(Parameters...), [[maybe_unused]] const ActionArguments& arguments,
                   std::index_sequence<At...>) {
    action(arguments[At].template As<std::remove_cvref_t<Parameters>>()...);
  }

  std::unordered_map<std::string, Handler> _handlers;
};

}  // namespace Framework
