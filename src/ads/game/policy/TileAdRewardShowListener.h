#pragma once

#include "ads/sdk/listeners/QVAdRewardShowListener.h"
#include "engine/base/Delegate.h"

namespace Ads {

// Pays for an advert that was watched to its end, and tells the player why there is nothing otherwise.
class TileAdRewardShowListener : public QVAdRewardShowListener {
 public:
  explicit TileAdRewardShowListener(Engine::Action successAction) : _successAction(std::move(successAction)) {}

  void OnRewardNotReady() override;
  void OnRewardedReceived() override { _successAction(); }
  void OnRewardCloseBeforeRewarded() override;

 private:
  Engine::Action _successAction;
};

}  // namespace Ads
