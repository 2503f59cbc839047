#pragma once

#include "ads/sdk/ads/QVAd.h"

namespace Ads {

// An advert that fills the screen between two parts of the game.
class QVInterstitialAd : public QVAd {
 public:
  using QVAd::QVAd;

  void Load() override { Engine::AdMediation::Current().Load(Engine::AdFormat::Interstitial, AdUnitID()); }
  void Show() override {
    Engine::AdMediation::Current().Show(Engine::AdFormat::Interstitial, AdUnitID(), AdPlacement());
  }
};

}  // namespace Ads
