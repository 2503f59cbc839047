#pragma once

#include "ads/sdk/ads/QVAd.h"

namespace Ads {

// A strip at the bottom of the screen. It begins to load when it is made, and refreshes itself.
class QVBannerAd : public QVAd {
 public:
  explicit QVBannerAd(const std::string& adUnitID);

  void SetAdPlacement(const std::string& placement) override;
  void Load() override;
  void Show() override;
  virtual void Hide();
  virtual void Destroy();
};

}  // namespace Ads
