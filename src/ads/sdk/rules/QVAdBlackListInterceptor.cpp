/*
 * Looks the device and its system up once, in the constructor, and keeps the blocked types of the
 * first matching row of each list. Later questions read just these two results, and either one is
 * enough to refuse. Without a match nothing is blocked.
 */
#include "ads/sdk/rules/QVAdBlackListInterceptor.h"

#include "ads/sdk/host/AdLogger.h"
#include "engine/base/Invariant.h"

namespace Ads {

namespace {
std::string Normal(const std::string& text) {
  return Engine::Invariant::ToLower(Engine::Invariant::Replace(text, " ", ""));
}
}  // namespace

bool QVAdBlockedTypes::Blocks(AdType type) const {
  switch (type) {
    case AdType::Banner: return AdBanner;
    case AdType::Interstitial: return AdInterstitial;
    case AdType::Reward: return AdReward;
  }
  return false;
}

std::string QVAdBlockedTypes::ToString() const {
  const auto text = [](bool isBlocked) { return std::string(isBlocked ? "True" : "False"); };
  return "AdBanner: " + text(AdBanner) + ", AdInterstitial: " + text(AdInterstitial) + ", AdReward: " + text(AdReward);
}

QVAdBlackListInterceptor::QVAdBlackListInterceptor(const std::string& brand, const std::string& model,
                                                   const std::string& osVersion,
                                                   const std::vector<QVAdBlackDeviceData>& devices,
                                                   const std::vector<QVAdBlackOsVersionData>& osVersions) {
  const std::string ownBrand = Normal(brand);
  const std::string ownModel = Normal(model);
  if (!ownBrand.empty() && !ownModel.empty()) {
    for (const auto& row : devices) {
      // The brand must be equal, the model need only begin alike: a row "Foo X1" also catches "foo
      // x10", as "foox10" starts with "foox1". An empty row model catches the whole brand.
      if (Normal(row.DeviceBrand) != ownBrand || !ownModel.starts_with(Normal(row.DeviceModel))) continue;
      _device = row.Blocked;
      AdLogger::Log("On the black list: " + row.ToString());
      break;
    }
  }

  if (osVersion == "-1") return;
  for (const auto& row : osVersions) {
    // The system version is compared as passed in, so it must already be lower case and without
    // blanks.
    if (Normal(row.OS) != osVersion) continue;
    _osVersion = row.Blocked;
    AdLogger::Log("On the black list: " + row.ToString());
    break;
  }
}

}  // namespace Ads
