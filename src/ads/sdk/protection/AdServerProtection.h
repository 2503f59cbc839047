#pragma once

#include "ads/sdk/protection/AdRiskService.h"
#include "ads/sdk/protection/IAdProtection.h"
#include "engine/base/Tracked.h"

namespace Ads {

// What the risk service says of the player. It is asked once in a run; until it answers, its last answer holds.
class AdServerProtection : public IAdProtection, public Engine::Tracked {
 public:
  explicit AdServerProtection(const AdRiskService& service);

  QVAdUserStatus GetUserAdStatus() const override;
  void SetUserAdStatusChangeListener(StatusListener listener) override { _statusListener = std::move(listener); }

 private:
  void OnAnswer(const Engine::WebAnswer& answer);

  int _state = 0;  // in the service's own numbers
  StatusListener _statusListener;
};

}  // namespace Ads
