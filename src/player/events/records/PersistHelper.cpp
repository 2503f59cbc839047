/*
 * Adds the event record classes to one family, each with its own number and a class it derives
 * from. It only registers and makes no records.
 */
#include "player/events/records/PersistHelper.h"

#include "player/events/records/BountyTreasureRecord.h"
#include "player/events/records/FlowerFestivalRecord.h"
#include "player/events/records/GoldenCupRecord.h"
#include "player/events/records/NoviceIceBreakingRecord.h"
#include "player/events/records/TilePassRecord.h"
#include "player/events/records/UserSurveyRecord.h"
#include "player/events/records/WaterRaceRecord.h"
#include "player/events/records/WeekendDealRecord.h"

namespace Player {

void PersistHelper::RegisterRecords() {
  using Family = ActivityRecordFamily;
  Family::Add<DefaultActivityRecord, ActivityRecord>(101);
  Family::Add<GoldenCupRecord, DefaultActivityRecord>(102);
  Family::Add<FlowerFestivalRecord, DefaultActivityRecord>(103);
  // TilePassRecord derives from TaskTrackRecord, which is abstract and not added here, so the base
  // named is the next one up, DefaultActivityRecord. WaterRaceRecord does the same past
  // RankingRecord.
  Family::Add<TilePassRecord, DefaultActivityRecord>(104);
  Family::Add<BountyTreasureRecord, DefaultActivityRecord>(105);
  Family::Add<NoviceIceBreakingRecord, ActivityRecord>(106);
  Family::Add<WeekendDealRecord, ActivityRecord>(107);
  Family::Add<UserSurveyRecord, ActivityRecord>(108);
  Family::Add<WaterRaceRecord, DefaultActivityRecord>(109);
}

}  // namespace Player
