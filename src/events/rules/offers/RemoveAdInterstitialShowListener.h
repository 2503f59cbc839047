#pragma once

namespace Events {

// Remembers on the device that the player has seen an interstitial advert. The adverts tell it.
class RemoveAdInterstitialShowListener {
 public:
  static void OnInterstitialShown();
  static bool HasShownInterstitial();
};

}  // namespace Events
