#pragma once

#include "ads/sdk/ads/QVAd.h"

namespace Ads {

// An advert that the player watches for a reward.
class QVRewardedAd : public QVAd {
 public:
  using QVAd::QVAd;

  void Load() override { Engine::AdMediation::Current().Load(Engine::AdFormat::Rewarded, AdUnitID()); }
  void Show() override { Engine::AdMediation::Current().Show(Engine::AdFormat::Rewarded, AdUnitID(), AdPlacement()); }
};

}  // namespace Ads
