/*
 * Translates advert types into names, setting keys and the mediation service's formats, and back.
 * FormatOf and TypeOf undo each other for all three types.
 */
#include "ads/sdk/AdType.h"

#include "engine/base/Invariant.h"

namespace Ads {

std::string NameOf(AdType type) {
  switch (type) {
    case AdType::Banner: return "Banner";
    case AdType::Interstitial: return "Interstitial";
    case AdType::Reward: return "Reward";
  }
  // Reached only by a number outside the enum; KeyOf then gives an empty text too.
  return "";
}

std::string KeyOf(AdType type) { return Engine::Invariant::ToLower(NameOf(type)); }

Engine::AdFormat FormatOf(AdType type) {
  switch (type) {
    case AdType::Banner: return Engine::AdFormat::Banner;
    case AdType::Interstitial: return Engine::AdFormat::Interstitial;
    // Reward leaves the switch, so it shares the last return with any value outside the enum.
    case AdType::Reward: break;
  }
  return Engine::AdFormat::Rewarded;
}

AdType TypeOf(Engine::AdFormat format) {
  switch (format) {
    case Engine::AdFormat::Banner: return AdType::Banner;
    case Engine::AdFormat::Interstitial: return AdType::Interstitial;
    case Engine::AdFormat::Rewarded: break;
  }
  return AdType::Reward;
}

}  // namespace Ads
