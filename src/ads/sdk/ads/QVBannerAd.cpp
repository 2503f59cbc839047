/*
 * Passes each banner operation on to the mediation service, which knows the banner by its ad unit
 * ID; the object itself keeps only what its base class holds.
 */
#include "ads/sdk/ads/QVBannerAd.h"

namespace Ads {

using Engine::AdMediation;

QVBannerAd::QVBannerAd(const std::string& adUnitID) : QVAd(adUnitID) { AdMediation::Current().CreateBanner(adUnitID); }

void QVBannerAd::SetAdPlacement(const std::string& placement) {
  // The base keeps the placement for AdPlacement(), and the service needs its own copy because
  // ShowBanner is not given one.
  QVAd::SetAdPlacement(placement);
  AdMediation::Current().SetBannerPlacement(AdUnitID(), placement);
}

void QVBannerAd::Load() { AdMediation::Current().Load(Engine::AdFormat::Banner, AdUnitID()); }

void QVBannerAd::Show() { AdMediation::Current().ShowBanner(AdUnitID()); }

void QVBannerAd::Hide() { AdMediation::Current().HideBanner(AdUnitID()); }

void QVBannerAd::Destroy() { AdMediation::Current().DestroyBanner(AdUnitID()); }

}  // namespace Ads
