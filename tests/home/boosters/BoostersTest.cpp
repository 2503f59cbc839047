// The choice of boosters before a level, and what the level makes of it, in the whole game without a window.

#include <gmock/gmock.h>

#include "app/auto/ScreenPlayer.h"
#include "engine/asset/Catalogue.h"
#include "engine/base/Clock.h"
#include "engine/device/AppEvents.h"
#include "engine/script/Script.h"
#include "engine/script/Things.h"
#include "framework/popup/PopupManager.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/catalogue/TileTypeValues.h"
#include "game/core/service/ITileViewService.h"
#include "game/view/controller/GamePlayerView.h"
#include "game/view/popups/stakes/RemainResourceItemView.h"
#include "home/boosters/BoosterManager.h"
#include "home/boosters/PreGamePopupHelper.h"
#include "home/boosters/PreGamePopupManager.h"
#include "home/boosters/WinningStreakManager.h"
#include "player/Ferrule.h"
#include "player/TimeHelper.h"
#include "support/WholeGameTest.h"

using namespace Home;
using App::PreGamePopupSource;
using Engine::FrameLoop;
using Player::AssetEnum;
using Player::Ferrule;
using testing::Pair;

// A test describes the player with Have, opens the popup with Push and works it by script. What
// came of it is then read from the profile, from the tiles on the board or from the answers the
// popup gave.
class BoostersTest : public TestSupport::WholeGameTest {
 protected:
  static Player::RootAttr& Player() { return Ferrule::RootAttr(); }
  // An empty answer means that the script ran through, so the tests compare with "".
  static std::string Play(const std::string& script) { return Engine::Script(script).Play(); }
  static int Count(AssetEnum booster) { return Player().asset.current_assets->GetOr(static_cast<int>(booster), 0); }
  // Also clears the unlimited times and the remembered choice, so that cases in a loop do not
  // affect each other. A test that needs one of them sets it after this call.
  static void Have(int level, int hats, int magnets, int wins = 0) {
    Player().level.current_level = level;
    Player().level.continue_win_count = wins;
    Player().life.current_life = 5;
    auto& assets = Player().asset.current_assets.Edit();
    assets[static_cast<int>(AssetEnum::magic_hat)] = hats;
    assets[static_cast<int>(AssetEnum::super_magneto)] = magnets;
    Player().asset.end_timestamps.Edit().Clear();
    Player().asset.boosters = "";
  }
  // Opens the popup; answers into _answer.
  void Push(PreGamePopupSource source = PreGamePopupSource::home) {
    PreGamePopupHelper::Push(source, Bind(&_answers, &Answers::Take));
    // Gives the popup time to open before a script looks at it.
    FrameLoop::Instance().StepFor(0.5);
  }
  static std::pair<int, int> BoosterTiles() {
    const auto& tiles =
        GameCore::GameManager::GetViewService<GameCore::ITileViewService>().GetLevelPlayData().TileDatas;
    const auto count = [&](int id) {
      return static_cast<int>(
          std::ranges::count_if(tiles, [id](const GameCore::TileData* tile) { return tile->GetTileId() == id; }));
    };
    // Hats first, magnets second.
    return {count(GameCore::TileTypeValues::MagicTileId), count(GameCore::TileTypeValues::MagnetoTile)};
  }

  struct Answers : Engine::Tracked {
    // Answers are added one after another, so the text also shows their order and that none came
    // twice.
    void Take(bool play) { Text += play ? "play " : "stay "; }
    std::string Text;
  } _answers;
};

TEST_F(BoostersTest, ANewOneIsExplainedOnceWhileItCanBeChosen) {
  Have(5, 1, 0);
  Push();
  EXPECT_EQ(
      Play("expect GuidePopup \"wildcard\"\nwait 1\ntap Continue\nwait 1\nexpect no GuidePopup\ntap Content/Play"), "");
  // Level and stock were not set anew, so it is the earlier showing that keeps the guide away.
  Push();
  EXPECT_EQ(Play("wait 1\nexpect no GuidePopup\ntap Close"), "");
}

TEST_F(BoostersTest, TheChosenHatAndTheStreaksMagnetLieOnTheBoard) {
  // Two wins in a row bring a magnet of their own. The board therefore gets the chosen hat and
  // that magnet, while the stock goes from two hats to one and the magnet in stock stays.
  Have(20, 2, 1, 2);
  App::ScreenPlayer player(1);
  EXPECT_EQ(Play("tap Bottom1/Play\nexpect Content/Head/Title \"Level 20\"\nexpect Streak/Progress 2/3\n"
                 "expect Streak/One\nexpect Hat/Status 2\ntap Hat\nexpect no Hat/Status/Count/Number\n"
                 "expect Hat/Chosen\ntap Content/Play"),
            "");
  // The tiles can be counted once the board is there and has come to rest.
  player.AwaitBoard();
  player.Settle();
  EXPECT_THAT(BoosterTiles(), Pair(1, 1));
  EXPECT_EQ(Count(AssetEnum::magic_hat), 1);
  EXPECT_EQ(Count(AssetEnum::super_magneto), 1) << "the streak's own one was used";
  EXPECT_EQ(Player().asset.boosters.Get(), "602_1");
  EXPECT_EQ(App::IHomeFeatures::Current().GetEnterGamePlayerSource(), "home");

  // Giving up ends the streak, hence 0/3 and no free magnet. The hat comes back chosen from the
  // record "602_1". The script takes it off and chooses the magnet instead, which uses up the only
  // one in stock.
  const_cast<GameView::GamePlayerView*>(player.Level())->ShowOutOfSpacePopupGiveUp();
  EXPECT_EQ(Play("expect Content/TryAgain \"Try Again\"\nexpect no Content/Play\nexpect Streak/Progress 0/3\n"
                 "expect Hat/Chosen\ntap Hat\nexpect no Hat/Chosen\ntap Magnet\ntap TryAgain\nwait 0.5"),
            "");
  player.AwaitBoard();
  player.Settle();
  EXPECT_THAT(BoosterTiles(), Pair(0, 1));
  EXPECT_EQ(Count(AssetEnum::super_magneto), 0);
  EXPECT_EQ(App::IHomeFeatures::Current().GetEnterGamePlayerSource(), "Level_failed");
  const_cast<GameView::GamePlayerView*>(player.Level())->UnloadScene();
  FrameLoop::Instance().StepFor(0.1);
}

TEST_F(BoostersTest, TheLastChoiceComesBackWhereItCan) {
  struct Case {
    const char* Record;
    int Hats;
    int Magnets;
    std::string Chosen;
  };
  // 602 is the hat, 603 the magnet and 802 the unlimited hat. A remembered booster is dropped when
  // the stock is empty or its unlimited time is not running. Entries that cannot be read are
  // skipped, and a bare "603" counts as "603_1".
  for (const auto& [record, hats, magnets, chosen] :
       {Case{"602_1,603_1", 1, 1, "602_1,603_1"}, Case{"603_1", 1, 1, "603_1"}, Case{"602_1,603_1", 0, 1, "603_1"},
        Case{"", 1, 1, ""}, Case{",hat_1,,603", 1, 1, "603_1"}, Case{"802_1", 1, 1, ""}}) {
    Have(10, hats, magnets);
    Player().asset.boosters = record;
    Push();
    EXPECT_EQ(Play("tap Content/Play\nwait 0.5"), "");
    // Play writes the choice back, so the record now holds just what was really chosen.
    EXPECT_EQ(Player().asset.boosters.Get(), chosen) << record;
  }
  EXPECT_EQ(_answers.Text, "play play play play play play ");
  Push();
  EXPECT_EQ(Play("tap Content/Close\nwait 0.5"), "");
  Push();
  // Closing all popups from outside has to answer too, or whoever opened this one would go on
  // waiting.
  Framework::PopupManager::Instance().PopAll();
  FrameLoop::Instance().StepFor(0.5);
  EXPECT_TRUE(_answers.Text.ends_with("stay stay ")) << "nobody has pressed play";
}

TEST_F(BoostersTest, ABoosterThatIsMissingIsSoldAndThenChosen) {
  Have(10, 1, 0);
  Player().currency.current_coin = 1000;
  Push();
  // Closing the shop without buying leaves the magnet unchosen and the hat as it was. After a
  // purchase the magnet is chosen without another tap.
  EXPECT_EQ(Play("tap Hat\ntap Magnet\nexpect BuyPropPopup \"Super Magnet\"\ntap BuyPropPopup/Content/Close\nwait 0.5\n"
                 "expect no Magnet/Chosen\nexpect Hat/Chosen\ntap Magnet\nwait 0.5\ntap Buy\nwait 0.5\n"
                 "expect Magnet/Chosen\nexpect Hat/Chosen"),
            "");
  // The purchase brought three to a stock of none, and choosing one does not use it up yet.
  EXPECT_EQ(Count(AssetEnum::super_magneto), 3);
  EXPECT_EQ(PreGamePopupManager::Instance().GetUsePreGamePropCount(), 2);
}

TEST_F(BoostersTest, ALockedBoosterIgnoresTaps) {
  // At level 8 the hat is open and the magnet is not, although there is one in stock.
  Have(8, 1, 1);
  Push();
  EXPECT_EQ(Play("expect Magnet/Lock\nexpect no Magnet/Icon\nexpect no Magnet/Status\ntap Magnet\n"
                 "expect no Magnet/Chosen\nexpect no BuyPropPopup\nexpect Hat/Icon"),
            "");
}

TEST_F(BoostersTest, AnUnlimitedBoosterIsUsedWithoutAnyUntilItsTimeIsOver) {
  // The clock is held still, so that the 65 seconds below read exactly "01:05" however long the
  // test takes.
  Engine::SetClock clock(Engine::Clock::Current().UtcMilliseconds());
  Engine::Clock::SetCurrent(&clock);
  Have(10, 0, 1);
  Player().asset.end_timestamps.Edit()[802] = Player::TimeHelper::Now() + 65;
  Push();
  // There is no hat in stock. While the time runs, a tap neither takes the hat off nor opens the
  // shop.
  EXPECT_EQ(Play("expect Hat/Time/Text 01:05\nexpect Hat/Chosen\ntap Hat\nexpect Hat/Chosen\nexpect no BuyPropPopup"),
            "");
  EXPECT_EQ(Play("tap Magnet"), "");
  // The choice of the magnet has to survive the app going to the background and coming back. The
  // tap after it takes the magnet off again, so that none is chosen at the end.
  Engine::AppEvents::Instance().SetVisible(false);
  Engine::AppEvents::Instance().SetVisible(true);
  EXPECT_EQ(Play("expect Magnet/Chosen\ntap Magnet"), "");
  auto& boosters = PreGamePopupManager::Instance();
  EXPECT_TRUE(boosters.CanUsePreGamePropById(AssetEnum::unlimited_magic_hat));
  EXPECT_FALSE(boosters.CanUsePreGamePropById(AssetEnum::magic_hat));
  // Must hold before front() is used below. The hat is the only entry, as the magnet was taken
  // off.
  ASSERT_EQ(BoosterManager::Instance().GetPreGameReward().Content.size(), 1u);
  // The time is over by a second, but no frame has run, so the reward still holds the hat.
  clock.Milliseconds += 66'000;
  EXPECT_EQ(BoosterManager::Instance().GetPreGameReward().Content.front().AssetId, 802) << "the level opens meanwhile";
  // With these frames the popup notices the end: the hat is no longer chosen and, with none in
  // stock, shows a plus.
  FrameLoop::Instance().StepFor(1.5);
  EXPECT_EQ(Play("expect no Hat/Time\nexpect no Hat/Chosen\nexpect Hat/Status/Sign/Plus"), "");
  EXPECT_EQ(boosters.GetUsePreGamePropCount(), 0);
  // The clock is a local of this test and must not stay in use after it.
  Engine::Clock::SetCurrent(nullptr);
}

TEST_F(BoostersTest, EachStepOfTheStreakHasItsPrize) {
  struct Case {
    int Level;
    int Wins;
    std::pair<int, int> Progress;
    const char* Prize;
  };
  // The streak begins at level 15, so level 14 has 0 of 0 steps even with three wins. One win
  // brings a hat, two a magnet, and three bring two hats and a magnet, separated by a semicolon.
  for (const auto& [level, wins, progress, prize] :
       {Case{14, 3, {0, 0}, ""}, Case{15, 0, {0, 3}, ""}, Case{15, 1, {1, 3}, "602_1"}, Case{15, 2, {2, 3}, "603_1"},
        Case{15, 3, {3, 3}, "602_2;603_1"}}) {
    Have(level, 0, 0, wins);
    EXPECT_EQ(WinningStreakManager::Instance().GetProgress(), progress) << level << " " << wins;
    EXPECT_EQ(WinningStreakManager::Instance().GetPrizeString(), prize) << level << " " << wins;
    Push();
    EXPECT_EQ(Engine::Things::Find("Content/Streak") != nullptr, level >= 15);
    // The popup is closed before the next case opens its own.
    EXPECT_EQ(Play("tap Content/Close\nwait 0.5"), "");
  }
}

TEST_F(BoostersTest, AQuittingPlayerSeesWhatTheStreakBrings) {
  Engine::Node* stakes = Engine::Catalogue::Create("VelmoraPlayer/Popup/Remain/Stakes");
  // The view is made straight from the catalogue and not by a popup, so it is switched on by hand.
  stakes->SetActive(true);
  auto* streak = stakes->Find("Resources/Items/Streak")->Get<GameView::RemainResourceItemView>();
  Have(20, 0, 0, 3);
  streak->UpdateNum(0);
  // Three wins bring two kinds of prizes, so the box for two is shown, with the two hats as "x2"
  // in its first place.
  EXPECT_EQ(Play("expect Streak \"x2\"\nexpect Two/First/Icon\nexpect no Two/Lost"), "");
  streak->UpdateLose();
  // A lost prize shows the mark in place of the number.
  EXPECT_EQ(Play("expect Two/Lost\nexpect no Two/First/Number"), "");
  Have(20, 0, 0, 2);
  streak->UpdateLose();
  // Two wins bring one kind, so the same view has to change over to the box for one.
  EXPECT_EQ(Play("expect One/Lost\nexpect no Two"), "");
  // It was created without a parent, so the test removes it itself.
  stakes->DestroyNow();
}
