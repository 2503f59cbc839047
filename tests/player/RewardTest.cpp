/*
 * Checks how reward texts are read, written back and sorted into bundles for display. Parsing
 * relies on the asset tables, so the game is started before each test.
 */
#include "PlayerFixture.h"
#include "player/TimeHelper.h"
#include "player/reward/AssetHelper.h"
#include "player/reward/CommonRewardManager.h"
#include "player/reward/RewardHelper.h"

namespace Player {
namespace {

class RewardTest : public PlayerFixture {
 protected:
  // The tables are read here, so a row added in a test body would come too late.
  RewardTest() { StartGame(); }
};

TEST_F(RewardTest, TextsBecomeRewardsAndBack) {
  // Blanks are dropped on the way back, and so is a third part such as the 9 in 300_15_9.
  const struct {
    const char* Text;
    RewardType Type;
    const char* Back;
  } cases[] = {
      {"100_50", RewardType::Single, "100_50"},
      {"501_1;501_2", RewardType::Multi, "501_1;501_2"},
      {" 900 | 100_50 ; 501_1 ", RewardType::Box, "900|100_50;501_1"},
      {"300_15_9", RewardType::Single, "300_15"},
  };
  for (const auto& [text, type, back] : cases) {
    const Reward2 reward = RewardHelper::ParseReward(text);
    EXPECT_EQ(reward.Type, type) << text;
    EXPECT_EQ(RewardHelper::ConvertRewardToStr(reward), back);
  }
  // Amounts of the same asset are added, 1 + 2 = 3. The id of a box does not count as an asset in
  // it.
  EXPECT_EQ(RewardHelper::GetAssetNum(RewardHelper::ParseReward("501_1;502_9;501_2"), 501), 3);
  EXPECT_EQ(RewardHelper::GetAssetNum(RewardHelper::ParseReward("900|100_5"), 900), 0);
  for (const char* bad : {"", "100", "100_50;", "100_x", "77_1", "900|", "x|100_1"}) {
    EXPECT_ANY_THROW(RewardHelper::ParseReward(bad)) << bad;
  }
}

TEST_F(RewardTest, AnAssetWithoutARowCountsNothing) {
  EXPECT_EQ(AssetHelper::GetTargetCount(77), 0);
  EXPECT_EQ(AssetHelper::GetUnlockLevel(static_cast<int>(AssetEnum::undo)), 4);
  EXPECT_ANY_THROW(AssetHelper::GetAssetName(77));
  // For an asset that runs out, the count left is the end minus now, so it turns negative
  // afterwards.
  Root().asset.end_timestamps.Edit().Set(708, Now() - 60);
  EXPECT_EQ(AssetHelper::GetPropLeftCount(708), -60);
}

TEST_F(RewardTest, BundlesKeepTheFirstBoxWithItsBubble) {
  CommonRewardManager::Reset();
  const auto bundle = CommonRewardManager::Instance().TransRewardData(
      RewardHelper::ParseReward("900|100_50;802_30;508_1"), {RewardHelper::ParseReward("901|401_1")});
  EXPECT_EQ(bundle.BoxId, 900);
  const auto* shown = ClientConfig::GetRawMeta<ConfigClientAssetShowRawMeta>(900);
  EXPECT_EQ(bundle.BubbleShowType, static_cast<BoxBubbleShowType>(shown->ShowType));
  // Three from the first box and one from the second; without the coins three remain.
  EXPECT_EQ(bundle.GetRewardItemCount(), 4);
  EXPECT_EQ(bundle.GetItemDataWithoutCoin().size(), 3u);
  ASSERT_EQ(bundle.GetAssetTimeItemDataList().size(), 1u);
  EXPECT_EQ(bundle.GetAssetTimeItemDataList()[0].AssetEnum, AssetEnum::unlimited_magic_hat);
  ASSERT_EQ(bundle.GetPropNormalItemDataList().size(), 1u);
  EXPECT_TRUE(bundle.GetPropNormalItemDataList()[0].IsExtraSpaceProp());
}

}  // namespace
}  // namespace Player
