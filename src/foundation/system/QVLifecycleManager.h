#pragma once

#include <functional>
#include <memory>

#include "engine/base/Event.h"

namespace Foundation {

class LifecyclePlatformApi;

// Tells when the app goes to the background and comes back. The actions of the current thread run at once, where the
// platform reports the move (here the main thread); those of the main thread run there in the next frame.
class QVLifecycleManager {
 public:
  using Action = Engine::Delegate<void(bool isInGameScene)>;

  static QVLifecycleManager& Instance();

  void AddApplicationToForegroundOnMainThreadAction(Action action);
  void RemoveApplicationToForegroundOnMainThreadAction(const Action& action);
  void AddApplicationToForegroundOnCurrentThreadAction(Action action);
  void RemoveApplicationToForegroundOnCurrentThreadAction(const Action& action);
  void AddApplicationToBackgroundOnMainThreadAction(Action action);
  void RemoveApplicationToBackgroundOnMainThreadAction(const Action& action);
  void AddApplicationToBackgroundOnCurrentThreadAction(Action action);
  void RemoveApplicationToBackgroundOnCurrentThreadAction(const Action& action);

  // Runs the action on a thread of its own.
  static void StartActionInNewAndroidThread(std::function<void()> action);

 private:
  using Actions = Engine::Event<bool>;

  QVLifecycleManager();
  void OnToForeground(bool isInGameScene);
  void OnToBackground(bool isInGameScene);
  static void Report(Actions& onMainThread, Actions& onCurrentThread, bool isInGameScene, const char* failure);

  std::unique_ptr<LifecyclePlatformApi> _platformApi;
  Actions _applicationFromBackToForeAction;
  Actions _applicationFromBackToForeOnCurrentThreadAction;
  Actions _applicationFromForeToBackAction;
  Actions _applicationFromForeToBackOnCurrentThreadAction;
};

}  // namespace Foundation
