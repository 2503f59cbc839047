#include <map>

#include "EventsFixture.h"
#include "engine/base/RandomSource.h"
#include "events/rules/engine/ActivityClaim.h"
#include "events/rules/leaderboard/LeaderboardSystem.h"
#include "events/rules/race/WaterRaceSystem.h"
#include "events/rules/track/PveSystem.h"
#include "player/config/ConfigServerActivityLoopRawMeta.h"
#include "player/events/records/PersistHelper.h"
#include "player/events/records/RankingRecord.h"
#include "player/reward/RewardHelper.h"

using namespace Events;
using Player::TaskRewardState;
using testing::IsEmpty;

namespace {

// The same throughout, whatever the game draws.
struct Dice {
  uint32_t State = 1;
  int Below(int bound) {
    State = State * 1'664'525 + 1'013'904'223;
    return static_cast<int>((State >> 8) % static_cast<uint32_t>(bound));
  }
};

}  // namespace

// Somebody plays for two cycles of the calendar: wins levels, comes home, takes what there is to take, and closes or
// kills the game whenever it pleases.
class CyclesTest : public EventsFixture {
 protected:
  static constexpr Type Windowed[] = {Type::TilePass,       Type::BountyTreasure, Type::GoldenCup,
                                      Type::FlowerFestival, Type::WaterRace,      Type::WeekendDeal};

  static void ClaimLeaderboard(Type type) {
    auto& event = Get<LeaderboardSystem>(type);
    if (event.GetJoinReward().GetTaskRewardState() == TaskRewardState::Available) {
      ActivityClaim::Claim(type, 0, 0, event.GetJoinReward().GetTaskReward());
    }
    if (event.GetCurrentRankReward().GetTaskRewardState() == TaskRewardState::Available) {
      ActivityClaim::Claim(type, 1, 0, event.GetCurrentRankReward().GetTaskReward());
    }
  }
  static void ClaimTrack(Type type) {
    for (const PveTask* task : Get<PveSystem>(type).GetTasks()) {
      if (task->GetFreeReward().GetTaskRewardState() != TaskRewardState::Available) continue;
      ActivityClaim::Claim(type, task->GetTaskId(), 1, task->GetFreeReward().GetTaskReward());
    }
  }
  static void PlayRace() {
    auto& race = Get<WaterRaceSystem>(Type::WaterRace);
    if (StateOf(Type::WaterRace) == State::CanJoin) Do("claim_reward", Type::WaterRace, WaterRaceSystem::JoinTaskID, 0);
    if (StateOf(Type::WaterRace) < State::Expired) return;
    const std::string reward = race.GetFinishReward();
    const auto prize = reward.empty() ? std::nullopt : std::optional(Player::RewardHelper::ParseReward(reward));
    ActivityClaim::Claim(Type::WaterRace, WaterRaceSystem::FinishTaskID, 0, prize);
  }

  // No competitor may have played beyond the end of its event, and a new window begins clean.
  void CheckCompetitors(Type type) {
    const auto* info = Player::Request::GetInfo<Player::IInfo>(type);
    for (const auto& [id, bot] : Player::PersistHelper::Read<Player::RankingRecord>(type).BotInfos) {
      if (StateOf(type) == State::NotEnable || StateOf(type) == State::CanJoin) {
        EXPECT_EQ(bot->LastTime, bot->DefaultDate()) << static_cast<int>(type) << " " << Now().ToText("dd HH:mm");
      } else {
        EXPECT_LE(bot->LastTime, info->GetActivityEndTime());
      }
    }
  }
  static DateTime Now() { return DateTime::Now(); }

  void NoteStates() {
    for (const Type type : Windowed) {
      const State state = StateOf(type);
      if (_states[type] != state && state == State::Active) ++Joined[type];
      _states[type] = state;
    }
  }

  // In two cycles of the calendar.
  static int WindowsOf(Type type) {
    using Row = Player::ConfigServerActivityLoopRawMeta;
    const auto& rows = Player::ServerConfig::GetRawMetas<Row>();
    return 2 * static_cast<int>(std::ranges::count(rows, static_cast<int>(type), &Row::ActivityType));
  }

  std::map<Type, int> Joined;

 private:
  std::map<Type, State> _states;
};

TEST_F(CyclesTest, EveryEventRunsItsCourseTwice) {
  Dice dice;
  StartGame();
  const int level = Root().level.current_level;
  int won = 0;
  for (int hour = 0; hour < 2 * 28 * 24; ++hour) {
    SetTime(CycleStart.AddHours(hour).AddMinutes(dice.Below(60)));
    if (dice.Below(9) == 0) StartGame();
    Tick();
    NoteStates();
    const int hourOfDay = hour % 24;
    if (hourOfDay < 8 || hourOfDay > 20) continue;
    Do("back_to_home");
    NoteStates();
    PlayRace();
    for (int levels = dice.Below(3); levels > 0; --levels) {
      WinLevel(dice.Below(3));
      NoteStates();
      ++won;
      if (dice.Below(20) == 0) StartGame();
    }
    Do("back_to_home");
    if (dice.Below(4) == 0) {
      Do("open_activity", Type::GoldenCup);
      for (const Type type : {Type::GoldenCup, Type::FlowerFestival}) ClaimLeaderboard(type);
      for (const Type type : {Type::TilePass, Type::BountyTreasure}) ClaimTrack(type);
    }
    NoteStates();
    for (const Type type : {Type::GoldenCup, Type::FlowerFestival, Type::WaterRace}) CheckCompetitors(type);
  }
  EXPECT_THAT(Log.Faults(), IsEmpty());
  EXPECT_EQ(Root().level.current_level, level + won);
  for (const Type type : Windowed) {
    if (type == Type::WaterRace) continue;
    EXPECT_EQ(Joined[type], WindowsOf(type)) << static_cast<int>(type);
  }
  EXPECT_GE(Joined[Type::WaterRace], WindowsOf(Type::WaterRace));

  // Each milestone of each participation once, with all fields.
  std::map<std::string, int> reports;
  for (const Engine::Value& event : Analytics.Take()) {
    if (!event.Has("begin_times")) continue;
    for (const char* field : {"name", "classic", "max_task_index", "loop_id", "difficulty", "task_index"}) {
      EXPECT_TRUE(event.Has(field)) << field;
    }
    const std::string name = event["name"].AsText();
    const std::string action = event["action"].AsText();
    ++reports[name + " " + action];
    if (action == "water_race_rank_popup_show") continue;
    const std::string once =
        name + " " + action + " " + event["begin_times"].ToText() + " " + event["task_index"].ToText();
    EXPECT_EQ(++reports["once " + once], 1) << once;
    EXPECT_GT(event["loop_id"].AsInt(), 0) << once;
  }
  EXPECT_EQ(reports["golden_cup activity_begin"], Joined[Type::GoldenCup]);
  EXPECT_EQ(reports["golden_cup activity_finish"], Joined[Type::GoldenCup]);
  EXPECT_EQ(reports["flower_festival activity_finish"], Joined[Type::FlowerFestival]);
  EXPECT_EQ(reports["tile_pass activity_begin"], Joined[Type::TilePass]);
  EXPECT_GE(reports["tile_pass activity_finish"], Joined[Type::TilePass] - 1);  // the last one waits for its rewards
  EXPECT_EQ(reports["bounty_treasure activity_end"], Joined[Type::BountyTreasure]);
  EXPECT_EQ(reports["water_race activity_begin"], Joined[Type::WaterRace]);
}

TEST_F(CyclesTest, AClockThatJumpsCostsOnlyTheWindowThatItLeaves) {
  StartGame();
  GoHome(1, 9);
  WinLevel(2);
  Do("product_iap_purchased", "com.velmora.pass.bundle");
  for (const DateTime& time :
       {DateTime(2027, 6, 1), DateTime(2001, 1, 1), DateTime(1970, 1, 2), DateTime(2037, 12, 31)}) {
    GoTo(time);
    Do("back_to_home");
    WinLevel();
    StartGame();
  }
  GoHome(15, 9);
  // Nothing that was won is gone: the first stages of the pass are still to be claimed.
  EXPECT_EQ(StateOf(Type::TilePass), State::Expired);
  EXPECT_GT(Get<PveSystem>(Type::TilePass).GetUnclaimedRewardCount(), 0);
  EXPECT_EQ(StateOf(Type::GoldenCup), State::Expired);
  ClaimTrack(Type::TilePass);
  EXPECT_THAT(Log.Faults(), IsEmpty());
}

// The hour that occurs twice, and the one that is missing.
TEST_F(CyclesTest, WindowsSpanTheChangeOfSummerTime) {
  StartGame();
  GoHome(1, 0);
  Clock.OffsetSeconds = 7200;
  Tick();
  EXPECT_EQ(StateOf(Type::TilePass), State::Active);
  Clock.OffsetSeconds = 3600;
  SetTime(CycleStart.AddDays(14).AddMinutes(-30));
  Tick();
  EXPECT_EQ(StateOf(Type::TilePass), State::Active);
  Clock.OffsetSeconds = 7200;
  Tick();
  EXPECT_EQ(StateOf(Type::TilePass), State::Expired);
  Clock.OffsetSeconds = 3600;
  Tick();
  EXPECT_EQ(StateOf(Type::TilePass), State::Expired);
}
