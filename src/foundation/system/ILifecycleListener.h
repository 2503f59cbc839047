#pragma once

#include <string>

namespace Foundation {

// Told by the phone's side of each move of the app; isInGameScene: whether a level is open.
class ILifecycleListener {
 public:
  virtual ~ILifecycleListener() = default;
  virtual void OnApplicationFromBackgroundToForeground(bool isInGameScene) = 0;
  virtual void OnApplicationFromForegroundToBackground(bool isInGameScene) = 0;
  virtual void OnMainActivityFirstStart() {}
  virtual void OnMainActivityStart() {}
  virtual void OnMainActivityStop() {}
  virtual void OnAdActivityStart(const std::string& /*adClass*/) {}
  virtual void OnAdActivityStop(const std::string& /*adClass*/) {}
};

}  // namespace Foundation
