/*
 * Plays levels with simulated adverts through short scripts of taps, waits and expectations, and
 * checks banners, interstitials and paid offers from the player's side. An empty text from Play
 * stands for a script that went through. Some tests switch drawing on or give the advert service
 * another script. Both belong to shared objects, so these tests put them back at their end.
 */
#include "ads/AdGame.h"
#include "ads/game/policy/TileAdChance.h"
#include "app/adverts/SimulatedAdverts.h"
#include "engine/base/GameTime.h"
#include "engine/device/AppEvents.h"
#include "engine/draw/Screen.h"
#include "foundation/system/QVFSessionMgr.h"
#include "framework/tips/TipsManager.h"
#include "game/core/service/IExpansionBagViewService.h"
#include "kit/features/IHomeFeatures.h"
#include "player/reward/AssetHelper.h"

namespace {

using App::IAdverts;
using Foundation::QVFSessionMgr;

class AdPlayTest : public AdGame {
 protected:
  static int Coins() { return Player::Ferrule::RootAttr().currency.current_coin; }
  // Leaves the pass popup open, so that the caller's next tap can go to one of its buttons, such
  // as Content/Home or MoreCoins.
  static void WinLevel() {
    Level().Skip();
    EXPECT_EQ(Play("expect LevelPassPopup\nwait 2"), "");
  }
};

TEST_F(AdPlayTest, ABannerLiesBelowTheLevelAndMakesWayForTheShop) {
  // Level 30 is still without a banner and level 31 has one, so the pair pins the border between
  // them.
  OpenLevel(30);
  EXPECT_FALSE(IsThere("Banner/Picture"));
  LeaveLevel();
  OpenLevel(31);
  EXPECT_TRUE(IsThere("Banner/Picture"));
  App::IHomeFeatures::Current().PushShop("test");
  EXPECT_EQ(Play("wait 1\nexpect no Banner/Picture\ntap Head/Close\nwait 2\nexpect Banner/Picture"), "");
}

TEST_F(AdPlayTest, AnInterstitialComesAfterAWonLevelAndNotAgainWithinTwoMinutes) {
  OpenLevel(33);
  WinLevel();
  // Read before the advert comes, so that the comparison further down shows that the advert's page
  // did not count as leaving the game.
  const int64_t toBackground = QVFSessionMgr::Instance()->GetLastApplicationToBackground();
  EXPECT_EQ(Play("tap Content/Home\nexpect Advert"), "");
  const double stopped = Engine::GameTime::Now();
  EXPECT_EQ(Play("wait 3\nexpect Advert"), "");
  // Exactly equal, because game time stands still under the advert although the script has waited
  // 3 seconds.
  EXPECT_EQ(Engine::GameTime::Now(), stopped);
  EXPECT_EQ(Play("wait 2\nexpect no Advert\nexpect Play"), "");
  EXPECT_EQ(QVFSessionMgr::Instance()->GetLastApplicationToBackground(), toBackground);

  // About 5 seconds have passed since the first advert came, so this leads to about 115, still
  // short of 120. The 20 seconds further down go past it.
  Run(110);  // a new one is there
  EXPECT_TRUE(IsThere("Play"));
  IAdverts::Current().ShowInterstitial(Ads::TileAdChance::PassLevelInterstitialChance);
  EXPECT_EQ(Play("wait 0.5\nexpect no Advert"), "");
  Run(20);
  IAdverts::Current().ShowInterstitial(Ads::TileAdChance::PassLevelInterstitialChance);
  EXPECT_EQ(Play("wait 0.5\nexpect Advert\nwait 5\nexpect no Advert"), "");
}

TEST_F(AdPlayTest, AnOfferPaysOnceAndOnlyForAnAdvertWatchedToItsEnd) {
  OpenLevel(35);
  WinLevel();
  const int coins = Coins();
  EXPECT_EQ(Play("tap MoreCoins\nwait 2\ntap Advert/Close\nwait 2.9\nexpect tips_text \"You closed\""), "");
  EXPECT_EQ(Coins(), coins);
  Run(5);
  EXPECT_EQ(Play("tap MoreCoins\nwait 9\nexpect no Advert\nwait 2\nexpect no MoreCoins"), "");
  const int paid = Coins() - coins;
  EXPECT_GT(paid, 0);
  // Gives a second payment the time to show up, if one were on its way.
  Run(5);
  EXPECT_EQ(Coins() - coins, paid);
}

// With a window, where the player closes them.
TEST_F(AdPlayTest, AdvertsHelpWithAFullBarALostLevelAndNoLives) {
  Engine::Screen::Instance().SetDrawing(true);
  // The advert stays after its end until it is closed, which the 3 seconds before the tap prove.
  // The last line break lets the caller add one more step.
  const std::string watch = "wait 9\nexpect Advert/End\nwait 3\ntap Advert/Close\nwait 2\n";
  OpenLevel(36);
  Level().ShowPopup(PartStatus::Failed);
  EXPECT_EQ(Play("tap Card/Advert\n" + watch + "expect no Card/Advert"), "");
  EXPECT_TRUE(App::ScreenPlayer::Level()) << "the level goes on";
  LeaveLevel();

  const auto tryAgain = [] {
    App::SceneActions::GotoGameScene(*GameCore::LevelManager::Instance().GetCurrentLevelId());
  };
  tryAgain();
  EXPECT_EQ(Play("wait 3\nexpect LetHelpPopup"), "");
  EXPECT_TRUE(App::ScreenPlayer(1).TapNext()) << "the automatic player does without";
  LeaveLevel();

  tryAgain();
  const auto spaces = [] { return Player::AssetHelper::GetPropLeftCount(static_cast<int>(AssetEnum::extra_space)); };
  // The help adds one space to the level but must not take it from those the player owns, so this
  // count has to be the same afterwards.
  const int owned = spaces();
  EXPECT_EQ(Play("wait 3\ntap LetHelpPopup/Content/Watch\n" + watch + "expect no LetHelpPopup"), "");
  EXPECT_EQ(GameManager::GetViewService<GameCore::IExpansionBagViewService>().GetNowExpansionNum(), 1);
  EXPECT_EQ(spaces(), owned);
  LeaveLevel();

  Player::Ferrule::RootAttr().life.current_life = 0;
  App::IHomeFeatures::Current().PushNoMoreLifePopup([] {});
  EXPECT_EQ(Play("wait 1\ntap Card/Advert\nwait 9\nexpect Advert/End"), "");
  EXPECT_GT(Lives(), 0);  // a kill may come before it is closed
  EXPECT_EQ(Play("tap Advert/Close\nwait 2\nexpect no NoMoreSpacePopup"), "");
  Engine::Screen::Instance().SetDrawing(false);
}

TEST_F(AdPlayTest, ALongAdvertPaysAndAMissingOneIsSaid) {
  auto& service = dynamic_cast<App::SimulatedAdverts&>(Engine::AdMediation::Current());
  service.SetScripts(Engine::Json::Parse(R"({
    "rew_1": [{"Error": 204}, {"Error": 204}, {"Error": 204}, {"Error": 204}, {"Network": "Reef", "Length": 60}]})"));
  BeAt(40);
  int paid = 0;
  const auto offer = [&] { IAdverts::Current().ShowReward("reward_more_level_coin", [&] { ++paid; }); };
  offer();  // perhaps one was loaded before
  Run(15);
  paid = 0;
  offer();
  EXPECT_EQ(Play("wait 0.5\nexpect tips_text \"not available\""), "");
  Run(100);  // the watch over the empty pool
  // The note would stay for 30 seconds by itself. It is gone one second after the offer, so it is
  // the offer that takes it away.
  Framework::TipsManager::Instance()->ShowTips("a note from before", 30);
  offer();
  // The advert has a length of 60: it is still there after 1 + 58 seconds and gone 2 seconds
  // later.
  EXPECT_EQ(Play("wait 1\nexpect no tips_text\nwait 58\nexpect Advert\nwait 2\nexpect no Advert"), "");
  EXPECT_EQ(paid, 1);
  service.SetScripts(Engine::Json::Parse(Engine::Resources::Text("Device/Adverts").value()));
}

TEST_F(AdPlayTest, WhoClosesTheWindowIsAskedAboveAdvertsAndOffers) {
  Engine::Screen::Instance().SetDrawing(true);
  OpenLevel(36);
  Level().ShowPopup(PartStatus::Failed);
  EXPECT_EQ(Play("tap Card/Advert\nwait 1\nexpect Advert/Close"), "");
  Engine::AppEvents::Instance().Close();
  EXPECT_EQ(Play("wait 1\nexpect no Advert/Close\nexpect Quit"), "");
  LeaveLevel();

  App::SceneActions::GotoGameScene(*GameCore::LevelManager::Instance().GetCurrentLevelId());
  EXPECT_EQ(Play("wait 1"), "");
  // Asked after one second, before LetHelpPopup, which the test with the lost level sees after 3
  // seconds. While the question is open, the popup has to stay away.
  Engine::AppEvents::Instance().Close();
  EXPECT_EQ(Play("wait 3\nexpect Quit\nexpect no LetHelpPopup"), "");
  Engine::Screen::Instance().SetDrawing(false);
}

}  // namespace
