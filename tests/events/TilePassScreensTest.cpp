#include "EventScreensFixture.h"
#include "engine/draw/SpriteView.h"
#include "events/pass/TilePassHistory.h"
#include "events/rules/track/TilePassSystem.h"
#include "kit/features/IHomeFeatures.h"
#include "player/launch/FerruleLaunchModule_Sync.h"

using Events::TilePassHistory;
using Events::TilePassPopupData;

// In the first hours of each half of the cycle nothing runs but the pass.
class TilePassScreensTest : public EventScreensTest {
 protected:
  static Events::TilePassSystem& Pass() { return Get<Events::TilePassSystem>(Type::TilePass); }

  static void Begin(int keys = 0) {
    GoTo(1, 1);
    AddKeys(keys);
    ComeHome();
    Run(3);
  }
  static void AddKeys(int keys) { Do("add_item_number", Type::TilePass, keys); }
  static float AngleOfRing() {
    return Engine::Things::Find("TilePass/Ring")->Get<Engine::SpriteView>()->GetMaterial()->Number("Angle");
  }
};

TEST_F(TilePassScreensTest, TheIconShowsACompletedStageFullUntilThePlayerHasLooked) {
  Begin();
  WinLevels(2);
  App::IHomeFeatures::Current().ShowCompletedPassStage();
  ComeHome();
  Run(3);
  EXPECT_NEAR(AngleOfRing(), 180, 1);
  EXPECT_FALSE(IsThere("TilePass/Open"));
  EXPECT_EQ(TextOf("TilePass/Marks"), "1");

  WinLevels(3);
  ComeHome();
  Run(3);
  EXPECT_NEAR(AngleOfRing(), 0.89f * 360, 1);
  EXPECT_TRUE(IsThere("TilePass/Open"));
  EXPECT_EQ(TextOf("TilePass/Marks"), "2");

  EXPECT_EQ(Play("tap TilePass\nwait 4\ntap Head/Close\nwait 2\nexpect no TilePass/Open"), "");
  EXPECT_NEAR(AngleOfRing(), (0.11f + 0.78f / 4) * 360, 1);
}

TEST_F(TilePassScreensTest, TheIconOfAPassThatIsOverSaysSo) {
  Begin();
  WinLevels(5);
  App::IHomeFeatures::Current().ShowCompletedPassStage();
  ComeHome();
  Run(3);
  EXPECT_TRUE(IsThere("TilePass/Open"));
  GoTo(15, 1);
  Run(3);
  EXPECT_FALSE(IsThere("TilePass/Open"));
  EXPECT_EQ(TextOf("TilePass/Time"), "Finished");
}

TEST_F(TilePassScreensTest, OpensByItselfOnceAndSellsThePass) {
  Do("claim_reward", Type::TilePass, Pass().GetTasks().front()->GetTaskId(), 1);
  GoTo(15, 1);
  Run(3);  // the first window ends
  ComeHome();
  const int coins = Root().currency.current_coin;
  EXPECT_EQ(Play("wait 1\nexpect TilePassPopup"), "");
  const auto save = Engine::Folders::Persistent() / Player::FerruleLaunchModule_Sync::FileName;
  EXPECT_TRUE(Engine::Files::ReadText(save)->starts_with(Root().ToBytes()));  // that it has opened by itself
  EXPECT_EQ(Play("tap \"Claim\"\nwait 3"), "");
  EXPECT_EQ(Root().currency.current_coin, coins + 50);

  EXPECT_EQ(Play("tap Stage/Paid\nwait 1\nexpect no Activate\ntap Content/Buy\nwait 3\ntap \"Continue\"\nwait 2\n"
                 "expect Activated\nexpect no Stage/Paid/Lock\ntap \"Claim\"\nwait 3\ntap Head/Close\nwait 1"),
            "");
  EXPECT_TRUE(Pass().TilePassPurchased());
  EXPECT_EQ(Root().currency.current_coin, coins + 250);
  ComeHome();
  Run(2);
  EXPECT_FALSE(IsThere("TilePassPopup"));
}

TEST_F(TilePassScreensTest, ThePopupGoesOnFromWhatWasSeenLast) {
  Begin(3);
  const TilePassPopupData seen = TilePassPopupData::GetData();
  TilePassHistory::Save(seen);
  AddKeys(9);
  const TilePassPopupData present = TilePassPopupData::GetData();
  const TilePassPopupData read = TilePassHistory::Read(present);
  EXPECT_EQ(read.FirstUndoIndex, 1);
  EXPECT_EQ(read.Current()->NowProcess, 3);
  EXPECT_EQ(read.Stages[2].FreeTaskDate.RewardState, Events::TilePassTaskRewardState::Unmet);
  using Fill = Events::TilePassFill;
  EXPECT_THAT(read.GetFills(present), testing::ElementsAre(Fill{3, 4, 4, 2}, Fill{0, 4, 4, 3}, Fill{0, 4, 5, 3}));
  EXPECT_THAT(present.GetFills(present), testing::IsEmpty());

  // Of an earlier window nothing counts.
  TilePassPopupData later = present;
  later.TimeLoopInfo.EndTime = later.TimeLoopInfo.EndTime.AddDays(14);
  EXPECT_EQ(TilePassHistory::Read(later).FirstUndoIndex, 1);
  EXPECT_EQ(TilePassHistory::Read(later).Current()->NowProcess, 0);
}

TEST_F(TilePassScreensTest, ShowsTheTruthAfterItWasClosedInTheMiddle) {
  Begin();
  EXPECT_EQ(Play("tap TilePass\nwait 1\nexpect Keys/Bar \"0/4\"\ntap Head/Close\nwait 1"), "");
  AddKeys(12);
  ComeHome();
  Run(3);
  EXPECT_EQ(Play("tap TilePass\nwait 1"), "");
  Framework::PopupManager::Instance().PopAll();
  Run(1);
  EXPECT_EQ(Play("tap TilePass\nwait 0.3\nexpect Keys/Bar \"4/5\"\nexpect Keys/Stage \"3\"\ntap Head/Close"), "");
}

TEST_F(TilePassScreensTest, TheEndComesWhileThePopupsAreOpen) {
  Begin(4);
  GoTo(12, 0);  // later it is no longer offered to everybody
  ComeHome();
  SeeWhatOpens();
  EXPECT_EQ(Play("wait 1\ntap TilePass\nwait 4\ntap Activate\nwait 1\nexpect Content/Buy"), "");
  GoTo(15, 0);
  EXPECT_EQ(Play("wait 2\ntap Content/Buy\nwait 3\ntap Content/Close\nwait 1\nexpect Head/Timer \"Finished\"\n"
                 "expect no Activate"),
            "");
  EXPECT_FALSE(Pass().TilePassPurchased());
  EXPECT_EQ(Play("tap \"Claim\"\nwait 3\ntap \"Claim\"\nwait 3\ntap Head/Close\nwait 2"), "");
  EXPECT_EQ(Pass().GetTotalKeysCount(), 0);
}

TEST_F(TilePassScreensTest, OnceItIsOverItLeadsToWhatWasForgotten) {
  Begin(60);
  for (const auto* stage : Pass().GetTasks()) {
    if (stage->GetTaskId() != Pass().GetTasks()[1]->GetTaskId()) {
      Do("claim_reward", Type::TilePass, stage->GetTaskId(), 1);
    }
  }
  GoTo(15, 1);
  Run(3);
  EXPECT_EQ(Pass().GetUnclaimedRewardCount(), 1);
  EXPECT_EQ(Play("tap TilePass\nwait 12\ntap \"Claim\"\nwait 3"), "");
  EXPECT_EQ(Pass().GetTotalKeysCount(), 0) << "the next one has begun";
  // Nobody buys it for what the old ladder still shows.
  EXPECT_EQ(Play("tap Stage/Paid\nwait 2\nexpect no Content/Buy\nexpect Keys/Bar \"0/4\"\ntap Head/Close\nwait 2"), "");
}

// In the last fifth of the window only who has come further is offered the pass. What is on the screen is still sold.
TEST_F(TilePassScreensTest, IsSoldToWhomItWasOffered) {
  Begin(4);
  GoTo(12, 0);
  ComeHome();
  SeeWhatOpens();
  EXPECT_EQ(Play("wait 1\ntap TilePass\nwait 4\ntap Activate\nwait 1\nexpect Content/Buy"), "");
  GoTo(13, 0);
  EXPECT_FALSE(Pass().TilePassCanPurchase());
  EXPECT_EQ(Play("wait 2\ntap Content/Buy\nwait 3\ntap \"Continue\"\nwait 2\nexpect Activated\ntap Head/Close\nwait 2"),
            "");
  EXPECT_TRUE(Pass().TilePassPurchased());
}
