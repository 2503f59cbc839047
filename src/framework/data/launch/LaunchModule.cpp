/*
 * Times one start-up step, from the call that creates its routine until the step calls Finish.
 */
#include "framework/data/launch/LaunchModule.h"

namespace Framework {

Engine::Routine LaunchModule::DoLaunchCoroutine(FinishCallback callback) {
  _callback = std::move(callback);
  _start = std::chrono::steady_clock::now();
  _state = LaunchState::Ongoing;
  return Launch();
}

void LaunchModule::Finish(LaunchState end) {
  using namespace std::chrono;
  _state = end;
  const auto elapsed = duration_cast<nanoseconds>(steady_clock::now() - _start);
  // In units of 100 nanoseconds: 2 ms are 2000000 ns and give 20000.
  _callback(*this, {elapsed.count() / 100});
}

}  // namespace Framework
