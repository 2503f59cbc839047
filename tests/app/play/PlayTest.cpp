// Shipped levels, played by taps.

#include "PlayFixture.h"
#include "app/report/CustomAudienceProvider.h"
#include "app/report/KeyDataReport.h"
#include "engine/base/Invariant.h"
#include "engine/base/Json.h"
#include "engine/script/Script.h"
#include "game/core/level/LevelManager.h"
#include "game/view/hints/BeginnerGuideControl.h"
#include "game/view/widgets/board/CheckerBoardView.h"
#include "remote/analytics/CallFile.h"
#include "remote/analytics/ServerLog.h"

// Log is handed the object that the test keeps, so what it adds can be read back from fields
// afterwards. The caller's own user_coin has to give way to the player's real coins, which is why
// it starts as a text that no coin count can equal.
TEST_F(PlayTest, EveryReportTellsHowThePlayerStands) {
  Player::Ferrule::DoAction("gain_reward", "100_50");
  Engine::Value::Object fields{{"user_coin", "overwritten"}};
  Remote::ServerLog::Log(Remote::Platform::ES, "level_begin", fields);
  EXPECT_EQ(fields["user_coin"].AsInt(), Player::Ferrule::RootAttr().currency.current_coin.Get());
  EXPECT_EQ(fields["user_group_tag"].AsText(), "u0_0");
  EXPECT_TRUE(fields["ab_case_id_list"].IsList());

  Player::Ferrule::DoAction("level_jump", 7);
  EXPECT_EQ(App::CustomAudienceProvider().GetCustomAudience()["user_level_index"].AsInt(), 7);
}

TEST_F(PlayTest, MilestonesAreReportedOnceAndAgainForEveryMultiple) {
  // Runs one check and gives the names of the calls it wrote, in order, each followed by a space.
  // The call file is removed first, so calls of an earlier check can't be counted again. A check
  // that reports nothing may leave no file at all, which reads as an empty text.
  const auto reported = [](const std::function<void()>& check) {
    std::filesystem::remove(Remote::CallFile::Path());
    check();
    std::string names;
    const std::string calls = Engine::Files::ReadText(Remote::CallFile::Path()).value_or("");
    for (const std::string& line : Engine::Invariant::Split(calls, '\n')) {
      if (!line.empty()) names += Engine::Json::Parse(line)["name"].AsText() + " ";
    }
    return names;
  };
  App::KeyDataReport report;
  const auto pass = [&](int level) { return reported([&] { report.CheckToReportLevelPass(level); }); };
  EXPECT_EQ(pass(10), "data_af_level_pass_10 level_pass_10 level_pass_repeated_10 ");
  EXPECT_EQ(pass(11), "");
  // From 11 to 25 the player passes 15 and 20, so each one-time name comes once. Of the repeated
  // ones, 10 counts again at 20, 15 at 15 and 20 at 20.
  EXPECT_EQ(pass(25),
            "data_af_level_pass_15 data_af_level_pass_20 level_pass_15 level_pass_20 "
            "level_pass_repeated_10 level_pass_repeated_15 level_pass_repeated_20 ");
  EXPECT_EQ(pass(5), "") << "a player who was set back";
  // The one-time names stay used up after the fall to level 5: the way up to 20 leads past 10, 15
  // and 20 again, and none of the three is sent a second time.
  EXPECT_EQ(pass(20), "level_pass_repeated_10 ");
  // 4.99 counts as 499 here: four whole hundreds give repeated_100 four times, one whole 300 gives
  // repeated_300 once, and the one-time names for 100 and 300 come once each.
  EXPECT_EQ(reported([&] { report.CheckToReportIapLtv(4.99f); }),
            "iap_ltv_100 iap_ltv_300 iap_ltv_repeated_100 iap_ltv_repeated_100 iap_ltv_repeated_100 "
            "iap_ltv_repeated_100 iap_ltv_repeated_300 ");
  // The first three are reported with their number. For the fourth, number is empty and no call at
  // all is expected.
  for (const int shown : {1, 2, 3, 4}) {
    const std::string number = shown < 4 ? std::to_string(shown) + " " : "";
    EXPECT_EQ(reported([&] { report.CheckToReportRewardClick(); }), number.empty() ? "" : "reward_click_" + number);
    EXPECT_EQ(reported([&] { report.CheckToReportInterstitial(); }), number.empty() ? "" : "interstitial_" + number);
  }
}

TEST_F(PlayTest, TwentyLevelsEndOnTheScreenAsInTheRules) {
  constexpr int first = 21;  // every prop is open there
  int won = 0;
  for (int number = first; number < first + 20; ++number) {
    SCOPED_TRACE("level " + std::to_string(number));
    App::ScreenPlayer player(number);
    Open(player, number);
    PlayLevel(player);
    player.Settle();
    FrameLoop::Instance().StepFor(1);  // tiles land, and those that boosters took fly off the screen
    // Needs the level still open, since it reads the level's nodes, and so comes before GoHome.
    // The second before it matters too: a tile still in flight would not have the place or size
    // that is compared.
    ExpectSameOnScreen();
    // Adds 1 for a win and 0 otherwise. The status is read while the level is still there, before
    // GoHome answers its popups and leaves it.
    won += GameManager::Instance().GetPartStatus() == PartStatus::Success;
    GoHome(player);
  }
  // PlayLevel gives up on a level that fails again after two revives, so lost levels are allowed.
  // More than half of the twenty must be won all the same, or the taps would hardly reach the ends
  // of levels that matter.
  EXPECT_GT(won, 10);
}

TEST_F(PlayTest, LevelsWithNewTilesEndOnTheScreenAsInTheRules) {
  // No number of wins is asked for here. A lost level is as good as a won one, as long as the
  // screen agrees with the rules at its end.
  for (const int number : {115, 135, 165, 195, 225, 255, 285, 315}) {
    SCOPED_TRACE("level " + std::to_string(number));
    App::ScreenPlayer player(number);
    Open(player, number);
    PlayLevel(player);
    player.Settle();
    FrameLoop::Instance().StepFor(1);
    ExpectSameOnScreen();
    GoHome(player);
  }
}

TEST_F(PlayTest, ALevelNeedsALife) {
  BeAt(1);
  App::ScreenPlayer player(1);
  player.OpenLevel();  // past the rewards that levels before have brought home
  Level().UnloadScene();
  // They may also have brought hours in which no life is lost.
  Player::Ferrule::RootAttr().life.unlimited_end_timestamp = 0;
  // Unlimited lives must be over before the loop below, which ends only when each level_fail
  // really takes a life.
  Player::Ferrule::DoAction("super_life_end");
  while (Lives() > 0) Player::Ferrule::DoAction("level_fail");
  // Play gives an empty text when every step of the script went through, so a failed step shows up
  // in the comparison. Closing the popup must leave the player at home, without a level.
  EXPECT_EQ(
      Engine::Script("tap Play\nexpect \"No More Lives!\"\ntap NoMoreSpacePopup/Content/Card/Close\nwait 1").Play(),
      "");
  EXPECT_EQ(App::ScreenPlayer::Level(), nullptr);
  // The game is shared by all suites of the program, so the lives are filled up again for
  // whichever test comes next.
  BeAt(1);
}

TEST_F(PlayTest, WhatIsLeftOfAPartGoesWithIt) {
  // Looks for the first level from 21 on that has at least two parts. Levels are numbered from 1
  // but indexed from 0, hence number - 1.
  int number = 21;
  while (GameCore::LevelManager::Instance().GetLevelInfoByIndex(number - 1)->PartInfos.size() < 2) ++number;
  App::ScreenPlayer player(number);
  Open(player, number);
  player.TapNext();
  player.Settle();
  // Ends the first part by hand after a single tap, while most of its tiles may still be there. A
  // view that stayed behind would make TileViewCount larger than the number of tiles in play, and
  // ExpectSameOnScreen would fail.
  Level().CheckIfFinished(PartStatus::Success);
  EXPECT_EQ(GameManager::Instance().CurPartIndex(), 1);
  FrameLoop::Instance().StepFor(1);
  ExpectSameOnScreen();
  Level().UnloadScene();
  FrameLoop::Instance().StepFor(0.1);
}

TEST_F(PlayTest, GivingUpBeforeTheResultShowsEndsTheLevelOnce) {
  App::ScreenPlayer player(1);
  Open(player, 21);
  // Taken after Open, because BeAt refills the lives and an earlier count could be wrong.
  const int lives = Player::Ferrule::RootAttr().life.current_life;
  Level().CheckIfFinished(PartStatus::Disaster);
  EXPECT_EQ(Engine::Script("tap Settings\ntap Quit\ntap Quit\nwait 1.5\ntap TryAgain\nwait 1").Play(), "");
  // No second result may be waiting once the player has quit and tried again. Together with the
  // next check this shows that the failure and the quitting cost one life, not two.
  EXPECT_FALSE(player.AnswerPopup(false));
  EXPECT_EQ(Player::Ferrule::RootAttr().life.current_life, lives - 1);
  player.Settle();
  ExpectSameOnScreen();  // the new level
  Level().UnloadScene();
  FrameLoop::Instance().StepFor(0.1);
}

TEST_F(PlayTest, AShuffleRightAfterPlayOnLeavesNoHoleInTheBar) {
  App::ScreenPlayer player(1);
  Open(player, 39);
  while (!player.IsLevelOver()) {
    // Any tile, so that the bar fills.
    for (auto* tile : GameManager::GetViewService<GameCore::ITileViewService>().GetHighlightTiles()) {
      // The list was made before the first of its taps, and one of them may have filled the bar.
      // The rest must then be left alone.
      if (player.IsLevelOver()) break;
      if (tile->IsNormalTile()) player.Tap(*tile);
    }
    player.Settle();
  }
  ASSERT_EQ(GameManager::Instance().GetPartStatus(), PartStatus::Failed);
  FrameLoop::Instance().StepFor(1.5);
  ASSERT_TRUE(player.AnswerPopup(true));
  // Just long enough for the revive to begin, not to end. Settling here would let the tiles leave
  // the bar first, and the shuffle would no longer meet them on their way.
  FrameLoop::Instance().StepFor(0.1);
  Use(AssetEnum::shuffle, player);  // the three tiles still leave one after another
  // Two more tiles go to the bar while it is being emptied. ExpectSameOnScreen then compares the
  // bar's view with the rules tile by tile, in order, so a gap or a wrong place shows.
  player.TapNext();
  player.TapNext();
  player.Settle();
  FrameLoop::Instance().StepFor(1);
  ExpectSameOnScreen();
  Level().UnloadScene();
  FrameLoop::Instance().StepFor(0.1);
}

TEST_F(PlayTest, UndoTakesATileOutOfAHint) {
  App::ScreenPlayer player(1);
  Open(player, 21);
  // Taps on until the board has a hint to give. The assertion also ends the test when no tap is
  // left, so the loop can't go on for ever.
  for (bool isHinted = false; !isHinted;) {
    ASSERT_TRUE(player.TapNext());
    player.Settle();
    Level().Owner()->GetInChildren<GameView::CheckerBoardView>()->StartGuide(false);
    isHinted = GameView::BeginnerGuideControl::IsGuiding();
  }
  FrameLoop::Instance().StepFor(0.1);
  Use(AssetEnum::undo, player);
  // Leaves time for the undo and whatever remains of the hint to run out. A tile that kept the
  // hint's size or place would fail the comparison with the rules.
  FrameLoop::Instance().StepFor(5);
  ExpectSameOnScreen();
  Level().UnloadScene();
  FrameLoop::Instance().StepFor(0.1);
}
