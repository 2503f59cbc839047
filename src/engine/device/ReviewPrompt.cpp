/*
 * Answers a request with false and a showing with its close, both through the main thread.
 */
#include "engine/device/ReviewPrompt.h"

#include "engine/base/MainThread.h"

namespace Engine {

void ReviewPrompt::Request(Delegate<void(bool)> answered) {
  MainThread::Post([answered = std::move(answered)] { answered(false); });
}

void ReviewPrompt::Show(Action closed) { MainThread::Post(std::move(closed)); }

}  // namespace Engine
