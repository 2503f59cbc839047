#pragma once

#include <functional>

#include "engine/base/Delegate.h"
#include "engine/base/Routine.h"

namespace Foundation {

// Routines and delayed calls for code that has no scene component of its own. They outlive scenes. Main thread only.
class CoroutineUtil {
 public:
  static Engine::RoutineHandle StartCoroutine(Engine::Routine routine);  // an empty one gives an empty handle
  static void StopCoroutine(const Engine::RoutineHandle& routine);

  // Runs the action once after so many seconds of game time, the next frame at the earliest. A pending dispatch of
  // an equal action is cancelled first.
  static void DispatchAfter(float seconds, Engine::Action action);
  static void CancelDispatch(const Engine::Action& action);
};

// Routines whose failures are told to somebody.
class StaticCoroutineUtil {
 public:
  // routine: the Id of the one that failed, which may be one that the started routine awaited.
  using Done = std::function<void(const void* routine, const std::exception_ptr& exception)>;

  // done is called for each failing step; the routine that awaited the failing one goes on in the same frame.
  static Engine::RoutineHandle StartThrowingCoroutine(Engine::Routine routine, Done done);
};

}  // namespace Foundation
