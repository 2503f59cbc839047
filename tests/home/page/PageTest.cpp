/*
 * Checks the chain of steps that the home page goes through whenever it is shown: counting up the
 * prize of a level, opening the area chest, giving the story reward and finally asking for the
 * survey. Most tests make some steps due in the player's data, trigger the showing, let frames
 * pass and then look at the survey count, which tells whether the chain reached its end. While
 * steps run, a click mask may block the page, and it must be gone afterwards whatever went wrong.
 * The player's data outlives a test, so changed levels and rewards are set back.
 */
#include <gmock/gmock.h>

#include "PageFixture.h"
#include "engine/asset/Catalogue.h"
#include "home/bars/StarView.h"
#include "kit/popups/PopupTemplatePathProvider.h"
#include "kit/scenes/SceneActions.h"
#include "uikit/events/QVEvent.h"

using Foundation::EventBus;
using testing::ElementsAre;

namespace {

// Makes every step of the page due. Its pictures and stars may be missing.
struct BusyStory : App::IStoryFeatures {
  std::string GetHomeBg() override { return Background; }
  bool TakeSceneListDue() override { return true; }
  void FlyStarsToIcon(Engine::Action) override { throw std::runtime_error("no icon"); }
  void ShowSceneListPopup(Engine::Action, Engine::Action) override {}  // forgets whoever waits
  std::string Background = "Background/story_home_102";
};

struct NoTemplates : Framework::ITemplatePathProvider {
  std::string GetTemplatePath(const std::string& popupClass) override { throw std::runtime_error(popupClass); }
};

}  // namespace

TEST_F(PageTest, NeverStaysBlocked) {
  BusyStory story;
  NoTemplates none;
  // Static, because the popup manager keeps using it after the test. The provider without
  // templates is local and is therefore replaced at the end of every round.
  static App::PopupTemplatePathProvider all;
  auto& popups = Framework::PopupManager::Instance();
  const std::pair<const char*, std::function<void()>> troubles[] = {
      {"none", [] {}},
      {"popups are closed at once", [&] { popups.PopAll(); }},
      {"popups have no template", [&] { popups.Init(&none); }},
      {"the picture is missing", [&] { story.Background = "Background/none"; }},
  };
  App::IStoryFeatures::SetCurrent(&story);
  for (const auto& [trouble, cause] : troubles) {
    SCOPED_TRACE(trouble);
    Survey.Asked = 0;
    // The level prize, the area chest and the story reward are all made due, so that each trouble
    // meets as many steps as possible.
    HomeViewDataPersistence::SetlLevelPassRewardCoin(10);
    Player().area.reward_claimed_state = Player::AreaRewardClaimState::HasReward;
    Player().story.reward = "100_50";
    Show();
    // This makes 12 seconds in steps of 0.2. The trouble is caused anew before each step, and
    // every 2 seconds all popups are closed, as nobody is there to tap them away.
    for (int i = 0; i < 60; ++i) {
      cause();
      FrameLoop::Instance().StepFor(0.2);
      if (i % 10 == 9) popups.PopAll();
    }
    EXPECT_FALSE(IsBlocked());
    EXPECT_EQ(Survey.Asked, 1);
    popups.Init(&all);
  }
  Player().area.reward_claimed_state = Player::AreaRewardClaimState::Nothing;
  Player().story.reward = "";
}

TEST_F(PageTest, CountsThePrizeOfALevelUpOnce) {
  const int coins = Player().currency.current_coin;
  HomeViewDataPersistence::SetlLevelPassRewardCoin(35);
  Show();
  std::vector<int> shown;
  for (int frame = 0; frame < 200; ++frame) {
    FrameLoop::Instance().Step(1.0 / 60);
    // Relative to the real balance, which already holds the prize: the page starts 35 too low and
    // catches up.
    const int number = std::stoi(TextOf("Coins/Number")) - coins;
    if (shown.empty() || shown.back() != number) shown.push_back(number);
  }
  // Ten steps of 3.5 each, with halves going down: -35 + 3.5 is -31.5 and shows as -32, the next
  // one is -28.
  EXPECT_THAT(shown, ElementsAre(-35, -32, -28, -25, -21, -18, -14, -11, -7, -4, 0));
  EXPECT_EQ(HomeViewDataPersistence::GetLevelPassRewardCoin(), 0);
  EXPECT_EQ(Survey.Asked, 1);
}

TEST_F(PageTest, TheChestOfAFinishedAreaPaysOnce) {
  for (int level = 1; level <= 10; ++level) Ferrule::DoAction("level_pass");
  // No level prize may be counted first, and the coins are read after the ten levels, so that the
  // difference below is the chest alone.
  HomeViewDataPersistence::SetlLevelPassRewardCoin(0);
  const int coins = Player().currency.current_coin;
  Show();
  EXPECT_EQ(Play("expect \"Level Chest\"\nexpect Bottom1/Area/Text 10/10\nwait 2.5\ntap 0 0\nwait 2\ntap 0 0\ntap 0 0"),
            "");
  EXPECT_EQ(Play("expect Bottom1/Area/Text 0/10\nexpect no AssetsPopup"), "");
  EXPECT_EQ(Player().currency.current_coin, coins + 50);
  // A second showing finds the chest already paid and must not open it again.
  Show();
  FrameLoop::Instance().StepFor(1);
  EXPECT_EQ(Play("expect no AssetsPopup"), "");
}

TEST_F(PageTest, PastTheLastAreaNoBarLeadsToAChest) {
  const int level = Player().level.current_level;
  Player().level.current_level = 100000;
  Show();
  EXPECT_EQ(Play("expect Bottom1/Play\nexpect no Bottom1/Area"), "");
  Player().level.current_level = level;
  Show();
  EXPECT_EQ(Play("expect Bottom1/Area"), "");
}

TEST_F(PageTest, AStoryRewardThatIsNoneIsForgotten) {
  // The first can't be read as a reward at all. The second has the form of a box, but holds only
  // 900, which elsewhere is itself the id of a box.
  for (const char* reward : {"nonsense", "901|900_1"}) {
    Survey.Asked = 0;
    Player().story.reward = reward;
    Show();
    FrameLoop::Instance().StepFor(1);
    EXPECT_EQ(Player().story.reward.Get(), "");
    EXPECT_EQ(Survey.Asked, 1);
  }
}

TEST_F(PageTest, TakesNothingAlongIntoALevelThatCutsItOff) {
  HomeViewDataPersistence::SetlLevelPassRewardCoin(35);
  Show();
  FrameLoop::Instance().StepFor(0.5);
  // The page is still busy with the prize here, so the level really cuts the chain off.
  EXPECT_TRUE(IsBlocked());
  EventBus::Trigger(HomeView::HomeViewShowNextLevel,
                    Foundation::GenericEventParam<App::PreGamePopupSource>(App::PreGamePopupSource::story));
  EXPECT_EQ(Play("tap PreGamePopup/Content/Play\nwait 4"), "");
  EXPECT_TRUE(App::SceneActions::IsInGameScene());
  EXPECT_FALSE(IsBlocked());
  // The steps that were left are dropped and don't run on inside the level. After the return the
  // chain runs afresh and asks once.
  EXPECT_EQ(Survey.Asked, 0);
  App::SceneActions::BackToHomeScene();
  FrameLoop::Instance().StepFor(3);
  EXPECT_EQ(HomeViewDataPersistence::GetLevelPassRewardCoin(), 0);
  EXPECT_EQ(Survey.Asked, 1);
}

TEST_F(PageTest, TellsWhenNoLevelIsLeft) {
  const int level = Player().level.current_level;
  Player().level.current_level = 100'000;
  EXPECT_EQ(Play("tap Bottom1/Play\nexpect \"Coming Soon\"\nexpect no PreGamePopup"), "");
  Player().level.current_level = level;
}

// Stars that were won right before the last end of the game are in the number from the start on.
TEST_F(PageTest, TheStarsAreNeverFewerThanTheNumberSays) {
  struct Stars : App::IStoryFeatures {
    int GetStarCount() override { return Count; }
    bool HasNewStars() override { return true; }
    void FlyStar(Engine::Node&, Engine::Vec2, Engine::Action arrived) override {
      ++Flights;
      // The star arrives at once, so the test needs no frames.
      arrived();
    }
    int Count = 5;
    int Flights = 0;
  } stars;
  App::IStoryFeatures::SetCurrent(&stars);
  Engine::Node* node = Engine::Catalogue::Create("Home/Page/TopBar");
  auto* view = node->GetInChildren<Home::StarView>(true);
  view->Owner()->SetActive(true);
  const auto shown = [&] { return Engine::Things::TextOf(*view->Owner()->Find("Number")); };
  view->UpdateIcon();
  // A lower count is shown at once, since stars that were spent need no flight.
  stars.Count = 2;
  view->UpdateIcon();
  EXPECT_EQ(shown(), "2");
  view->FlyStarAnimation([] {});
  // The number already says 2 of 2 stars, so nothing flies although new stars are reported.
  EXPECT_EQ(stars.Flights, 0);
  stars.Count = 3;
  view->UpdateIcon();
  // A higher count is held back until the star has landed; only then does 2 become 3.
  EXPECT_EQ(shown(), "2");
  view->FlyStarAnimation([] {});
  EXPECT_EQ(stars.Flights, 1);
  EXPECT_EQ(shown(), "3");
  node->DestroyNow();
}

TEST_F(PageTest, ShowsNothingWhenTheStoryGoesOnToALevel) {
  UiKit::QVEvent::Raise(App::StoryEvents::TemporarilyDisableFlow);
  Show();
  FrameLoop::Instance().StepFor(0.1);
  EXPECT_EQ(Survey.Asked, 0);
  // The event holds back a single showing, and the next one runs as usual.
  Show();
  FrameLoop::Instance().StepFor(0.1);
  EXPECT_EQ(Survey.Asked, 1);
}

TEST_F(PageTest, WarnsOfAFullDiskOnceInARun) {
  // The first showing was in the set-up of the suite, which noted the result before it closed the
  // popups.
  EXPECT_TRUE(HasWarnedOfFullDisk);
  Show();
  FrameLoop::Instance().StepFor(1);
  EXPECT_FALSE(HasWarning());
}
