/*
 * Counts displayed adverts per type in the preferences and refuses a type once its count reaches
 * the daily limit; the constructor clears the counts on a new day, and OnAdDisplayed raises them.
 */
#include "ads/game/policy/QVAdTypeShowLimitCountInterceptor.h"

#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"
#include "player/config/ClientConfig.h"
#include "remote/analytics/ServerLog.h"

namespace Ads {

using Foundation::QVPreferences;

namespace {
constexpr const char* CountedDayKey = "ad_show_limit_day_key";

std::string CountKey(AdType type) { return "max_limit_" + NameOf(type) + "_count"; }
int LimitOf(AdType type) { return Player::ClientConfig::GameIntValue(KeyOf(type) + "_daily_show_limit", 400); }
}  // namespace

QVAdTypeShowLimitCountInterceptor::QVAdTypeShowLimitCountInterceptor() {
  const int day = Foundation::QVFAppInfo::GetDaysAfterInstall();
  // The default of -1 differs from day 0, so the first run also sets up its counts.
  if (day == QVPreferences::GetInt(CountedDayKey, -1)) return;
  for (const AdType type : {AdType::Interstitial, AdType::Reward, AdType::Banner}) {
    QVPreferences::SetInt(CountKey(type), 0);
  }
  // Written after the counts, so a run cut off inside the loop clears them again at the next
  // start.
  QVPreferences::SetInt(CountedDayKey, day);
}

void QVAdTypeShowLimitCountInterceptor::OnAdDisplayed(const QVAdInfo& info) {
  const int count = QVPreferences::GetInt(CountKey(info.AdType), 0) + 1;
  QVPreferences::SetInt(CountKey(info.AdType), count);
  // With a limit of 400 the 400th display is logged and the 401st is not.
  if (count != LimitOf(info.AdType)) return;
  Remote::ServerLog::Log(Remote::Platform::ES, "ad_daily_show_limit", {{"ad_type", NameOf(info.AdType)}});
}

bool QVAdTypeShowLimitCountInterceptor::OnAdLoadInterceptor(AdType type) {
  return QVPreferences::GetInt(CountKey(type), 0) >= LimitOf(type);
}

}  // namespace Ads
