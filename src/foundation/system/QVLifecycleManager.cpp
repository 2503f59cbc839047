#include "foundation/system/QVLifecycleManager.h"

#include <thread>

#include "engine/base/Log.h"
#include "foundation/log/LogManager.h"
#include "foundation/system/AndroidLifecycleObserver.h"
#include "foundation/threading/Loom.h"

namespace Foundation {

QVLifecycleManager& QVLifecycleManager::Instance() {
  static auto* manager = new QVLifecycleManager;
  return *manager;
}

QVLifecycleManager::QVLifecycleManager() : _platformApi(std::make_unique<AndroidLifecycleObserver>()) {
  _platformApi->Init();
  _platformApi->AddApplicationFromBackgroundToForegroundListener(
      Engine::Bind(this, &QVLifecycleManager::OnToForeground));
  _platformApi->AddApplicationFromForegroundToBackgroundListener(
      Engine::Bind(this, &QVLifecycleManager::OnToBackground));
}

void QVLifecycleManager::OnToForeground(bool isInGameScene) {
  Report(_applicationFromBackToForeAction, _applicationFromBackToForeOnCurrentThreadAction, isInGameScene,
         "QVLifecycleManager To Foreground Crash ");
}

void QVLifecycleManager::OnToBackground(bool isInGameScene) {
  Report(_applicationFromForeToBackAction, _applicationFromForeToBackOnCurrentThreadAction, isInGameScene,
         "QVLifecycleManager To Background Crash");
}

void QVLifecycleManager::Report(Actions& onMainThread, Actions& onCurrentThread, bool isInGameScene,
                                const char* failure) {
  if (!onMainThread.IsEmpty()) {
    Loom::QueueOnMainThread([&onMainThread, isInGameScene] { onMainThread(isInGameScene); });
  }
  LogManager::Guard(failure, LogModules::SessionMgr, FatalLevel::P1, [&] { onCurrentThread(isInGameScene); });
}

void QVLifecycleManager::StartActionInNewAndroidThread(std::function<void()> action) {
  if (!action) return;
  std::thread([action = std::move(action)] { Engine::Guarded("platform thread", action); }).detach();
}

void QVLifecycleManager::AddApplicationToForegroundOnMainThreadAction(Action action) {
  _applicationFromBackToForeAction.Add(std::move(action));
}
void QVLifecycleManager::RemoveApplicationToForegroundOnMainThreadAction(const Action& action) {
  _applicationFromBackToForeAction.Remove(action);
}
void QVLifecycleManager::AddApplicationToForegroundOnCurrentThreadAction(Action action) {
  _applicationFromBackToForeOnCurrentThreadAction.Add(std::move(action));
}
void QVLifecycleManager::RemoveApplicationToForegroundOnCurrentThreadAction(const Action& action) {
  _applicationFromBackToForeOnCurrentThreadAction.Remove(action);
}
void QVLifecycleManager::AddApplicationToBackgroundOnMainThreadAction(Action action) {
  _applicationFromForeToBackAction.Add(std::move(action));
}
void QVLifecycleManager::RemoveApplicationToBackgroundOnMainThreadAction(const Action& action) {
  _applicationFromForeToBackAction.Remove(action);
}
void QVLifecycleManager::AddApplicationToBackgroundOnCurrentThreadAction(Action action) {
  _applicationFromForeToBackOnCurrentThreadAction.Add(std::move(action));
}
void QVLifecycleManager::RemoveApplicationToBackgroundOnCurrentThreadAction(const Action& action) {
  _applicationFromForeToBackOnCurrentThreadAction.Remove(action);
}

}  // namespace Foundation
