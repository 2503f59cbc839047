#pragma once

#include "engine/base/Event.h"

namespace Foundation {

// Learns from the platform when the app moves between foreground and background.
class LifecyclePlatformApi {
 public:
  // isInGameScene: whether a level is open.
  using ObserverCallBack = Engine::Delegate<void(bool isInGameScene)>;

  virtual ~LifecyclePlatformApi() = default;
  virtual void Init() = 0;
  virtual void AddApplicationFromBackgroundToForegroundListener(ObserverCallBack listener) = 0;
  virtual void RemoveApplicationFromBackgroundToForegroundListener(const ObserverCallBack& listener) = 0;
  virtual void AddApplicationFromForegroundToBackgroundListener(ObserverCallBack listener) = 0;
  virtual void RemoveApplicationFromForegroundToBackgroundListener(const ObserverCallBack& listener) = 0;
  virtual bool IsApplicationInForeground() = 0;
  virtual bool IsMainActivityShowing() = 0;
};

}  // namespace Foundation
