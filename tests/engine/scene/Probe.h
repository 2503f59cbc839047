/*
 * Gives tests a component that logs its hooks in one list for all instances, so their order can be
 * compared across nodes. Then lets a test act from inside a hook.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/Node.h"

// Writes down which of its hooks ran, as "created Name".
class Probe : public Engine::Component {
 public:
  static inline std::vector<std::string> Calls;
  static std::vector<std::string> Take() { return std::exchange(Calls, {}); }

  void OnCreated() override { Note("created"); }
  void OnEnabled() override { Note("enabled"); }
  void OnStart() override { Note("start"); }
  void OnUpdate() override { Note("update"); }
  void OnLateUpdate() override { Note("late"); }
  void OnDisabled() override { Note("disabled"); }
  void OnDestroyed() override { Note("destroyed"); }

  std::function<void(const std::string& hook)> Then;

 private:
  void Note(const std::string& hook) {
    // Written first, so the entry exists even when Then throws.
    Calls.push_back(hook + " " + Owner()->Name());
    if (Then) Then(hook);
  }
};
