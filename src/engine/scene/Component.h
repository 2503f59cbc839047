#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "engine/base/Routine.h"
#include "engine/base/Tracked.h"
#include "engine/scene/ComponentClass.h"

namespace Engine {

class Node;

// A piece of behaviour or looks on a node. Derive from it, override the hooks that are needed, describe the fields
// that templates and copies set. Hooks need not call those of Component. Only the hooks of the frame that a class
// overrides cost anything. A hook that throws is logged and ends only itself.
class Component : public Tracked {
 public:
  virtual void OnCreated() {}     // once, when its node is first active in the tree
  virtual void OnEnabled() {}     // each time it becomes enabled on an active node
  virtual void OnStart() {}       // once, before its first update
  virtual void OnUpdate() {}      // each frame
  virtual void OnLateUpdate() {}  // each frame, after tweens and clips
  virtual void OnDisabled() {}
  virtual void OnDestroyed() {}  // only when OnCreated has run
  virtual void OnFocus(bool /*isFocused*/) {}
  virtual void OnPause(bool /*isPaused*/) {}  // the application goes to the background or comes back
  virtual void OnQuit() {}

  Node* Owner() const { return _owner; }
  const ComponentClass& Class() const { return *_class; }
  // Tells components of one class on one node apart: "TweenAnimation:appear" in a template.
  const std::string& Id() const { return _id; }
  void SetId(std::string id) { _id = std::move(id); }

  // Its own switch; IsRunning: that and its node active in the tree.
  bool IsEnabled() const { return _isEnabled; }
  void SetEnabled(bool isEnabled);
  bool IsRunning() const { return _isRunning; }

  // Ends when the node goes inactive in the tree or the component is destroyed; does not start on an inactive node.
  RoutineHandle StartRoutine(Routine routine);
  void StopRoutines();

  void Destroy();  // at the end of the frame
  void DestroyNow();

 private:
  friend class Node;
  friend class ComponentLoop;
  friend struct CopiedGroup;

  void Create();
  void SyncRunning();  // enabled and disabled hooks, as its switch and its node ask for
  void Start();
  void End();
  template <class Hook>
  void Run(const char* name, Hook hook);
  void Report(const char* hook) const;

  Node* _owner = nullptr;
  const ComponentClass* _class = nullptr;
  std::string _id;
  bool _isEnabled = true;
  bool _isCreated = false;
  bool _isRunning = false;
  bool _isStarted = false;
  bool _isListed = false;  // in the lists of the frame's hooks
  bool _isGone = false;
  mutable Component* _copy = nullptr;  // while it is being copied
};

template <class Hook>
void Component::Run(const char* name, Hook hook) {
  try {
    hook();
  } catch (...) {
    Report(name);
  }
}

}  // namespace Engine
