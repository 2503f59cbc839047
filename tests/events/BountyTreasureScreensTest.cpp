/*
 * Drives the screens of the treasure hunt inside the running game: the progress bar on its icon,
 * the flying tiles, the list of stages, a row of the task list and the guide. A test collects
 * tiles by winning levels or with add_item_number, lets frames pass, and then reads texts or plays
 * a script of taps. Views created by hand hang in the shared home page, so the test destroys them
 * itself.
 */
#include "EventScreensFixture.h"
#include "engine/asset/Catalogue.h"
#include "events/entrance/ActivityCollectAnimView.h"
#include "events/entrance/EventGuidePopup.h"
#include "events/rules/track/PveSystem.h"
#include "events/treasure/BountyTreasureProgressView.h"
#include "events/treasure/BountyTreasureTaskView.h"
#include "home/page/HomeViewEvents.h"
#include "kit/scenes/SceneActions.h"
#include "player/reward/RewardHelper.h"

// On this day the pass runs beside the treasure hunt, and nothing else.
class BountyTreasureScreensTest : public EventScreensTest {
 protected:
  // The base class has already come home on day 1. The second return lets the page see day 18, and
  // closing what opens leaves it free for taps.
  BountyTreasureScreensTest() {
    GoTo(18, 9);
    ComeHome();
    SeeWhatOpens();
  }
  static Events::PveSystem& Hunt() { return Get<Events::PveSystem>(Type::BountyTreasure); }
};

TEST_F(BountyTreasureScreensTest, OneReturnCompletesTwoStagesAndPaysBoth) {
  // Four levels of 90 tiles make 360. The first stage takes 120 and the second 200, which leaves
  // 40 of the 300 for the third.
  WinLevels(4);
  ComeHome();
  std::set<std::string> shown;
  // A full bar stands only for a moment before the next stage begins, so the text is gathered at
  // each of 400 frames, almost seven seconds.
  for (int frame = 0; frame < 400; ++frame) {
    Run(1.0 / 60);
    shown.insert(TextOf("BountyTreasure/Progress/Bar"));
  }
  EXPECT_THAT(shown, testing::IsSupersetOf({"120/120", "200/200"}));
  EXPECT_EQ(TextOf("BountyTreasure/Progress/Bar"), "40/300");

  const int coins = Root().currency.current_coin;
  EXPECT_EQ(Play("expect AssetsPopup\nexpect \"Rewards\"\ntap Several/Tap\nwait 3"), "");
  EXPECT_EQ(Root().currency.current_coin, coins + 30);
  EXPECT_EQ(Hunt().GetUnclaimedRewardCount(), 0);
}

TEST_F(BountyTreasureScreensTest, TilesThatComeWhileOthersFlyJoinThem) {
  const auto flights = [] {
    std::vector<std::string> texts;
    for (const auto* flight :
         Engine::Things::Find("BountyTreasure")->GetAllInChildren<Events::ActivityCollectAnimView>()) {
      texts.push_back(Engine::Things::TextOf(*flight->Owner()));
    }
    return texts;
  };
  // The second 30 tiles come 0.3 seconds after the first 20. A single flight reading +50 shows
  // that they joined it, where two would read +20 and +30.
  for (const char* seen : {"+20", "+50"}) {
    Do("add_item_number", Type::BountyTreasure, seen == std::string("+20") ? 20 : 30);
    // Tells of the page being shown without switching it off and on, as ComeHome would.
    Foundation::EventBus::Trigger(Home::HomeViewEvents::HomeViewShowEnable);
    Run(0.3);
    EXPECT_THAT(flights(), testing::ElementsAre(seen));
  }
  Run(3);
  EXPECT_THAT(flights(), testing::IsEmpty());
  EXPECT_EQ(TextOf("BountyTreasure/Progress/Bar"), "50/120");
}

TEST_F(BountyTreasureScreensTest, TheListOpensAtTheCurrentStage) {
  // 630 tiles fill the stages of 120, 200 and 300 and leave 10 in the fourth, which needs 400.
  Do("add_item_number", Type::BountyTreasure, 120 + 200 + 300 + 10);
  EXPECT_EQ(Play("tap BountyTreasure\nwait 1\nexpect Frame/Progress/Bar \"10/400\""), "");
  const float middle = Engine::Things::Find("List/Window")->WorldPosition().Y;
  EXPECT_NEAR(Engine::Things::Find("Rung/Arrow")->WorldPosition().Y, middle, 0.01f);
  // The current one has a box, the next one only props.
  const auto tapAt = [](float y) { return "tap 1 " + std::to_string(y) + "\n"; };
  // Two taps on the same spot must still leave the bubble open.
  const std::string doubleClick = tapAt(middle) + tapAt(middle);
  EXPECT_EQ(
      Play(doubleClick + "expect BoxBubble\nwait 1\ntap BoxBubble/Tap\nexpect no BoxBubble\n" + tapAt(middle + 2.4f) +
           "expect TextBubble \"Collect more tiles to unlock the stage and get this reward!\"\ntap TextBubble/Tap\n"
           "tap Frame/Close"),
      "");
}

TEST_F(BountyTreasureScreensTest, UnlimitedLivesAreAPrizeToo) {
  Engine::Node* view =
      Engine::Catalogue::Create("Home/ActivitySystems/BountyTreasure/Progress", Engine::Things::Find("HomeView"));
  view->Get<Events::BountyTreasureProgressView>()->UpdateProgress({}, Player::RewardHelper::ParseReward("300_30"));
  EXPECT_TRUE(view->Find("Reward/Picture/Item")->IsActive());
  view->Destroy();
}

TEST_F(BountyTreasureScreensTest, ARowOfTextsClaimsToo) {
  // Exactly the goal of the first stage, so its task can be claimed.
  Do("add_item_number", Type::BountyTreasure, 120);
  Engine::Node* row = Engine::Catalogue::Create("Home/ActivitySystems/BountyTreasure/BountyTreasureTask",
                                                Engine::Things::Find("HomeView"));
  // The task is set once. The row has to change from Available to Claimed by itself after the tap.
  row->Get<Events::BountyTreasureTaskView>()->SetTask(*Hunt().GetTasks().front());
  EXPECT_THAT(Engine::Things::TextOf(*row), testing::HasSubstr("Available"));
  EXPECT_EQ(Play("tap BountyTreasureTask/Claim"), "");
  EXPECT_THAT(Engine::Things::TextOf(*row), testing::HasSubstr("Claimed"));
  row->Destroy();
}

TEST_F(BountyTreasureScreensTest, TheGuideLeadsIntoTheNextLevel) {
  Framework::PopupManager::Instance().Push<Events::BountyTreasureGuidePopup>();
  EXPECT_EQ(Play("wait 1\ntap Content/Play\nwait 1\ntap Content/Play\nwait 4"), "");
  EXPECT_TRUE(App::SceneActions::IsInGameScene());
  // All suites share one game, and the next test expects to find the home page.
  App::SceneActions::BackToHomeScene();
  Run(3);
}
