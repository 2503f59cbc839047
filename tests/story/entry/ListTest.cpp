// The list of scenes and the poster, which open by themselves on the home page.

#include <map>

#include "EntryFixture.h"
#include "engine/draw/CanvasBox.h"
#include "engine/draw/Screen.h"
#include "kit/features/IStoryFeatures.h"
#include "player/Ferrule.h"
#include "story/entry/SceneGuidePopup.h"
#include "story/entry/list/SceneListItem.h"

using App::IStoryFeatures;
using Story::SceneGuidePopup;

class ListTest : public EntryFixture {
 protected:
  // The second scene is open to the player.
  ListTest() { Player::Ferrule::DoAction("level_jump", Data().GetSceneMetaBySceneID(102)->SceneRawMeta().Level + 1); }
  // The level belongs to the player's tree and would otherwise open the second scene to later
  // tests.
  ~ListTest() override { Player::Ferrule::DoAction("level_jump", 1); }

  // Ends has to outlive the popup. Closing the list counts as Finished, leaving it for a scene as
  // Aborted.
  static void ShowList(Ends& ends) { IStoryFeatures::Current().ShowSceneListPopup(ends.Finish, ends.Abort); }
};

TEST_F(ListTest, ANewSceneIsUnlockedOnce) {
  SetFinished(101);
  // Names 101 as the last scene unlocked, so 102, now the current one, counts as new.
  App::IPrefsApi::Current().SetInt("RescueGameManager_RecentlyUnlockedSceneID", 101);
  Ends ends;
  ShowList(ends);
  EXPECT_EQ(Play("wait 1.1"), "");
  EXPECT_TRUE(IsBlocked()) << "while the lock opens";
  EXPECT_EQ(Play("wait 1\nexpect HandPlace/Hand\nexpect " + Quoted(Data().GetCurrentScene()->SceneRawMeta().Title)),
            "");
  EXPECT_FALSE(IsBlocked());
  EXPECT_EQ(Play("tap SceneListPopup/Panel/PopupPanel/Close\nwait 0.5"), "");
  EXPECT_EQ(ends.Finished, 1);

  // The unlocking must have been remembered: at 0.8 seconds, when the first showing would still be
  // blocked by the lock, input is free.
  ShowList(ends);
  EXPECT_EQ(Play("wait 0.8"), "");
  EXPECT_FALSE(IsBlocked());
}

TEST_F(ListTest, ItOpensWithItsPictures) {
  for (const auto& scene : Data().SceneMetas()) {
    for (const Story::FileRequest& picture : {scene->Before, scene->After}) {
      // Drops the cached copies, so the pictures have to be read again while the list waits.
      UiKit::QVIconManager::Instance().RemoveCachedImage(picture.GetUrl(), picture.Path);
    }
  }
  Ends ends;
  ShowList(ends);
  const Engine::Node* content = Engine::Things::Find("SceneListPopup/Panel/PopupPanel");
  const auto* look = content->Get<Engine::GroupAlpha>();
  // The list is built but stays invisible until its pictures are there.
  EXPECT_EQ(look->Alpha(), 0);
  // At most 2000 rounds, about 4 seconds of real time but only 0.2 of game time, so the list has
  // to wait for the pictures and not for a delay. If it never shows, the texture checks below
  // fail.
  for (int i = 0; i < 2000 && look->Alpha() < 1; ++i) {
    std::this_thread::sleep_for(std::chrono::milliseconds(2));  // the pictures are read on other threads
    Run(0.0001);
  }
  const auto pictures = content->GetAllInChildren<UiKit::CacheImage>();
  EXPECT_GE(pictures.size(), 3u);
  for (const auto* picture : pictures) EXPECT_NE(picture->GetDisplayTexture(), nullptr);
}

TEST_F(ListTest, NoCardShowsAsAMereSliceAtTheFoot) {
  std::map<int, float> listHeights;
  // 0 means that no scene is finished yet. The height 2532 comes twice, to compare a list opened
  // after other window sizes with the first one.
  for (const int finished : {0, 101, 102}) {  // the list begins with the current scene in sight
    if (finished) SetFinished(finished);
    for (const int height : {2532, 2080, 2470, 2532}) {
      Engine::Screen::Instance().SetPixelSize(1170, height);
      Run(0);
      Ends ends;
      ShowList(ends);
      Run(1);
      const Engine::Node& list = *Engine::Things::Find("SceneListPopup/Panel/PopupPanel/List/Viewport");
      const float listHeight = list.Get<Engine::CanvasBox>()->Size().Y;
      // try_emplace keeps the first list height measured for a window height and returns it later,
      // so every further opening is compared with that first one.
      EXPECT_FLOAT_EQ(listHeights.try_emplace(height, listHeight).first->second, listHeight) << "after other windows";
      const float foot = list.Get<Engine::CanvasBox>()->WorldCorners()[0].Y;
      for (const auto* item : list.GetAllInChildren<Story::SceneListItem>()) {
        const float top = item->Owner()->Find("Card")->Get<Engine::CanvasBox>()->WorldCorners()[2].Y;
        // Dividing by the scale turns world units into the list's own. A card whose top is 30
        // above the foot at scale 0.5 shows 60 units, which fails; one at 40 shows 80 and passes.
        // Zero or less means that the card lies wholly below.
        const float shown = (top - foot) / list.WorldScale().Y;
        EXPECT_TRUE(shown <= 0 || shown > 74) << shown << " of a card at 1170 x " << height << " after " << finished;
      }
      EXPECT_EQ(Play("tap SceneListPopup/Panel/PopupPanel/Close\nwait 0.5"), "");
    }
  }
  // The screen is shared, so the usual size is put back for the tests that follow.
  Engine::Screen::Instance().SetPixelSize(1170, 2532);
}

TEST_F(ListTest, ACardLeadsIntoItsScene) {
  SetFinished(101);
  Preload(102);
  Ends ends;
  ShowList(ends);
  EXPECT_EQ(Play("wait 2\ntap \"Help!\"\nwait 1.5"), "");
  EXPECT_EQ(ActiveScene(), "MainStory");
  EXPECT_EQ(Engine::SceneLoader::Loaded().size(), 2u);
  EXPECT_EQ(Data().GetCurrentScene()->Id(), 102);
  EXPECT_FALSE(IsThere("SceneListPopup") || IsBlocked());
  // Entering a scene must abort and not finish, so that the home page does not go on with its next
  // step behind the story.
  EXPECT_EQ(ends.Aborted, 1);
  EXPECT_EQ(ends.Finished, 0);
}

TEST_F(ListTest, ThePosterHasItsOccasions) {
  const struct {
    const char* Name;
    int Stars;
    int Repaired;
    bool IsFirstStart;
    bool Opens;
  } cases[] = {{"first start", 0, 0, true, true},
               {"no stars", 0, 0, false, false},
               {"stars for all", 6, 0, false, true},
               {"stars for the rest", 2, 3, false, true}};
  for (const auto& each : cases) {
    SCOPED_TRACE(each.Name);
    SetPosterSeen("ColdStart", !each.IsFirstStart);
    // Clears the mark that an earlier case may have left, since all cases use scene 101.
    SetPosterSeen("101", false);
    SetRepaired(101, each.Repaired);
    SetStars(each.Stars);
    Ends ends;
    SceneGuidePopup::ShowPopup(ends.Finish, ends.Abort);
    EXPECT_EQ(IsThere("SceneGuidePopup"), each.Opens);
    if (each.Opens) {
      EXPECT_EQ(Play("wait 0.5\ntap SceneGuidePopup/Panel/PopupPanel/Close\nwait 0.5"), "");
    }
    // Finish comes in either case: after closing the poster, or at once when it does not open.
    EXPECT_EQ(ends.Finished, 1);
    SetStars(0);
    // No tap or frame follows, so a second Finish shows that the poster did not open again.
    SceneGuidePopup::ShowPopup(ends.Finish, ends.Abort);
    EXPECT_EQ(ends.Finished, 2) << "it comes once";
  }
}

TEST_F(ListTest, ThePosterLeadsIntoTheScene) {
  SetPosterSeen("ColdStart", false);
  SetRepaired(101, 0);
  Preload(101);
  Ends ends;
  SceneGuidePopup::ShowPopup(ends.Finish, ends.Abort);
  EXPECT_EQ(Play("wait 0.5\ntap \"Help!\"\nwait 1.5"), "");
  EXPECT_EQ(ActiveScene(), "MainStory");
  // As with the list, going into the scene counts as an abort of the home page's step.
  EXPECT_EQ(ends.Aborted, 1);
  EXPECT_FALSE(IsBlocked());
}
