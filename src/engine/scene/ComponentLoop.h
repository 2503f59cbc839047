#pragma once

#include <vector>

#include "engine/base/Tracked.h"

namespace Engine {

class Component;
class Node;

// Runs the frame hooks of all components and ends what was destroyed. The memory of ended nodes and components stays
// until the end of the frame, so a hook may destroy anything, its own node included.
class ComponentLoop : public Tracked {
 public:
  static ComponentLoop& Instance();

 private:
  friend class Component;
  friend class Node;

  ComponentLoop();
  void Enlist(Component* component);
  void EndLater(Node* node) { _endingNodes.push_back(node); }
  void EndLater(Component* component) { _endingComponents.push_back(component); }
  void Bury(Node* node) { _deadNodes.push_back(node); }
  void Bury(Component* component) { _deadComponents.push_back(component); }

  void Start();
  void Update();
  void LateUpdate();
  void End();
  void Sweep();  // takes stopped components off the lists
  void Focus(bool isFocused);
  void Pause(bool isPaused);
  void Quit();
  template <class Call>
  void Tell(unsigned hook, const char* name, Call call);

  std::vector<Component*> _starting;
  std::vector<Component*> _updating;
  std::vector<Component*> _lateUpdating;
  std::vector<Component*> _told;  // of focus, pause and quit
  bool _needsSweep = false;

  std::vector<Ref<Node>> _endingNodes;
  std::vector<Ref<Component>> _endingComponents;
  std::vector<Node*> _deadNodes;
  std::vector<Component*> _deadComponents;
};

}  // namespace Engine
