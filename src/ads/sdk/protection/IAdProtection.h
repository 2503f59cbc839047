#pragma once

#include "ads/sdk/protection/QVAdUserStatus.h"
#include "engine/base/Delegate.h"

namespace Ads {

// Judges the player's clicks. By itself it suspects nobody.
class IAdProtection {
 public:
  using StatusListener = Engine::Delegate<void(QVAdUserStatus)>;

  virtual ~IAdProtection() = default;
  virtual QVAdUserStatus GetUserAdStatus() const { return QVAdUserStatus::Normal; }
  virtual void SetUserAdStatusChangeListener(StatusListener) {}
};

}  // namespace Ads
