/*
 * Turns a row of the surveys' table into a Survey. Only rows with a fixed entrance get a time
 * window; the player's status is read from the record at each call.
 */
#include "events/rules/survey/Survey.h"

#include <algorithm>

#include "foundation/log/LogManager.h"
#include "player/events/records/PersistHelper.h"

namespace Events {

using Foundation::DateTime;
using Player::SurveyChance;

namespace {

// A day as eight digits. An unreadable one is long past.
Player::LoopInfo ReadWindow(const std::string& startTime, int hours) {
  if (startTime.empty()) return {};
  DateTime start(2023, 1, 1);
  if (startTime.size() != 8 || !DateTime::TryParse(startTime, "yyyyMMdd", start)) {
    Foundation::LogManager::LogFatal("ConfigServerSurveyRawMeta StartTime: " + startTime + " invalid", nullptr,
                                     "UserSurveySystem", Foundation::FatalLevel::P3);
  }
  // Ten years, or 87600 hours, bound the duration, and a negative one becomes 0. "20250301" with
  // 48 hours runs from 1 March to 3 March 2025.
  constexpr int most = 10 * 365 * 24;
  return {0, start, start.AddHours(std::clamp(hours, 0, most))};
}

}  // namespace

Survey::Survey(const Player::ConfigServerSurveyRawMeta& row)
    : Meta{row.SurveyId, row.SurveyJsonId, row.GetReward(), row.Chance, row.SurveyChanceParam},
      Window(row.Chance == SurveyChance::FixedEntrance ? ReadWindow(row.StartTime, row.Duration) : Player::LoopInfo()),
      Priority(row.Priority) {}

Player::UserSurveyStatus Survey::GetStatus() const {
  const auto type = Player::ActivityType::UserSurvey;
  return Player::PersistHelper::Read<Player::UserSurveyRecord>(type).LoadUserSurveyStatus(Meta.SurveyId);
}

}  // namespace Events
