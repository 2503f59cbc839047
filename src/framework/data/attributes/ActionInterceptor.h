#pragma once

#include <functional>
#include <string>

#include "framework/data/attributes/ActionCollection.h"

namespace Framework {

class AttrChangeManager;

// Runs named actions with change tracking: what succeeds is saved, then told to observers; what fails is undone.
// Actions may run others by name, and observers may run actions of their own.
class ActionInterceptor {
 public:
  // save: writes the tree; throws when it cannot.
  ActionInterceptor(const ActionCollection& actions, AttrChangeManager& changes, std::function<void()> save)
      : _actions(actions), _changes(changes), _save(std::move(save)) {}

  // Answers whether the action succeeded. Only the failure of an observer reaches the caller.
  bool DoAction(const std::string& name, const ActionArguments& arguments);

 private:
  const ActionCollection& _actions;
  AttrChangeManager& _changes;
  std::function<void()> _save;
};

}  // namespace Framework
