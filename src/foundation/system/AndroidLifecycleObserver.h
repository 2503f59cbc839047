/*
 * Android implementation of LifecyclePlatformApi that keeps one event for each direction of the
 * move between foreground and background. Callers add and remove callbacks through the inherited
 * interface.
 */
#pragma once

#include <memory>

#include "foundation/system/LifecyclePlatformApi.h"

namespace Foundation {

class ILifecycleListener;

// Listens to the phone's side.
class AndroidLifecycleObserver : public LifecyclePlatformApi {
 public:
  void Init() override;
  void AddApplicationFromBackgroundToForegroundListener(ObserverCallBack listener) override;
  void RemoveApplicationFromBackgroundToForegroundListener(const ObserverCallBack& listener) override;
  void AddApplicationFromForegroundToBackgroundListener(ObserverCallBack listener) override;
  void RemoveApplicationFromForegroundToBackgroundListener(const ObserverCallBack& listener) override;
  bool IsApplicationInForeground() override;
  bool IsMainActivityShowing() override;

 private:
  class LifecycleListenerAdapter;

  // Both events carry one bool, to match ObserverCallBack: whether a level is open at the moment
  // of the move.
  Engine::Event<bool> _applicationFromBackgroundToForegroundAction;
  Engine::Event<bool> _applicationFromForegroundToBackgroundAction;
};

}  // namespace Foundation
