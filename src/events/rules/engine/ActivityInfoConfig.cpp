/*
 * Ties each live event to the rules that run it, in one fixed table. A row holds an instance of
 * one of two function templates, so building the table makes neither records nor systems; that
 * happens when MakeSystem is called with the event's meta. ActivityManager walks the rows from top
 * to bottom, so moving a row changes when its event starts.
 */
#include "events/rules/engine/ActivityInfoConfig.h"

#include "events/rules/leaderboard/FlowerFestivalSystem.h"
#include "events/rules/leaderboard/GoldenCupSystem.h"
#include "events/rules/offers/NoviceIceBreakingSystem.h"
#include "events/rules/offers/RemoveAdSystem.h"
#include "events/rules/offers/WeekendDealSystem.h"
#include "events/rules/race/WaterRaceSystem.h"
#include "events/rules/survey/UserSurveySystem.h"
#include "events/rules/track/BountyTreasureSystem.h"
#include "events/rules/track/TilePassSystem.h"
#include "player/events/records/BountyTreasureRecord.h"
#include "player/events/records/FlowerFestivalRecord.h"
#include "player/events/records/GoldenCupRecord.h"
#include "player/events/records/NoviceIceBreakingRecord.h"
#include "player/events/records/PersistHelper.h"
#include "player/events/records/TilePassRecord.h"
#include "player/events/records/WaterRaceRecord.h"
#include "player/events/records/WeekendDealRecord.h"

namespace Events {

namespace {

using Player::ActivityType;
using System = std::unique_ptr<ActivitySystem>;

// Makes the rules alone; RemoveAd is the one event in the table that uses it.
template <class Rules>
System WithoutRecord(ActivityMeta meta) {
  return std::make_unique<Rules>(std::move(meta));
}
template <class Rules, class Record>
System WithRecord(ActivityMeta meta) {
  // The record comes first, so that the constructor of the rules may already look for it. The type
  // is read here because the next line moves the meta away.
  Player::PersistHelper::CreateRecordIfNeeded<Record>(meta.Type());
  return std::make_unique<Rules>(std::move(meta));
}

}  // namespace

const std::vector<Activity>& ActivityInfoConfig::GetActivities() {
  // Built at the first call and shared from then on, so callers may keep the reference. The three
  // Ladder rows use the same rules and record class as BountyTreasure and are told apart by the
  // type in their meta. Their last value makes them optional.
  static const std::vector<Activity> activities{
      {ActivityType::RemoveAd, WithoutRecord<RemoveAdSystem>},
      {ActivityType::GoldenCup, WithRecord<GoldenCupSystem, Player::GoldenCupRecord>},
      {ActivityType::FlowerFestival, WithRecord<FlowerFestivalSystem, Player::FlowerFestivalRecord>},
      {ActivityType::TilePass, WithRecord<TilePassSystem, Player::TilePassRecord>},
      {ActivityType::BountyTreasure, WithRecord<BountyTreasureSystem, Player::BountyTreasureRecord>},
      {ActivityType::NoviceIceBreaking, WithRecord<NoviceIceBreakingSystem, Player::NoviceIceBreakingRecord>},
      {ActivityType::WeekendDeal, WithRecord<WeekendDealSystem, Player::WeekendDealRecord>},
      {ActivityType::UserSurvey, WithRecord<UserSurveySystem, Player::UserSurveyRecord>},
      {ActivityType::WaterRace, WithRecord<WaterRaceSystem, Player::WaterRaceRecord>},
      {ActivityType::Ladder7, WithRecord<BountyTreasureSystem, Player::BountyTreasureRecord>, true},
      {ActivityType::Ladder8, WithRecord<BountyTreasureSystem, Player::BountyTreasureRecord>, true},
      {ActivityType::Ladder9, WithRecord<BountyTreasureSystem, Player::BountyTreasureRecord>, true}};
  return activities;
}

}  // namespace Events
