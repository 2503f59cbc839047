/*
 * Keeps an interstitial at a distance from the last interstitial and the last reward advert. The
 * listener methods store the time of each as text under its own key, and the interceptor compares
 * both with pauses from the client's table.
 */
#include "ads/game/policy/QVAdInterstitialIntervalInterceptor.h"

#include "ads/sdk/host/AdLogger.h"
#include "engine/base/Invariant.h"
#include "foundation/data/DateTimeUtils.h"
#include "foundation/settings/QVPreferences.h"
#include "player/config/ClientConfig.h"

namespace Ads {

using Foundation::DateTimeUtils;
using Foundation::QVPreferences;

namespace {

// A text that is no number counts as never, and so does a time that is still to come: the clock was ahead.
bool IsWithin(const std::string& setting, int seconds, const char* lastTimeKey) {
  const int64_t last = Engine::Invariant::ToLong(QVPreferences::GetString(lastTimeKey, "0")).value_or(0);
  // The setting is in seconds and the clock in milliseconds: 120 becomes 120000. The 64-bit factor
  // keeps a large setting from overflowing.
  const int64_t pause = int64_t{1000} * Player::ClientConfig::GameIntValue(setting, seconds);
  const int64_t passed = DateTimeUtils::GetCurrentTimestamp() - last;
  // With a pause of 120000, 119999 passed still holds the advert back and 120000 lets it show.
  return passed >= 0 && passed < pause;
}

void Store(const char* lastTimeKey, const std::string& what) {
  const std::string now = std::to_string(DateTimeUtils::GetCurrentTimestamp());
  QVPreferences::SetString(lastTimeKey, now);
  AdLogger::Log("-->>" + what + " last show time: " + now);
}

}  // namespace

bool QVAdInterstitialIntervalInterceptor::OnAdShowInterceptor(AdType type, const std::string&) {
  // 120 and 15 seconds are defaults for when the table has no value.
  return type == AdType::Interstitial &&
         (IsWithin("interstitial_interstitial_interval", 120, INTERSTITIAL_AD_LAST_SHOW_TIME) ||
          IsWithin("interstitial_reward_interval", 15, REWARD_AD_LAST_SHOW_TIME));
}

void QVAdInterstitialIntervalInterceptor::OnAdWillShow(AdType type, const std::string&) {
  if (type == AdType::Interstitial) Store(INTERSTITIAL_AD_LAST_SHOW_TIME, "interstitial");
}

void QVAdInterstitialIntervalInterceptor::OnAdDisplayed(const QVAdInfo& info) {
  if (info.AdType == AdType::Reward) Store(REWARD_AD_LAST_SHOW_TIME, "reward");
}

}  // namespace Ads
