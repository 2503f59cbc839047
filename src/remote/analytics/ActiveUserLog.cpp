/*
 * Keeps three sums of seconds in the settings, where they outlive the process. UpdateData adds the
 * same amount to all of them, and ClearData sets back those whose period is over. The static
 * fields are a mere snapshot: they change only when ActiveUserLifetime is called, not with the
 * sums.
 */
#include "remote/analytics/ActiveUserLog.h"

#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"

namespace Remote {

using Foundation::QVPreferences;

namespace {
constexpr const char* LastLoginDays = "kLastLoginDays";
constexpr const char* Lifetime = "active_user_lifetime";
constexpr const char* Week = "activate_user_week";
constexpr const char* Day = "activate_user_day";

void AddTo(const char* key, int second) { QVPreferences::SetInt(key, QVPreferences::GetInt(key, 0) + second); }
}  // namespace

void ActiveUserLog::UpdateData(int second) {
  SaveLCumulativeime(second);
  SaveWCumulativeime(second);
  SaveDCumulativeime(second);
}

void ActiveUserLog::ActiveUserLifetime() {
  LCumulativeime = GetLCumulativeime();
  WCumulativeime = GetWCumulativeime();
  DCmulativeime = GetDCumulativeime();
}

int ActiveUserLog::GetLCumulativeime() { return QVPreferences::GetInt(Lifetime, 0); }
int ActiveUserLog::GetWCumulativeime() { return QVPreferences::GetInt(Week, 0); }
int ActiveUserLog::GetDCumulativeime() { return QVPreferences::GetInt(Day, 0); }
void ActiveUserLog::SaveLCumulativeime(int second) { AddTo(Lifetime, second); }
void ActiveUserLog::SaveWCumulativeime(int second) { AddTo(Week, second); }
void ActiveUserLog::SaveDCumulativeime(int second) { AddTo(Day, second); }
void ActiveUserLog::ClearWCumulativeime() { QVPreferences::SetInt(Week, 0); }
void ActiveUserLog::ClearDCumulativeime() { QVPreferences::SetInt(Day, 0); }
int ActiveUserLog::GetLastLoginDay() { return QVPreferences::GetInt(LastLoginDays, 0); }
void ActiveUserLog::SaveLastLoginDay(int days) { QVPreferences::SetInt(LastLoginDays, days); }

// Does not check whether the day is new: each call empties the day's sum, so call it once per day.
void ActiveUserLog::ClearData() {
  ClearDCumulativeime();
  const int days = Foundation::QVFAppInfo::GetDaysAfterInstall();
  // The week ends after a gap of 7 days or on a multiple of 7. Last login 3 and today 11 clear it,
  // as the gap is 8; so does day 14 after day 13. Day 0 keeps it. The new day is saved last,
  // because the gap needs the old one.
  if (days != 0 && (days - GetLastLoginDay() >= 7 || days % 7 == 0)) ClearWCumulativeime();
  SaveLastLoginDay(days);
}

}  // namespace Remote
