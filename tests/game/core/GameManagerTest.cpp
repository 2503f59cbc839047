/*
 * Plays small boards through the running GameManager and checks how a part starts, ends and hands
 * over to the next. A test lays tiles with Start or StartParts, taps them by number and then reads
 * the status or asks a view service. Tile numbers follow the order of the list from 1, so
 * reordering a list changes which tile a tap means. The player, settings and reports come from the
 * fixture, and tests change their fields directly to set stock, levels or locks.
 */
#include "game/core/Fixture.h"
#include "game/core/rule/LevelProgress.h"
#include "game/core/service/IExpansionBagDataService.h"
#include "game/core/service/IPropDataService.h"
#include "game/core/service/IPropViewService.h"
#include "game/core/service/IReviveViewService.h"
#include "game/core/service/IStatisticViewService.h"

namespace GameCore {
namespace {

class GameManagerTest : public CoreTest {};

TEST_F(GameManagerTest, PartsFollowOneAnother) {
  StartParts({File({{0, 0, 0, A}, {2, 0, 0, A}, {4, 0, 0, A}, {6, 0, 0, Magic}}), File({{0, 0, 0, B}, {2, 0, 0, B}})});
  // Looks the service up on each call instead of keeping a reference from the first part, because
  // the same question is asked again after GotoNextPart.
  const auto& statistic = [&]() -> IStatisticViewService& { return Game().ViewService<IStatisticViewService>(); };
  // Counts across both parts, magic tile included: 4 + 2 = 6.
  EXPECT_EQ(statistic().GetLevelTileCount(), 6);
  EXPECT_EQ(statistic().GetLevelDataCount(), 2);
  Click(1);
  // A tile waiting in the bar is not progress. Only the match of the third tap counts, and it
  // gives 100 although the magic tile is still on the board.
  EXPECT_EQ(GetLevelProgress(Services()), 0);
  Click(2);
  Click(3);
  EXPECT_EQ(GetLevelProgress(Services()), 100);
  EXPECT_EQ(Game().GetPartStatus(), PartStatus::Success);  // a skill tile may stay

  ASSERT_TRUE(Game().HasNextPart());
  Game().GotoNextPart();
  EXPECT_EQ(Game().GetPartStatus(), PartStatus::OnGoing);
  EXPECT_EQ(statistic().GetLevelTileCount(), 6);
  EXPECT_FALSE(Game().HasNextPart());
  // With no part left this call changes nothing, so the index stays at 1, the second part.
  Game().GotoNextPart();
  EXPECT_EQ(Game().CurPartIndex(), 1);
}

TEST_F(GameManagerTest, ALevelWithoutAnyBoardDoesNotStart) {
  LevelInfo level;
  level.PartInfos.emplace_back().PartRawMeta.TemplateId = "missing";
  // A template that cannot be found makes InitGame return false and leaves no part behind, so
  // asking for a view service throws instead of answering.
  EXPECT_FALSE(Game().InitGame(level));
  EXPECT_FALSE(GameManager::HasPart());
  EXPECT_ANY_THROW(GameManager::GetViewService<IPropViewService>());
}

TEST_F(GameManagerTest, DecidesWinsLossesAndDeadEnds) {
  const auto statusAfterTaps = [&](std::vector<Tile> tiles, int taps) {
    Start(tiles);
    for (int tile = 1; tile <= taps; ++tile) Click(tile);
    return Game().GetPartStatus();
  };
  std::vector<Tile> different;
  // Eight different pictures, 1001 to 1008, can never match. Six leave one of the seven slots
  // free, the seventh fills the bar and loses.
  for (int i = 0; i < 8; ++i) different.push_back({i * 2, 0, 0, 1001 + i});
  EXPECT_EQ(statusAfterTaps(different, 6), PartStatus::OnGoing);
  EXPECT_EQ(statusAfterTaps(different, 7), PartStatus::Failed);

  // The last triple clears in the tap that fills the bar.
  const std::vector<Tile> triples = {{0, 0, 0, A}, {2, 0, 0, A}, {4, 0, 0, B},
                                     {6, 0, 0, B}, {8, 0, 0, A}, {10, 0, 0, B}};
  EXPECT_EQ(statusAfterTaps(triples, 6), PartStatus::Success);

  // The stone waits for hammers and none is left, so no tap can help: a dead end, though the bar
  // is far from full. A hammer or a magic tile in its place keeps the part going.
  EXPECT_EQ(statusAfterTaps({{0, 0, 0, A}, {4, 0, 0, Stone}}, 1), PartStatus::Disaster);
  EXPECT_EQ(statusAfterTaps({{0, 0, 0, A}, {4, 0, 0, Hammer}}, 1), PartStatus::OnGoing);
  EXPECT_EQ(statusAfterTaps({{0, 0, 0, A}, {4, 0, 0, Stone}, {8, 0, 0, Magic}}, 1), PartStatus::OnGoing);

  // A tile on the stage rules the dead end out.
  Start({{0, 0, 0, A}, {2, 0, 0, B}, {4, 0, 0, Stone}});
  // Moves the tile by hand from the board to the stage. After the next tap the board holds only
  // the stone, and the stage alone decides the result.
  Services().Tile.RemoveTilesFromLevelPlayData(Num(1));
  Services().Stage.AddTile(Num(1));
  Click(2);
  EXPECT_EQ(Game().GetPartStatus(), PartStatus::OnGoing);
}

TEST_F(GameManagerTest, PropsNeedStockAndSomethingToActOn) {
  Start({{0, 0, 0, A, Ribbon}, {2, 0, 0, B, Ribbon}});
  const auto& props = Game().ViewService<IPropViewService>();
  for (const AssetEnum prop :
       {AssetEnum::undo, AssetEnum::bag_spring_3, AssetEnum::propeller, AssetEnum::extra_space, AssetEnum::shuffle}) {
    Player.Props[prop] = 1;
  }
  // The one prop in this test without stock. Those refused further down have stock but nothing to
  // act on: no tap to undo, an empty bar, no tile free of debuffs.
  EXPECT_FALSE(props.CanUseProp(AssetEnum::magneto));
  EXPECT_TRUE(props.CanUseProp(AssetEnum::shuffle));
  EXPECT_FALSE(props.CanUseProp(AssetEnum::undo));
  EXPECT_FALSE(props.CanUseProp(AssetEnum::bag_spring_3));
  EXPECT_FALSE(props.CanUseProp(AssetEnum::propeller));  // every tile carries a debuff
  EXPECT_TRUE(props.CanUseProp(AssetEnum::extra_space));
  Services().ExpansionBag.UsePropForExpansionBag(1, AssetEnum::extra_space);
  // One added slot is the limit, so a second extra_space is refused.
  EXPECT_FALSE(props.CanUseProp(AssetEnum::extra_space));
  Click(1);
  EXPECT_TRUE(props.CanUseProp(AssetEnum::undo));

  // Level 3 is below the 4 asked for, so the prop is locked even though it could be used a moment
  // ago.
  Player.UnlockLevels[AssetEnum::undo] = 4;
  Player.Level = 3;
  EXPECT_FALSE(props.IsUnlock(AssetEnum::undo));
  EXPECT_TRUE(props.GetInGameProps().empty());
}

TEST_F(GameManagerTest, AUsedPropIsReportedBeforeItIsTaken) {
  Start({{0, 0, 0, A}, {2, 0, 0, B}});
  Click(1);
  // Without stock the call returns false and must leave no report.
  EXPECT_FALSE(Services().Prop.OnPropConsume(AssetEnum::undo));
  EXPECT_TRUE(Reports.Sent.empty());
  Player.Props[AssetEnum::undo] = 2;
  EXPECT_TRUE(Services().Prop.OnPropConsume(AssetEnum::undo));
  EXPECT_EQ(Player.Props[AssetEnum::undo], 1);
  ASSERT_EQ(Reports.Sent.size(), 1u);
  const auto& [name, fields] = Reports.Sent.front();
  EXPECT_EQ(name, "prop_use");
  // The report carries the stock before the prop is taken, 2, while the player is left with 1.
  EXPECT_EQ(fields.At("prop_count"), 2);
  EXPECT_EQ(fields.At("bag_tile_count"), 1);
  EXPECT_EQ(fields.At("level_template_id"), "t");
  // Reports count parts from 1, unlike CurPartIndex, which is 0 for the first.
  EXPECT_EQ(fields.At("level_part_index"), 1);
}

TEST_F(GameManagerTest, ReviveOpensThePartAgain) {
  std::vector<Tile> tiles;
  for (int i = 0; i < 8; ++i) tiles.push_back({i * 2, 0, 0, 1001 + i});
  Start(tiles);
  for (int tile = 1; tile <= 7; ++tile) Click(tile);
  auto& revive = Game().ViewService<IReviveViewService>();
  EXPECT_TRUE(revive.TryRevive(AssetEnum::bag_spring).Success);  // also without the prop, which leaves the bar full
  EXPECT_EQ(revive.GetReviveCount(), 1);
  EXPECT_EQ(Game().GetPartStatus(), PartStatus::Failed);
  // A revive has its own counter and does not add to the props used.
  EXPECT_EQ(Game().GetPropUseCount(), 0);
}

}  // namespace
}  // namespace GameCore
