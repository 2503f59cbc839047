// The whole road of a new player without a network: from the home page through the first scene to the second one.

#include "EntryFixture.h"
#include "app/auto/ScreenPlayer.h"
#include "game/view/controller/GamePlayerView.h"
#include "kit/features/IStoryFeatures.h"
#include "player/Ferrule.h"

// Plays the entry flow as one chain of scripted taps and checks the story data between the steps.
// BecomeNewPlayer comes before ComeHome, so that the page opens on the cleared state. After that
// the order is fixed: the stars left by one step decide where the next tap leads. A later failure
// may therefore have its cause in an earlier step.
class RoadTest : public EntryFixture {
 protected:
  // The page has shown everything by itself, chests included, and takes taps again.
  static void ExpectFreeHome() {
    ASSERT_TRUE(Await([] { return ActiveScene() == "HomeScene" && !IsBlocked(); }));
    // Popups can still arrive after the mask has gone, so two more seconds pass before the chests
    // are tapped away.
    Run(2);
    while (IsThere("AssetsPopup")) ASSERT_EQ(Play("tap AssetsPopup/Content/Box/Tap\nwait 2"), "");
    // The tap on the settings is the proof that nothing lies over the page any more.
    EXPECT_EQ(Play("tap HomeView/Top/Settings\nexpect HomeSettingsPopup"), "");
    Framework::PopupManager::Instance().PopAll();
  }
  void BecomeNewPlayer() {
    // With no items of its own the configuration hands out the game's rows, so this has to come
    // before LoadData.
    Config.Items.clear();
    Data().LoadData();
    std::filesystem::remove_all(Engine::Folders::Persistent() / "PictureData/mgame");
    PreloadManager::Instance().ReleaseCurrentSceneResources();
    Config.Own["story_video_switch"] = 1;
    App::IPrefsApi::Current().SetInt("RGVideo_101", 1);
    SetPosterSeen("ColdStart", false);
    SetRepaired(101, 0);
    // Exactly the price of the first item: its repair leaves no star, and the next tap has to lead
    // into a level.
    SetStars(Data().GetCurrentScene()->GetItemStarCount(0));
  }
  static void WinLevel() {
    App::ScreenPlayer player(1);
    player.AwaitBoard();
    App::ScreenPlayer::Level()->Owner()->Get<GameView::GamePlayerView>()->CheckIfFinished(
        GameCore::PartStatus::Success);
    // The limit of 20 seconds of game time ends the loop even if the level stays open; the checks
    // after it then fail.
    for (int seconds = 0; seconds < 20 && App::ScreenPlayer::Level(); ++seconds) {
      Run(1);
      player.AnswerPopup(false);
    }
  }
  static std::string Repair(int item) {
    const std::string icon = "Area" + std::to_string(item) + "/InteractionBubble/Icon/";
    return Play("wait 0.5\ntap " + icon + "Bubble\nwait 0.7\ntap " + icon + "Label\nwait 4");
  }
};

TEST_F(RoadTest, LeadsFromHomeThroughTheFirstSceneIntoTheNextOne) {
  BecomeNewPlayer();
  ComeHome();
  ASSERT_TRUE(Await("SceneGuidePopup"));
  EXPECT_EQ(Play("wait 1\ntap \"Help!\""), "");
  ASSERT_TRUE(Await("Video"));
  EXPECT_EQ(Play("wait 0.5\ntap Video\nwait 0.7\ntap Video/Skip\nwait 1.5"), "");
  EXPECT_EQ(Repair(1), "");
  EXPECT_EQ(Data().GetCurrentScene()->FinishedItemCount(), 1);

  // Too few stars lead into a level, which gives one more.
  EXPECT_EQ(Play("tap Icon/Bubble\nwait 1\ntap LockGuidePopup/Content/JumpBtn\nwait 1\ntap PreGamePopup/Content/Play"),
            "");
  WinLevel();
  EXPECT_EQ(Story::StarDataControl::GetStarCount(), 1);
  ExpectFreeHome();

  // The finish, the reward, the list.
  Player::Ferrule::DoAction("level_jump", Data().GetNextScene()->SceneRawMeta().Level + 1);
  SetStars(99);
  EXPECT_EQ(Play("tap StoryIcon/Icon/Button\nwait 1\ntap \"Help!\"\nwait 2"), "");
  const int items = Data().GetCurrentScene()->ActionCount();
  // Item 1 was repaired before the level, so the loop starts at 2.
  for (int item = 2; item <= items; ++item) EXPECT_EQ(Repair(item), "");
  ASSERT_TRUE(Await("SceneFinishPopup"));
  EXPECT_EQ(Play("wait 2\ntap \"Tap to continue\"\nexpect \"Story Chest\"\nwait 1"), "");
  while (IsThere("AssetsPopup")) ASSERT_EQ(Play("tap AssetsPopup/Content/Box/Tap\nwait 2"), "");
  EXPECT_EQ(Play("expect SceneListPopup\nwait 2\ntap \"Help!\""), "");
  ASSERT_TRUE(Await([] { return ActiveScene() == "MainStory" && !IsBlocked(); }));
  EXPECT_EQ(Data().GetCurrentScene()->Id(), 102);
}
