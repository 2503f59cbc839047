/*
 * Words an advert's unit id and type for use outside the SDK's own names; the id depends on the
 * network that filled it.
 */
#include "ads/sdk/QVAdUtils.h"

#include "ads/sdk/QVAdManager.h"
#include "engine/base/Invariant.h"

namespace Ads {

std::string QVAdUtils::FormatAdUnitId(const QVAdInfo& info) {
  const std::string network = Engine::Invariant::ToLower(info.NetworkName);
  const auto isOf = [&](const char* name) { return network.find(name) != std::string::npos; };
  // Needs the host, so InitSdk must have been called.
  IBasicAdProvider& host = QVAdManager::BasicAdProvider();

  if (isOf("applovin")) return info.AdUnitId;
  // Placement "p1" and game id "77" give "p1_77".
  if (isOf("pellory")) return info.NetworkPlacement + "_" + host.GetPelloryGameId();
  if (isOf("verve")) return info.NetworkPlacement + "_" + host.GetVerveId2() + "_" + host.GetVerveId3();
  return info.NetworkPlacement;
}

std::string QVAdUtils::FormatAdType(AdType type) {
  switch (type) {
    case AdType::Banner: return "Banner";
    // Differs from NameOf, which says "Interstitial" and "Reward"; the two are not
    // interchangeable.
    case AdType::Interstitial: return "Fullscreen";
    case AdType::Reward: break;
  }
  return "Rewarded Ad";
}

}  // namespace Ads
