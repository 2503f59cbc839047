/*
 * Plans reminders for the coming days and sends them to the notification handler.
 * PrepareCommonLocalPush first fills _pushInfos and then empties it by sending. Two stored day
 * numbers steer the planning: one limits it to a single pass a day, the other tells how far
 * earlier passes have planned, so that a new pass adds just the missing days.
 */
#include "app/push/CommonNotificationCreator.h"

#include "app/push/LocalPushHandler.h"
#include "engine/base/Invariant.h"
#include "engine/base/RandomSource.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"
#include "player/Ferrule.h"
#include "player/config/ClientConfig.h"
#include "player/config/ConfigLevelListRawMeta.h"

namespace App {

using Foundation::DateTime;
using Foundation::QVPreferences;
using Player::ClientConfig;
using PushRow = Player::ConfigClientPushRawMeta;

namespace {

// Days are counted from the first start of the game, which is day 1.
constexpr const char* KeyLastHandledDay = "CommonNotificationCreatorKeyLastHandledDay";
constexpr const char* KeyLastScheduledDay = "CommonNotificationCreatorKeyLastScheduledDay";
constexpr int DaysAhead = 6;

std::vector<std::string> Times() { return ClientConfig::GameStringArrayValue("push_common_type_time", {"10:00"}); }

// The last level has the number of rows: with 50 rows, level 50 is still to play and 51 is not.
bool HasNextLevel() {
  const size_t levels = ClientConfig::GetRawMetas<Player::ConfigLevelListRawMeta>().size();
  return Player::Ferrule::RootAttr().level.current_level <= static_cast<int>(levels);
}

std::vector<const PushRow*> CommonRows() {
  auto rows = ClientConfig::GetRawMetas<PushRow>();
  std::erase_if(rows, [](const PushRow* row) { return row->Type != Player::PushType::Common; });
  return rows;
}

}  // namespace

void CommonNotificationCreator::PrepareCommonLocalPush() {
  // Comes before the day is marked as handled, so a player who turns the switch on later can still
  // get a plan on the same day.
  if (!LocalPushHandler::IsLocalPushSwitchOpen()) return;
  CreatePushRawMetas();
  Add();
}

void CommonNotificationCreator::CreatePushRawMetas() {
  const int today = Foundation::QVFAppInfo::GetLoginDaysAbsolute();
  if (QVPreferences::GetInt(KeyLastHandledDay) == today) return;
  // Set ahead of the early returns below, so a pass that ends in one is not repeated until the day
  // changes.
  QVPreferences::SetInt(KeyLastHandledDay, today);
  const auto rows = CommonRows();
  const auto times = Times();
  if (times.empty()) return;

  if (!HasNextLevel()) {  // all of them invite to one
    // Covers today and the 6 days after it, as far as planning reaches. Without the stored day, a
    // later pass starts again from tomorrow once there is a level.
    RemoveNotifications(DaysAhead);
    return QVPreferences::DeleteKey(KeyLastScheduledDay);
  }
  int lastPlanned = QVPreferences::GetInt(KeyLastScheduledDay);
  // Today's reminders come from an earlier pass and are withdrawn, now that the game has been
  // started; those of later days stay.
  if (lastPlanned >= today) RemoveNotifications(0);
  // Later ones were planned while the clock was ahead.
  if (lastPlanned < today || lastPlanned > today + DaysAhead) lastPlanned = today;
  // A first pass on day 1 plans days 2 to 7. If the next one is on day 3, the stored day is 7 and
  // it adds days 8 and 9.
  for (int day = lastPlanned + 1; day <= today + DaysAhead && !rows.empty(); ++day) {
    const DateTime date = DateTime::Now().AddDays(day - today);
    for (const std::string& time : times) {
      const DateTime moment = CombineTimeFromConfig(date, time);
      if (moment <= DateTime::Now()) continue;  // a time that cannot be read
      // Each moment draws its own row, so the same text can come up more than once.
      const auto row = Engine::RandomSource::Current().Below(static_cast<uint32_t>(rows.size()));
      _pushInfos.push_back(LocalPushInfo::CreatePushInfo(*rows[row], moment));
    }
  }
  QVPreferences::SetInt(KeyLastScheduledDay, today + DaysAhead);
  LocalPushHandler::ReportLocalPushRegister("cold_launch");
}

void CommonNotificationCreator::RemoveNotifications(int lastDay) {
  for (int day = 0; day <= lastDay; ++day) {
    for (const std::string& time : Times()) {
      // A reminder is found by its moment alone, so the moment has to be computed here exactly as
      // it was for planning.
      LocalPushHandler::CancelNotificationByTime(CombineTimeFromConfig(DateTime::Now().AddDays(day), time));
    }
  }
}

void CommonNotificationCreator::Add() {
  // The exchange leaves _pushInfos empty before anything is sent, so a second call does not send
  // the same reminders again.
  for (const LocalPushInfo& info : std::exchange(_pushInfos, {})) {
    LocalPushHandler::SendNotification(info.Title, info.Body, info.DeliveryTime, info.GetExtraData());
  }
}

DateTime CommonNotificationCreator::CombineTimeFromConfig(const DateTime& date, const std::string& time) {
  const auto parts = Engine::Invariant::Split(time, ':');
  // A part that is missing or not a number becomes -1 and fails the range check: "9:30" passes,
  // while "9", "24:00" and "10:60" do not.
  const int hour = Engine::Invariant::ToInt(parts.front()).value_or(-1);
  const int minute = parts.size() < 2 ? -1 : Engine::Invariant::ToInt(parts[1]).value_or(-1);
  if (hour >= 0 && hour < 24 && minute >= 0 && minute < 60) {
    return {date.Year(), date.Month(), date.Day(), hour, minute, 0, 0, Foundation::DateTimeKind::Local};
  }
  LocalPushHandler::LogError("pushTime: " + time + " is wrong");
  // The planning loop compares with a Now taken later, so this moment does not count as future and
  // gets no reminder.
  return DateTime::Now();
}

}  // namespace App
