/*
 * Moves a component through its life by flags that are checked before each hook. Create needs a
 * node active in the tree, SyncRunning compares the wanted running state with the present one and
 * calls a hook only on a change, and DestroyNow ends it all. Frame hooks come from ComponentLoop,
 * where SyncRunning enlists the component.
 */
#include "engine/scene/Component.h"

#include "engine/base/Log.h"
#include "engine/base/Routine.h"
#include "engine/scene/ComponentLoop.h"
#include "engine/scene/DrawOrder.h"
#include "engine/scene/Node.h"

namespace Engine {

void Component::Report(const char* hook) const {
  // Works only inside a catch block, where Run calls it; elsewhere there is no current exception.
  Log::Exception(_class->Name + "." + hook + " of " + _owner->Path(), std::current_exception());
}

void Component::SetEnabled(bool isEnabled) {
  if (_isEnabled == isEnabled) return;
  _isEnabled = isEnabled;
  SyncRunning();
}

void Component::Create() {
  if (_isCreated || _isGone || !_owner->ActiveInTree()) return;
  _isCreated = true;
  Run("OnCreated", [this] { OnCreated(); });
}

void Component::SyncRunning() {
  const bool runs = _isEnabled && _isCreated && !_isGone && _owner->ActiveInTree();
  if (runs == _isRunning) return;
  // Stored before the hooks, so one that calls SetEnabled compares against the new state.
  _isRunning = runs;
  if (_class->IsDrawn || _class->IsSortingGroup) DrawOrder::Change();
  if (runs) {
    ComponentLoop::Instance().Enlist(this);
    Run("OnEnabled", [this] { OnEnabled(); });
  } else {
    Run("OnDisabled", [this] { OnDisabled(); });
  }
}

void Component::Start() {
  if (_isStarted || !_isRunning) return;
  _isStarted = true;
  Run("OnStart", [this] { OnStart(); });
}

RoutineHandle Component::StartRoutine(Routine routine) {
  if (!_owner->ActiveInTree()) {
    Log::Warn("A routine of " + _class->Name + " does not start: " + _owner->Path() + " is inactive");
    return {};
  }
  return _owner->StartRoutine(this, std::move(routine));
}

void Component::StopRoutines() { _owner->StopRoutines(this); }

void Component::Destroy() { ComponentLoop::Instance().EndLater(this); }

void Component::DestroyNow() {
  if (_isGone) return;
  // Set first: SyncRunning then sees a component that may not run and calls OnDisabled, and a hook
  // that destroys it again returns at once.
  _isGone = true;
  SyncRunning();
  StopRoutines();
  End();
  std::erase(_owner->_components, this);
  // The loop frees the memory at the end of a frame, as hooks of this component may still be on
  // the stack.
  ComponentLoop::Instance().Bury(this);
}

void Component::End() {
  if (_isCreated) Run("OnDestroyed", [this] { OnDestroyed(); });
  EndLife();
}

}  // namespace Engine
