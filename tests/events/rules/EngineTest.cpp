/*
 * Checks how the calendar cuts time into cycles, and what becomes of events and their records when
 * tables are faulty, lack a row or switch events off. The tests move the clock, act through Do and
 * WinLevel, and then look at states, records and logged faults. Tables are files, so a change made
 * after a start needs ReloadTables and then StartGame, in that order, before the game sees it. The
 * records outlive such starts, which is what lets a test compare them before and after.
 */
#include <map>

#include "EventsFixture.h"
#include "events/rules/engine/ActivityBiweeklyLoopManager.h"
#include "player/events/records/BountyTreasureRecord.h"
#include "player/events/records/FlowerFestivalRecord.h"
#include "player/events/records/GoldenCupRecord.h"
#include "player/events/records/NoviceIceBreakingRecord.h"
#include "player/events/records/PersistHelper.h"
#include "player/events/records/TilePassRecord.h"
#include "player/events/records/UserSurveyRecord.h"
#include "player/events/records/WaterRaceRecord.h"
#include "player/events/records/WeekendDealRecord.h"

using namespace Events;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

class EngineTest : public EventsFixture {
 protected:
  // Writes the whole record out as bytes, so two snapshots can be compared without naming the
  // fields of each kind of record.
  static std::string RecordOf(Type type) {
    Framework::ProtoWriter record;
    Player::ActivityRecordFamily::Put(record, Player::PersistHelper::Read<Player::ActivityRecord>(type));
    return record.Bytes();
  }
};

TEST_F(EngineTest, CutsTimeIntoCycles) {
  using Manager = ActivityBiweeklyLoopManager;
  // A cycle lasts 28 days, here from 11/30 to 12/28, and its text form is the id, a bar, then
  // begin and end.
  const Player::LoopInfo cycle = Manager::GetLoopInfo({2026, 12, 25, 12});
  EXPECT_EQ(cycle.GetPersistentString(), "64|2026/11/30-00-00-00_2026/12/28-00-00-00");
  EXPECT_EQ(Player::LoopInfo::FromPersistentString(cycle.GetPersistentString()), cycle);
  // The end is exclusive: 12/28 00:00 already belongs to cycle 65, one millisecond earlier still
  // to 64.
  EXPECT_EQ(Manager::GetLoopInfo(cycle.EndTime).Id, 65);
  EXPECT_EQ(Manager::GetLoopInfo(cycle.EndTime.AddMilliseconds(-1)), cycle);
  // Going back 63 cycles of 28 days from 2026/11/30 gives 2022/1/31 as the begin of cycle 1. The
  // one before would begin on 2022/1/3, so the last day of 2021 lies beyond it and gets -1, not 0.
  EXPECT_EQ(Manager::GetLoopInfo({2022, 2, 1, 12}).Id, 1);
  EXPECT_EQ(Manager::GetLoopInfo({2021, 12, 31}).Id, -1);
}

TEST_F(EngineTest, TellsOfEachNewCycle) {
  StartGame();
  Tick();
  std::vector<int> cycles;
  // Holds cycles by reference, so it must not be called any more once the test has returned.
  const ActivityBiweeklyLoopManager::Callback note = [&](const Player::LoopInfo& cycle) { cycles.push_back(cycle.Id); };
  auto& calendar = ActivityBiweeklyLoopManager::Instance();
  calendar.AddBiweekLoopChangedCallback(note);
  // Day 27 is still in cycle 64 and day 29 in the same cycle as day 28, so the three moves bring a
  // single call, with 65.
  GoTo(CycleStart.AddDays(27));
  GoTo(CycleStart.AddDays(28));
  GoTo(CycleStart.AddDays(29));
  EXPECT_THAT(cycles, ElementsAre(65));
  // Tells the listeners again although the cycle is the same, hence the second 65. The way back to
  // cycle 64 adds nothing, because the callback is removed by then.
  calendar.RegenerateCurrentBiweeklyLoopInfo();
  calendar.RemoveBiweekLoopChangedCallback(note);
  GoTo(CycleStart);
  EXPECT_THAT(cycles, ElementsAre(65, 65));
}

TEST_F(EngineTest, GivesANewPlayerTheRecordsOfAllEvents) {
  StartGame();
  const auto& records = *Root().activity.activity_records;
  // The null pointer only carries the type to compare with, since a lambda's template argument is
  // awkward to name in a call. typeid looks at the object behind the pointer, so it sees the
  // derived record and not its base.
  const auto isOf = [&]<class Record>(Type type, const Record*) {
    return typeid(*records.At(static_cast<int>(type))) == typeid(Record);
  };
  EXPECT_TRUE(isOf(Type::GoldenCup, static_cast<Player::GoldenCupRecord*>(nullptr)));
  EXPECT_TRUE(isOf(Type::FlowerFestival, static_cast<Player::FlowerFestivalRecord*>(nullptr)));
  EXPECT_TRUE(isOf(Type::TilePass, static_cast<Player::TilePassRecord*>(nullptr)));
  EXPECT_TRUE(isOf(Type::BountyTreasure, static_cast<Player::BountyTreasureRecord*>(nullptr)));
  EXPECT_TRUE(isOf(Type::NoviceIceBreaking, static_cast<Player::NoviceIceBreakingRecord*>(nullptr)));
  EXPECT_TRUE(isOf(Type::WeekendDeal, static_cast<Player::WeekendDealRecord*>(nullptr)));
  EXPECT_TRUE(isOf(Type::UserSurvey, static_cast<Player::UserSurveyRecord*>(nullptr)));
  EXPECT_TRUE(isOf(Type::WaterRace, static_cast<Player::WaterRaceRecord*>(nullptr)));
  EXPECT_THAT(Log.Faults(), IsEmpty());
}

// Whatever a table holds for one event, the others run.
TEST_F(EngineTest, LeavesOutOnlyTheEventWhoseTablesAreWrong) {
  AddRow("config_server_activity_pvp_reward", "1,4,golden_cup,0,0,no reward");
  AddRow("config_server_activity_loop", "1,tile_pass,,2,2000000000,0,1");
  AddRow("config_server_activity", "77,unknown,1,,0,T");
  AddRow("config_server_activity_loop", "2,bounty_treasure,,5,3,0,24");
  // Two bad surveys, one with month 99 and one with an unreadable reward, must not keep the event
  // of the surveys from becoming active further down.
  AddRow("config_server_survey", "20001,T,100_5,20001,0,0,20269999,24,1");
  AddRow("config_server_survey", "20002,T,nonsense,20002,0,0,20261130,24,2");
  StartGame();
  EXPECT_EQ(Player::Request::GetInfo<Player::IInfo>(Type::GoldenCup), nullptr);
  EXPECT_EQ(Player::Request::TryGetSystem<Player::ISystem>(Type::TilePass), nullptr);
  EXPECT_THAT(Log.Faults(), Contains(HasSubstr("Activity - GoldenCup did not start")));
  EXPECT_THAT(Log.Faults(), Contains(HasSubstr("StartTime: 20269999 invalid")));

  GoHome(3, 1);
  EXPECT_EQ(StateOf(Type::BountyTreasure), State::Active);
  EXPECT_EQ(StateOf(Type::UserSurvey), State::Active);
  WinLevel();
  EXPECT_EQ(Root().level.current_level, 41);
}

TEST_F(EngineTest, KeepsWhatAnEventHadWhileItsRowIsMissing) {
  StartGame();
  WinLevel(2);
  EXPECT_EQ(StateOf(Type::TilePass), State::Active);
  // Fetches the record anew at each use, as a reference kept over StartGame could belong to the
  // former run.
  const auto pass = []() -> auto& { return Player::PersistHelper::Read<Player::TilePassRecord>(Type::TilePass); };
  const int keys = pass().TotalItems;
  EXPECT_GT(keys, 0);

  const std::string table = Folder / "tables/config_server_activity.csv";
  const std::string whole = Engine::Files::ReadText(table).value();
  // The pattern takes in the line break and the comma, so it hits a row whose id is 2 and leaves
  // 12 or a 2 in another column alone. The row stays in the table under an id that is not
  // TilePass's.
  Engine::Files::WriteSafely(table, Engine::Invariant::Replace(whole, "\n2,", "\n99,"));
  ReloadTables();
  StartGame();
  EXPECT_THAT(Log.Faults(), Contains(HasSubstr("ActivityManager init Meta not found TilePass")));
  // StateOf would follow the null pointer here, so the info itself is asked for.
  EXPECT_EQ(Player::Request::GetInfo<Player::IInfo>(Type::TilePass), nullptr);
  WinLevel(2);
  EXPECT_EQ(pass().TotalItems, keys);

  Engine::Files::WriteSafely(table, whole);
  ReloadTables();
  StartGame();
  EXPECT_EQ(StateOf(Type::TilePass), State::Active);
  WinLevel(2);
  EXPECT_GT(pass().TotalItems, keys);
}

// For one start of the game or for several: what was bought, collected and taken is as it was.
TEST_F(EngineTest, AnEventRestsWhileItIsSwitchedOff) {
  constexpr Type running[] = {Type::TilePass, Type::BountyTreasure, Type::FlowerFestival, Type::WeekendDeal};
  const std::string pass = "com.velmora.pass.bundle";
  StartGame();
  // Day 6 is a Saturday, on which all four events in running are open at once.
  GoHome(6, 9);
  WinLevel(2);
  for (const Type type : {Type::TilePass, Type::FlowerFestival}) Do("claim_reward", type, 0, type == Type::TilePass);
  for (const std::string& product : {pass, std::string("weekend_deal_1")}) Do("product_iap_purchased", product);
  std::map<Type, std::string> before;
  for (const Type type : running) before[type] = RecordOf(type);

  const std::string table = Folder / "tables/config_server_activity.csv";
  const std::string whole = Engine::Files::ReadText(table).value();
  // The switch is the last column, so the pattern with the line end leaves a T in the middle of a
  // row as it is.
  Engine::Files::WriteSafely(table, Engine::Invariant::Replace(whole, ",T\n", ",F\n"));
  ReloadTables();
  // The second round starts from what the first one saved, so a record lost or changed while its
  // event is off would show in the comparison at the end.
  for (int start = 0; start < 2; ++start) {
    StartGame();
    Do("back_to_home");
    for (const Type type : running) EXPECT_EQ(StateOf(type), State::NotEnable);
    EXPECT_EQ(Player::Request::GetMaxLife(), 5);
    WinLevel(2);
    EXPECT_FALSE(Do("product_iap_purchased", pass));  // the store keeps the payment
  }

  Engine::Files::WriteSafely(table, whole);
  ReloadTables();
  StartGame();
  Do("back_to_home");
  for (const Type type : running) {
    EXPECT_EQ(StateOf(type), State::Active);
    EXPECT_EQ(RecordOf(type), before[type]) << static_cast<int>(type);
  }
  // The limit of lives was 5 while the events were off and is 8 again, so what it depends on came
  // back with them.
  EXPECT_EQ(Player::Request::GetMaxLife(), 8);
}
