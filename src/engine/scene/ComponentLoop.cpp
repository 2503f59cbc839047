/*
 * Calls the hooks of running components in the phases of a frame and carries out destruction at
 * its end. A component that begins to run is enlisted for the hooks its class overrides. When it
 * stops it stays listed and is passed over by its running flag until a sweep. End first destroys
 * what was put off, then sweeps, then deletes; the lists hold plain pointers, so the sweep must
 * come before the deletion.
 */
#include "engine/scene/ComponentLoop.h"

#include "engine/base/FrameLoop.h"
#include "engine/base/Routine.h"
#include "engine/device/AppEvents.h"
#include "engine/scene/Component.h"
#include "engine/scene/Node.h"

namespace Engine {

ComponentLoop& ComponentLoop::Instance() {
  static ComponentLoop& loop = *new ComponentLoop;  // outlives every static that still holds a node
  return loop;
}

ComponentLoop::ComponentLoop() {
  RoutineRunner::Shared();  // its end-of-frame step comes before ours
  FrameLoop& frame = FrameLoop::Instance();
  frame.At(FramePhase::Start).Add(Bind(this, &ComponentLoop::Start));
  frame.At(FramePhase::Update).Add(Bind(this, &ComponentLoop::Update));
  frame.At(FramePhase::LateUpdate).Add(Bind(this, &ComponentLoop::LateUpdate));
  frame.At(FramePhase::End).Add(Bind(this, &ComponentLoop::End));
  AppEvents& app = AppEvents::Instance();
  app.FocusChanged.Add(Bind(this, &ComponentLoop::Focus));
  // The event tells whether the application is visible, the hook whether it is paused, hence the
  // inversion.
  app.VisibilityChanged.Add([this](bool isVisible) { Pause(!isVisible); });
  app.Quitting.Add(Bind(this, &ComponentLoop::Quit));
}

void ComponentLoop::Enlist(Component* component) {
  const unsigned hooks = component->Class().Hooks;
  if (hooks & ComponentClass::Start) {
    // Switched off and on before its start, a component can stand here twice; Component::Start
    // ignores the second call.
    if (!component->_isStarted) _starting.push_back(component);
  } else {
    // Without an OnStart of its own it has nothing to wait for, and Update may call it at once.
    component->_isStarted = true;
  }
  // A component that stopped and runs again before a sweep is still in the lists and would
  // otherwise be called twice a frame.
  if (component->_isListed) return;
  component->_isListed = true;
  if (hooks & ComponentClass::Update) _updating.push_back(component);
  if (hooks & ComponentClass::LateUpdate) _lateUpdating.push_back(component);
  if (hooks & (ComponentClass::Focus | ComponentClass::Pause | ComponentClass::Quit)) _told.push_back(component);
}

void ComponentLoop::Start() {
  // Those that start hooks add start in the same frame.
  for (size_t i = 0; i < _starting.size(); ++i) _starting[i]->Start();
  _starting.clear();
}

void ComponentLoop::Update() {
  // The count is fixed first, so components enlisted by a hook are updated from the next frame on.
  // An index is used because enlisting may move the vector's storage.
  const size_t count = _updating.size();
  for (size_t i = 0; i < count; ++i) {
    Component* component = _updating[i];
    if (!component->_isRunning) {
      _needsSweep = true;
    } else if (component->_isStarted) {
      component->Run("OnUpdate", [component] { component->OnUpdate(); });
    }
  }
}

void ComponentLoop::LateUpdate() {
  const size_t count = _lateUpdating.size();
  for (size_t i = 0; i < count; ++i) {
    Component* component = _lateUpdating[i];
    component->Start();  // when it came after this frame's start hooks
    if (component->_isRunning) component->Run("OnLateUpdate", [component] { component->OnLateUpdate(); });
  }
}

void ComponentLoop::End() {
  // Hooks may destroy more.
  for (size_t i = 0; i < _endingComponents.size(); ++i) {
    if (Component* component = _endingComponents[i].Get()) component->DestroyNow();
  }
  for (size_t i = 0; i < _endingNodes.size(); ++i) {
    if (Node* node = _endingNodes[i].Get()) node->DestroyNow();
  }
  _endingComponents.clear();
  _endingNodes.clear();

  // Dead components must leave the lists even if no update has noticed that they stopped.
  if (_needsSweep || !_deadComponents.empty() || !_deadNodes.empty()) Sweep();
  // Taken out before deleting, so anything a destructor buries goes into the emptied lists and not
  // into the one being walked.
  const auto components = std::exchange(_deadComponents, {});
  const auto nodes = std::exchange(_deadNodes, {});
  for (Component* component : components) delete component;
  for (Node* node : nodes) delete node;
}

void ComponentLoop::Sweep() {
  _needsSweep = false;
  // One that stopped before its start is dropped; Enlist adds it again when it next runs, as it
  // still counts as not started.
  std::erase_if(_starting, [](const Component* each) { return !each->_isRunning; });
  for (auto* list : {&_updating, &_lateUpdating, &_told}) {
    // The flag must match the lists, or a component dropped here could never be enlisted again.
    for (Component* component : *list) component->_isListed = component->_isRunning;
  }
  for (auto* list : {&_updating, &_lateUpdating, &_told}) {
    std::erase_if(*list, [](const Component* each) { return !each->_isRunning; });
  }
}

template <class Call>
void ComponentLoop::Tell(unsigned hook, const char* name, Call call) {
  // A hook may enlist components and so move the list, hence the copy. One stopped by an earlier
  // hook is passed over by the check below.
  const auto told = _told;
  for (Component* component : told) {
    if (component->_isRunning && (component->Class().Hooks & hook)) component->Run(name, [&] { call(component); });
  }
}

void ComponentLoop::Focus(bool isFocused) {
  Tell(ComponentClass::Focus, "OnFocus", [=](Component* component) { component->OnFocus(isFocused); });
}

void ComponentLoop::Pause(bool isPaused) {
  Tell(ComponentClass::Pause, "OnPause", [=](Component* component) { component->OnPause(isPaused); });
}

void ComponentLoop::Quit() {
  Tell(ComponentClass::Quit, "OnQuit", [](Component* component) { component->OnQuit(); });
}

}  // namespace Engine
