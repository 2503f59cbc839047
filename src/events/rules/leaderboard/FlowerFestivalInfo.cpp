/*
 * Replaces the calendar's window by a period of the player's own once the event is joined. OnJoin
 * stores the period, and from Active on the end time and the check for being over follow it;
 * before that both come from DefaultInfo.
 */
#include "events/rules/leaderboard/FlowerFestivalInfo.h"

#include "player/config/ServerConfig.h"
#include "player/events/records/FlowerFestivalRecord.h"
#include "player/events/records/PersistHelper.h"

namespace Events {

using Foundation::DateTime;
using Player::ActivityState;
using Player::FlowerFestivalRecord;
using Player::PersistHelper;

DateTime FlowerFestivalInfo::GetActivityEndTime() const {
  if (GetState() < ActivityState::Active) return DefaultInfo::GetActivityEndTime();
  const auto& period = PersistHelper::Read<FlowerFestivalRecord>(GetType()).StateTimeRecord;
  return period ? period->ActivityEndDateTime : DateTime();
}

// A period that was opened by a clock far ahead would last until then.
bool FlowerFestivalInfo::IsOver(const DateTime& now) const {
  if (GetState() < ActivityState::Active) return DefaultInfo::IsOver(now);
  const auto& period = PersistHelper::Read<FlowerFestivalRecord>(GetType()).StateTimeRecord;
  // A joined event without a stored period counts as over, so it cannot run on without an end.
  if (!period) return true;
  const auto& [start, end] = *period;
  // For a period from 12:00 to 13:00, a clock at 11:30 is 30 minutes early and still accepted; at
  // 10:30 the 90 minutes exceed the length of 60, and the period is over.
  return now >= end || start - now > end - start;
}

void FlowerFestivalInfo::OnJoin() {
  const int minutes = Player::ServerConfig::GameIntValue("flower_festival_duration", 60);
  const DateTime now = DateTime::Now();
  PersistHelper::Edit<FlowerFestivalRecord>(GetType()).StateTimeRecord = {now,
                                                                          now.AddMinutes(minutes > 0 ? minutes : 60)};
}

}  // namespace Events
