/*
 * Walks through the popups that stand between the player and a lost level: quitting, running out
 * of space and asking for help. HalfLevel supplies a running level with tiles cleared, and Streak,
 * Collector and Pass supply what could be lost, each of them off until a test turns it on. The
 * popups show these stakes in stages, and the player must press again to get past each one. The
 * decision comes back in the parameter object, which the tests keep and read after the popup has
 * closed.
 */
#include "engine/script/Things.h"
#include "game/core/Fixture.h"
#include "game/view/api/GameViewService.h"
#include "game/view/popups/PopupFixture.h"
#include "game/view/popups/stakes/LetHelpPopup.h"
#include "game/view/popups/stakes/OutOfSpacePopup.h"
#include "game/view/popups/stakes/QuitLevelPopup.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "player/Request.h"
#include "player/events/ILevelGainSystems.h"
#include "player/events/IPveSystem.h"
#include "player/events/ISystemResourceRemain.h"
#include "support/Outside.h"

namespace GameView {
namespace {

using Player::ActivityType;
using Player::AssetEnum;

// A level with half of its tiles cleared.
struct HalfLevel : GameCore::CoreTest {
  HalfLevel() {
    // Both kinds of stages are switched on before the level starts.
    for (const char* key : {"retain_popup_resource_switch", "retain_popup_reward_switch"}) Config.Set(key, true);
    // The six tiles are two groups of three alike, so clicking tiles 1 to 3 clears one group and
    // leaves the other.
    Start({{0, 0, 0, A}, {2, 0, 0, A}, {4, 0, 0, A}, {6, 0, 0, C}, {8, 0, 0, C}, {10, 0, 0, C}});
    for (int tile = 1; tile <= 3; ++tile) Click(tile);
  }
  // CoreTest is a test class and is used here as a plain member, so it needs a body before it can
  // be created.
  void TestBody() override {}
  // "quit 1, quit 2": the stages shown.
  std::string ShownStages() const {
    std::string stages;
    for (const auto& [name, fields] : Reports.Sent) {
      if (name != "retail_popup_show") continue;
      // Both fields are read without a check, so each report of this name must carry a source and
      // a type.
      stages += (stages.empty() ? "" : ", ") + fields.Find("source")->ToText() + " " + fields.Find("type")->ToText();
    }
    return stages;
  }
};

struct Streak : GameCore::HostHome {
  int Wins = 0;
  Streak() { GameCore::HostHome::SetCurrent(this); }
  // With Wins at 0 there is no streak to lose and its stage is left out.
  std::pair<int, int> GetWinningStreak() const override { return {Wins, 3}; }
};

struct Collector : Player::ISystem, Player::ISystemResourceRemain {
  bool IsOpen = false;
  bool CanCollect() override { return IsOpen; }
  bool IsCollectTileId(int) override { return true; }
  // Each tile counts four times, so the three cleared tiles of HalfLevel make the 12 that the quit
  // popup shows.
  int GetTileMultiplier(int) override { return 4; }
};

// Its only task lacks one key, which the level would bring.
struct Pass : Player::ISystem, Player::IPveSystem, Player::ITilePassSystem, Player::IPveTask, Player::ITaskReward {
  bool IsOpen = false;
  // One object is the system, its task and the task's reward, so the getters simply hand out the
  // object itself.
  std::vector<const Player::IPveTask*> GetAllTasks() const override { return {this}; }
  const Player::IPveTask* GetCurrentTask() const override { return IsOpen ? this : nullptr; }
  int GetPassLevelKeyCount(int) const override { return 1; }
  int GetTaskId() const override { return 1; }
  // The task stands at 9 of 10 and a passed level brings one key, which is why the popup shows
  // 10/10 as what would be lost.
  std::pair<int, int> GetTaskProgress() const override { return {9, 10}; }
  const ITaskReward& GetFreeReward() const override { return *this; }
  std::optional<Player::Reward2> GetTaskReward() const override {
    return Player::Reward2{Player::RewardType::Single, {}, {{.AssetId = 502, .Value = 2}}};
  }
};

struct Events : Player::ILiveEvents {
  Collector Flowers, Tiles;
  Pass Keys;
  Events() { SetCurrent(this); }
  Player::ISystem* FindSystem(ActivityType type) override {
    if (type == ActivityType::FlowerFestival) return &Flowers;
    if (type == ActivityType::BountyTreasure) return &Tiles;
    // Other activities get null, which stands for an event that is not running.
    return type == ActivityType::TilePass ? &Keys : nullptr;
  }
};

class StakesTest : public PopupFixture {
 protected:
  GameViewService Service;

  std::shared_ptr<PopupOutOfSpaceParam> OpenOutOfSpace(int reviveNumber = 0) {
    auto param = std::make_shared<PopupOutOfSpaceParam>(PopupOutOfSpaceParam{.ReviveNumber = reviveNumber});
    Open<OutOfSpacePopup>(param);
    return param;
  }
  std::shared_ptr<QuitLevelPopupParam> OpenQuit() {
    auto param = std::make_shared<QuitLevelPopupParam>();
    Open<QuitLevelPopup>(param);
    return param;
  }

  HalfLevel Level;
  Streak Wins;
  Events Running;
  TestSupport::Adverts Ads;
  TestSupport::Shop Shop;
};

TEST_F(StakesTest, QuittingPassesEverythingThatIsAtStake) {
  // With flowers and keys running there are three stages: the life, the collected flowers and the
  // task reward. Only the second and third are reported, as quit 1 and quit 2.
  Running.Flowers.IsOpen = Running.Keys.IsOpen = true;
  auto answer = OpenQuit();
  EXPECT_EQ(Play(R"(
    expect Card/Text "You will lose a life!"
    tap Quit
    wait 0.5
    expect Resources/Text "Flowers"
    expect Flowers/Number "12"
    expect no Card/Text
    tap Quit
    wait 0.5
    expect Awards/Text "Keys"
    expect Pass/Bar/Text "10/10"
    expect Pass/Reward/Number "2"
    tap Close
  )"),
            "");
  EXPECT_FALSE(IsOpen());
  EXPECT_FALSE(answer->CloseWithQuitButtonPressed);
  EXPECT_EQ(Level.ShownStages(), "quit 1, quit 2");

  answer = OpenQuit();
  // The waits matter, because a press during a change of stage is ignored. The third press is the
  // one that really quits.
  EXPECT_EQ(Play("expect Life/Broken\n tap Quit\n wait 0.5\n tap Quit\n wait 0.5\n tap Quit"), "");
  EXPECT_FALSE(IsOpen());
  EXPECT_TRUE(answer->CloseWithQuitButtonPressed);
}

TEST_F(StakesTest, WithNothingAtStakeQuittingTakesOnePress) {
  // An unlimited life cannot be lost and nothing else is running, so there is no further stage to
  // show.
  Root().life.state = Player::LifeState::Unlimited;
  const auto answer = OpenQuit();
  EXPECT_EQ(Play("expect Life/Limitless\n expect no Life/Broken\n tap Quit"), "");
  EXPECT_TRUE(answer->CloseWithQuitButtonPressed);
}

TEST_F(StakesTest, APressWhileTheStageChangesIsIgnored) {
  Wins.Wins = 1;
  const auto answer = OpenOutOfSpace();
  // The answer is set to true beforehand, so the check at the end proves that closing writes false
  // and does not merely leave the default.
  answer->IsClickedContinue = true;
  const Engine::Vec2 place = Engine::Things::Middle(*Engine::Things::Find("Close"));
  // The place is remembered as coordinates, so that the following taps hit the same point while
  // the stage changes.
  const std::string cross = std::to_string(place.X) + " " + std::to_string(place.Y);
  EXPECT_EQ(Tap("Close"), "");
  EXPECT_EQ(Tap(cross), "");
  Step(0.3);
  EXPECT_EQ(Tap(cross), "") << "a slow double click";
  EXPECT_TRUE(IsOpen());
  Step(0.5);
  EXPECT_EQ(Play("expect Resources/Text \"Winning Streak\"\n tap Close"), "");
  EXPECT_FALSE(IsOpen());
  EXPECT_FALSE(answer->IsClickedContinue);
  EXPECT_EQ(Level.ShownStages(), "no_more_space 1");
}

TEST_F(StakesTest, NamesAndCrossesOutTwoResourcesAtMost) {
  struct Case {
    int Wins;
    bool HasFlowers;
    std::string Items;
    std::string First;
    std::string Second;
  };
  Running.Tiles.IsOpen = true;
  // Stakes are taken in the order streak, flowers, tiles, and the third is dropped when all are
  // there. The expected text gives each visible item with its X position, which differs between a
  // pair with the streak and one without it.
  for (const auto& [wins, hasFlowers, items, first, second] :
       {Case{2, true, "Streak -1.35 Flowers 2 ", "Winning Streak", "Flowers"},
        Case{2, false, "Streak -1.35 Tiles 2 ", "Winning Streak", "Tiles"},
        Case{0, true, "Flowers -2 Tiles 2 ", "Flowers", "Tiles"}}) {
    Wins.Wins = wins;
    Running.Flowers.IsOpen = hasFlowers;
    OpenQuit();
    EXPECT_EQ(Play("tap Quit\n wait 0.5\n expect Lost\n expect Resources/Text \"" + first + "\""), "");
    EXPECT_EQ(Play("expect Resources/Text \"" + second + "\""), "");
    std::string shown;
    for (const Engine::Node* item : Engine::Things::Find("Resources/Items")->Children()) {
      // Items that are not at stake stay in the list as inactive children, so they are skipped.
      if (item->IsActive()) shown += item->Name() + " " + Engine::Invariant::ToText(item->LocalPosition().X) + " ";
    }
    EXPECT_EQ(shown, items);
    EXPECT_EQ(Tap("Close"), "");
  }
}

TEST_F(StakesTest, TheRevivesClimbALadder) {
  Root().currency.current_coin = 100000;
  // The number of revives so far picks the asset: -1 counts like 0, and 7 still gets the one that
  // 4 gets, since the ladder ends there.
  for (const auto& [number, asset] : std::vector<std::pair<int, AssetEnum>>{{-1, AssetEnum::bag_spring},
                                                                            {0, AssetEnum::bag_spring},
                                                                            {2, AssetEnum::bag_spring_2},
                                                                            {4, AssetEnum::bag_spring_4},
                                                                            {7, AssetEnum::bag_spring_4}}) {
    const auto answer = OpenOutOfSpace(number);
    const std::string price = std::to_string(Player::Request::GetRecoverPrice(asset));
    EXPECT_EQ(Play("expect PlayOn/Label \"" + price + "\"\n tap PlayOn"), "");
    EXPECT_TRUE(answer->IsClickedContinue);
    EXPECT_EQ(answer->AssetEnum, asset) << number;
  }
  EXPECT_EQ(Root().currency.current_coin, 100000) << "the level takes them";
}

TEST_F(StakesTest, ATapMeantForATileDoesNotPay) {
  Root().currency.current_coin = 100000;
  OpenOutOfSpace();
  const Engine::Vec2 place = Engine::Things::Middle(*Engine::Things::Find("PlayOn"));
  // This tap comes right after the popup has opened, when a finger may still be aiming at the
  // board. It must not count, whereas the later one by name does.
  EXPECT_EQ(Tap(std::to_string(place.X) + " " + std::to_string(place.Y)), "");
  EXPECT_TRUE(IsOpen());
  EXPECT_EQ(Tap("PlayOn"), "");
  EXPECT_FALSE(IsOpen());
}

TEST_F(StakesTest, WithoutCoinsThePopupStays) {
  Root().currency.current_coin = 0;
  Shop.IsOpen = false;
  const auto answer = OpenOutOfSpace();
  EXPECT_EQ(Tap("PlayOn"), "");
  // With the shop closed the press leads nowhere, yet the popup remains so that the player can
  // still choose something else.
  EXPECT_TRUE(Shop.Sources.empty());
  Shop.IsOpen = true;
  EXPECT_EQ(Tap("PlayOn"), "");
  EXPECT_EQ(Shop.Sources, std::vector<std::string>{"level_recover_popup"});
  EXPECT_TRUE(IsOpen());
  EXPECT_EQ(Tap("Close"), "");

  // A free revive needs no coins, so the button works although the account is still at 0.
  Player::Request::SetFreeRecover(true);
  const auto free = OpenOutOfSpace();
  EXPECT_EQ(Play("expect PlayOn/Label \"Free\"\n tap PlayOn"), "");
  EXPECT_TRUE(free->IsClickedContinue);
}

TEST_F(StakesTest, AnAdvertOrAnOfferBringsTheLevelBack) {
  Ads.IsOffering = false;
  // The comma opens the popup first and then plays the script, whose result is the one compared.
  EXPECT_EQ((OpenOutOfSpace(), Play("expect no Advert\n tap Close")), "");
  Ads.IsOffering = true;
  auto answer = OpenOutOfSpace();
  EXPECT_EQ(Tap("Advert"), "");
  EXPECT_EQ(Tap("Advert"), "") << "pressed too soon";
  // Two quick taps start a single advert. After the pause the button works again, because the
  // first advert was never watched to its end.
  EXPECT_EQ(Ads.Earned.size(), 1u);
  Step(0.5);
  EXPECT_EQ(Tap("Advert"), "");
  EXPECT_TRUE(IsOpen());
  // Only the reward callback closes the popup and sets the asset. Starting the advert is not
  // enough.
  Ads.Earned.back()();
  EXPECT_FALSE(IsOpen());
  EXPECT_EQ(answer->AssetEnum, AssetEnum::bag_spring_ad);
  EXPECT_FALSE(GamePlayerViewHelper::CanShowBagSpringAd()) << "once in a level";

  Shop.HasOffer = true;
  answer = OpenOutOfSpace();
  // The advert was used up by the revive above, so only the offer can bring the level back now.
  EXPECT_EQ(Play("expect no Advert"), "");
  Shop.Bought();
  EXPECT_FALSE(IsOpen());
  EXPECT_TRUE(answer->IsClickedContinue);
  EXPECT_EQ(answer->AssetEnum, AssetEnum::bag_spring_iap);
}

TEST_F(StakesTest, HelpIsGivenForAWatchedAdvert) {
  auto answer = std::make_shared<PopupLetHelpParam>();
  Open<LetHelpPopup>(answer);
  EXPECT_EQ(Tap("Watch"), "");
  Step(0.5);
  EXPECT_EQ(Tap("Watch"), "");
  EXPECT_TRUE(IsOpen());
  // As with the revive, the help is granted by the finished advert and not by the press, so the
  // popup is still open just before this.
  Ads.Earned.back()();
  EXPECT_FALSE(IsOpen());
  EXPECT_TRUE(answer->HasReward);
}

}  // namespace
}  // namespace GameView
