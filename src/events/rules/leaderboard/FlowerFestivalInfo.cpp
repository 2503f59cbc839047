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

bool FlowerFestivalInfo::IsOver(const DateTime& now) const {
  return GetState() == ActivityState::Active ? now >= GetActivityEndTime() : DefaultInfo::IsOver(now);
}

void FlowerFestivalInfo::OnJoin() {
  const int minutes = Player::ServerConfig::GameIntValue("flower_festival_duration", 60);
  const DateTime now = DateTime::Now();
  PersistHelper::Edit<FlowerFestivalRecord>(GetType()).StateTimeRecord = {now,
                                                                          now.AddMinutes(minutes > 0 ? minutes : 60)};
}

}  // namespace Events
