/*
 * Holds back banners and interstitials by comparing the current level with a start level from the
 * settings and, for interstitials, with the level stored when the day was first seen.
 */
#include "ads/game/policy/QVAdLevelInterceptor.h"

#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"
#include "player/Ferrule.h"
#include "player/config/ClientConfig.h"

namespace Ads {

using Foundation::QVPreferences;
using Player::ClientConfig;

namespace {
constexpr const char* LevelKey = "ad_today_unlock_level";
constexpr const char* DayKey = "ad_today_unlock_level_day";

int CurrentLevel() { return Player::Ferrule::RootAttr().level.current_level; }
}  // namespace

QVAdLevelInterceptor::QVAdLevelInterceptor() {
  const int day = Foundation::QVFAppInfo::GetDaysAfterInstall();
  // A day number of 0 equals the default, so HasKey is what makes a first run on that day store
  // its level.
  if (day != QVPreferences::GetInt(DayKey, 0) || !QVPreferences::HasKey(LevelKey)) {
    QVPreferences::SetInt(LevelKey, CurrentLevel());
    QVPreferences::SetInt(DayKey, day);
  }
  _todayUnlockLevel = QVPreferences::GetInt(LevelKey, CurrentLevel());
}

bool QVAdLevelInterceptor::OnAdShowInterceptor(AdType type, const std::string&) {
  if (type == AdType::Reward) return false;
  const bool isInterstitial = type == AdType::Interstitial;
  // With the default of 50 an interstitial is refused at level 50 and may pass from 51.
  if (CurrentLevel() <= ClientConfig::GameIntValue(KeyOf(type) + "_start_level", isInterstitial ? 50 : 0)) return true;
  const int wonToday = CurrentLevel() - _todayUnlockLevel;
  // If the day began at level 60, level 64 is refused and 65 passes.
  return isInterstitial && wonToday < ClientConfig::GameIntValue("daily_interstitial_start_level", 5);
}

}  // namespace Ads
