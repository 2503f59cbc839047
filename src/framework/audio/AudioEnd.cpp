/*
 * Starts a coroutine that waits and then calls the action.
 */
#include "framework/audio/AudioEnd.h"

#include "foundation/threading/CoroutineUtil.h"

namespace Framework {

namespace {
// Taken by value, so the action lives in the coroutine's own frame during the wait.
Engine::Routine WaitForEnd(float seconds, Engine::Action action) {
  co_await Engine::Seconds(seconds);
  co_await Engine::NextFrame();
  action();
}
}  // namespace

Engine::RoutineHandle AfterClip(float seconds, Engine::Action action) {
  return Foundation::CoroutineUtil::StartCoroutine(WaitForEnd(seconds, std::move(action)));
}

}  // namespace Framework
