/*
 * Holds back adverts until enough time has been played, in total or today, by comparing the
 * session manager's milliseconds with a setting in minutes; reward adverts pass both checks.
 */
#include "ads/game/policy/QVAdSessionTimeInterceptor.h"

#include "foundation/data/DateTimeUtils.h"
#include "foundation/system/QVFSessionMgr.h"
#include "player/config/ClientConfig.h"

namespace Ads {

using Foundation::QVFSessionMgr;

namespace {
// milliseconds: played so far. key: the setting that says from how many minutes on.
bool IsBefore(const std::string& key, int otherwise, int64_t milliseconds) {
  // With a setting of 50, 49 minutes is too early and exactly 50 is enough; a setting of 0 holds
  // back nothing.
  return milliseconds < Player::ClientConfig::GameIntValue(key, otherwise) * Foundation::DateTimeUtils::OneMinute;
}
}  // namespace

bool QVAdSessionTimeInterceptor::OnAdShowInterceptor(AdType type, const std::string&) {
  return type != AdType::Reward && IsBefore(KeyOf(type) + "_start_time", type == AdType::Interstitial ? 50 : 0,
                                            QVFSessionMgr::Instance()->GetTotalSessionTime());
}

bool QVAdInterstitialDailySessionTimeInterceptor::OnAdShowInterceptor(AdType type, const std::string&) {
  return type == AdType::Interstitial &&
         IsBefore("daily_interstitial_start_time", 0, QVFSessionMgr::Instance()->GetTodaySessionTime());
}

}  // namespace Ads
