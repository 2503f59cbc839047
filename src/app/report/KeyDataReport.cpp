/*
 * Compares running values such as level, playing time, clicks and purchases with thresholds from
 * the settings, and sends an event for each one reached. One check reports a threshold a single
 * time and leaves a mark in the settings; the other reports it again for every further such amount
 * and keeps the last value and the remainder. The threshold is part of both the event's name and
 * the saved key, so thresholds are tracked apart from each other.
 */
#include "app/report/KeyDataReport.h"

#include <cmath>

#include "foundation/settings/QVPreferences.h"
#include "player/Ferrule.h"
#include "player/config/ClientConfig.h"
#include "remote/analytics/ServerLog.h"

namespace App {

using Foundation::QVPreferences;
using Player::ClientConfig;

namespace {

using Thresholds = std::vector<int>;

void Report(const std::string& event) { Remote::ServerLog::Log(Remote::Platform::AF, event); }

void CheckThenReport(const std::string& savedKey, const std::string& event, int value, const Thresholds& thresholds) {
  for (const int threshold : thresholds) {
    const std::string number = std::to_string(threshold);
    // With 10, 15 and 20, a first value of 16 reports 10 and 15 and marks them. A later 17 reports
    // nothing, and 20 is still open.
    if (value < threshold || QVPreferences::HasKey(savedKey + number)) continue;
    Report(event + number);
    QVPreferences::SetInt(savedKey + number, 1);
  }
}

void CheckThenReportRepeated(const std::string& savedKey, const std::string& event, int value,
                             const Thresholds& thresholds) {
  for (const int threshold : thresholds) {
    const std::string key = savedKey + std::to_string(threshold);
    const std::string lastKey = key + "_SavedValueKey";
    const std::string restKey = key + "_SavedNeedHandleValueKey";
    // Growth is what was left over plus what has come since the last call. With threshold 10 and
    // nothing saved, 25 reports twice and leaves 5; a later 31 makes 5 + 31 - 25 = 11, reports
    // once and leaves 1. A falling value gives a negative remainder, which has to be made up
    // before the next report.
    const int growth = QVPreferences::GetInt(restKey) + value - QVPreferences::GetInt(lastKey);
    // A threshold of 0 would divide by zero, so it reports nothing and its growth is carried on
    // whole.
    const int times = threshold > 0 ? growth / threshold : 0;
    for (int i = 0; i < times; ++i) Report(event + std::to_string(threshold));
    QVPreferences::SetInt(lastKey, value);
    QVPreferences::SetInt(restKey, threshold != 0 ? growth % threshold : growth);
  }
}

// Counts one more under that key, from the install on.
int CountUp(const char* key) {
  const int count = QVPreferences::GetInt(key) + 1;
  QVPreferences::SetInt(key, count);
  return count;
}

// Rounded rather than cut, since a float product may lie just below the whole number: 2.99 has to
// become 299, not 298. Whole numbers are also what the remainder and the keys need.
int InHundredths(float value) { return static_cast<int>(std::nearbyint(value * 100)); }

Thresholds PurchaseThresholds(const char* key) {
  Thresholds thresholds;
  // In hundredths like the value they are compared with: 1, 3 and 5 become 100, 300 and 500, so
  // the events end in those numbers.
  for (const float value : ClientConfig::GameFloatArrayValue(key, {1, 3, 5})) thresholds.push_back(InHundredths(value));
  return thresholds;
}

}  // namespace

void KeyDataReport::Init() {
  // Static, because SetCurrent gets its address and the observer uses it long after Init has
  // returned.
  static KeyDataReport report;
  SetCurrent(&report);
  Player::Ferrule::AddObserver(
      "iap.iap_ltv", Engine::Action([] { report.CheckToReportIapLtv(Player::Ferrule::RootAttr().iap.iap_ltv); }));
}

void KeyDataReport::CheckToReportLevelPass(int levelIndex) {
  const Thresholds thresholds = ClientConfig::GameIntArrayValue("data_af_level_pass", {10, 15, 20});
  // The same thresholds go out under two event names, each with its own saved key, so that a mark
  // for one does not silence the other.
  CheckThenReport("KeyDataReport_KeyDataAfLevelPass", "data_af_level_pass_", levelIndex, thresholds);
  CheckThenReport("KeyDataReport_KeyDataAfLevelPassNew", "level_pass_", levelIndex, thresholds);
  CheckThenReportRepeated("KeyDataReport_KeyDataAfLevelPassRepeated", "level_pass_repeated_", levelIndex,
                          ClientConfig::GameIntArrayValue("data_af_level_pass_repeated", {10, 15, 20}));
}

void KeyDataReport::CheckToReportGameDuration(int seconds) {
  const Thresholds thresholds = ClientConfig::GameIntArrayValue("data_af_duration", {600, 900, 1200});
  CheckThenReport("KeyDataReport_KeyDataAfDuration", "data_af_duration_", seconds, thresholds);
  CheckThenReport("KeyDataReport_KeyDataAfDurationNew", "duration_", seconds, thresholds);
  // The last value is subtracted from this one, so the seconds must be a running total, not the
  // length of one session.
  CheckThenReportRepeated("KeyDataReport_KeyDataAfDurationRepeated", "duration_repeated_", seconds,
                          ClientConfig::GameIntArrayValue("data_af_duration_repeated", {600, 900, 1200}));
}

void KeyDataReport::CheckToReportRewardClick() {
  CheckThenReport("KeyAFDataReportHelperDataAfRewardClick", "reward_click_",
                  CountUp("KeyAFDataReportHelperAdRewardClick"),
                  ClientConfig::GameIntArrayValue("data_af_reward_click", {1, 2, 3}));
}

void KeyDataReport::CheckToReportInterstitial() {
  CheckThenReport("KeyAFDataReportHelperDataAfInterstitial", "interstitial_",
                  CountUp("KeyAFDataReportHelperDataAfInterstitial"),
                  ClientConfig::GameIntArrayValue("data_af_interstitial", {1, 2, 3}));
}

void KeyDataReport::CheckToReportIapLtv(float value) {
  // Held to the end of the method, so it spans the writes of both checks.
  const auto oneWrite = QVPreferences::Gather();
  CheckThenReport("KeyDataReport_KeyDataIapLtv", "iap_ltv_", InHundredths(value),
                  PurchaseThresholds("data_af_iap_ltv"));
  CheckThenReportRepeated("KeyDataReport_KeyDataIapLtvRepeated", "iap_ltv_repeated_", InHundredths(value),
                          PurchaseThresholds("data_af_iap_ltv_repeated"));
}

}  // namespace App
