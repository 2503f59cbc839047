/*
 * Checks what a player is told they would lose by leaving a level: tiles collected for an event,
 * or a reward the level would complete. Small fakes stand in for the live events and answer with
 * fixed numbers. Events registers itself as the current set of events, and RemainInfoManager finds
 * the systems through it while the fixture's part supplies the tiles. Tests change the fakes'
 * fields between calls, and the next answer has to follow them.
 */
#include "Fixture.h"
#include "game/core/report/RemainInfoManager.h"
#include "player/events/ILevelGainSystems.h"
#include "player/events/ILiveEvents.h"
#include "player/events/IPveSystem.h"
#include "player/events/ISystemResourceRemain.h"

namespace GameCore {
namespace {

using Player::ActivityType;

// Collects A and B, twice each.
struct Flowers : Player::ISystem, Player::ISystemResourceRemain {
  bool IsOpen = true;
  bool CanCollect() override { return IsOpen; }
  bool IsCollectTileId(int tileId) override { return tileId == TestIds::A || tileId == TestIds::B; }
  int GetTileMultiplier(int) override { return 2; }
};

// Serves as its own reward, so one object answers for progress and prize. It is complete at 10.
struct Task : Player::IPveTask, Player::ITaskReward {
  int Id = 0;
  int Done = 0;
  explicit Task(int id) : Id(id) {}
  int GetTaskId() const override { return Id; }
  std::pair<int, int> GetTaskProgress() const override { return {Done, 10}; }
  const ITaskReward& GetFreeReward() const override { return *this; }
  std::optional<Player::Reward2> GetTaskReward() const override {
    return Player::Reward2{Player::RewardType::Single, {}, {{.AssetId = 100, .Value = 50}}};
  }
};

// Both ladders of tasks; a level gives Gain.
struct Ladder : Player::ISystem, Player::IPveSystem, Player::ITilePassSystem, Player::IBountyTreasureSystem {
  Task First{7}, Second{8}, Third{9};
  int Gain = 1;
  // Hands out pointers to its own members, which are valid only while this ladder lives and stays
  // where it is.
  std::vector<const Player::IPveTask*> GetAllTasks() const override { return {&First, &Second, &Third}; }
  const Player::IPveTask* GetCurrentTask() const override { return &Second; }
  int GetPassLevelKeyCount(int) const override { return Gain; }
  // Pays for each tile, while GetPassLevelKeyCount pays the same Gain for any level. Six tiles
  // with a gain of 1 give 6.
  int GetRealAddCount(int tileCount, int) const override { return Gain * tileCount; }
};

struct Events : Player::ILiveEvents {
  Flowers Festival;
  Ladder Pass, Treasure;
  // Registers this object's address, so it must outlive the calls that look events up.
  Events() { SetCurrent(this); }
  Player::ISystem* FindSystem(ActivityType type) override {
    if (type == ActivityType::FlowerFestival) return &Festival;
    if (type == ActivityType::TilePass) return &Pass;
    return type == ActivityType::BountyTreasure ? &Treasure : nullptr;
  }
};

class RemainInfoTest : public CoreTest {
 protected:
  RemainInfoTest() {
    // Both switches are turned on here, so a test has to turn one off to see its effect. Running
    // is already built when this body runs, which puts the events in place before the part starts.
    for (const char* key : {"retain_popup_resource_switch", "retain_popup_reward_switch"}) Config.Set(key, true);
    Start({{0, 0, 0, A}, {2, 0, 0, A}, {4, 0, 0, A}, {6, 0, 0, C}, {8, 0, 0, C}, {10, 0, 0, C}});
  }
  void ClearHalf() {
    for (int tile = 1; tile <= 3; ++tile) Click(tile);
  }
  Events Running;
};

TEST_F(RemainInfoTest, CollectedTilesAreAtStakeOnceEnoughOfTheLevelIsCleared) {
  // Nothing is cleared at first, so progress is below 40. Three of six tiles make 50 and pass the
  // threshold.
  Config.Set("retain_popup_level_progress", 40);
  EXPECT_FALSE(RemainInfoManager::GetFlowerFestivalResourceInfo());
  EXPECT_FALSE(RemainInfoManager::ClientConfigSwitch(RemainType::Awards));
  ClearHalf();
  ASSERT_TRUE(RemainInfoManager::GetFlowerFestivalResourceInfo());
  // Three A were cleared and each counts twice: 3 * 2 = 6. The C tiles left on the board are not
  // collected.
  EXPECT_EQ(RemainInfoManager::GetFlowerFestivalResourceInfo()->ShowNum, 6);
  EXPECT_FALSE(RemainInfoManager::GetBountyTreasureResourceInfo()) << "this event collects nothing";

  // A closed event and a switch turned off each suffice to hide the information, so the event is
  // opened again before the switch is tried.
  Running.Festival.IsOpen = false;
  EXPECT_FALSE(RemainInfoManager::GetFlowerFestivalResourceInfo());
  Running.Festival.IsOpen = true;
  Config.Set("retain_popup_resource_switch", false);
  EXPECT_FALSE(RemainInfoManager::GetFlowerFestivalResourceInfo());
}

TEST_F(RemainInfoTest, ARewardIsAtStakeWhenTheLevelWouldCompleteItsTask) {
  struct Case {
    int Done, Gain;
    bool IsAtStake;
  };
  // The task needs 10: 8 + 1 falls short, 8 + 2 reaches it, and a task already at 10 has nothing
  // left to lose.
  for (const auto& [done, gain, isAtStake] : {Case{8, 1, false}, Case{8, 2, true}, Case{10, 2, false}}) {
    Running.Pass.Second.Done = done;
    Running.Pass.Gain = gain;
    EXPECT_EQ(RemainInfoManager::GetTilePassAwardInfo().has_value(), isAtStake) << done << " + " << gain;
  }
  // Gain is still 2 from the last case, so this completes the task again.
  Running.Pass.Second.Done = 8;
  const auto key = RemainInfoManager::GetTilePassAwardInfo();
  ASSERT_TRUE(key);
  EXPECT_EQ(key->ShowNum, 10);
  // The position of the current task in GetAllTasks, counted from 0, and not its id, 8.
  EXPECT_EQ(key->ShowIndex, 1);
  EXPECT_EQ(key->ShowReward->Content[0].Value, 50);

  // With a gain of 1 per tile, 4 + 6 reaches 10, while 3 + 6 below stops at 9.
  Running.Treasure.Second.Done = 4;  // the level has six tiles
  EXPECT_TRUE(RemainInfoManager::GetBountyTreasureAwardInfo());
  Running.Treasure.Second.Done = 3;
  EXPECT_FALSE(RemainInfoManager::GetBountyTreasureAwardInfo());
}

}  // namespace
}  // namespace GameCore
