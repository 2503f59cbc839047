// From the home page into a scene, with good and bad servers.

#include "EntryFixture.h"
#include "player/Ferrule.h"
#include "story/entry/SceneEntry.h"
#include "support/HttpServer.h"
#include "uikit/image/CacheImage.h"

using Story::SceneEntry;

class EntryTest : public EntryFixture {
 protected:
  // The short time-out makes a silent server count as failed long before its answer, which is due
  // after 20 seconds.
  EntryTest() {
    SetRepaired(101, 0);
    Config.Own["story_scene_list_switch"] = 0;
    Config.Own["story_scene_loading_timeout"] = 1;
  }
  ~EntryTest() override { Data().LoadData(); }  // with the scenes' own addresses

  // The current scene's layout is missing and must come from there.
  static void FetchFrom(const std::string& address) {
    // A reference to the live scene, so the changed address stays until the destructor loads the
    // data again.
    Story::FileRequest& layout = Data().GetCurrentScene()->Json;
    std::filesystem::remove(layout.Path);
    layout.StreamUrl.clear();
    layout.Url = address;
    // A scene that is still held decoded could be entered without any download, and the failure
    // under test would not occur.
    PreloadManager::Instance().ReleaseCurrentSceneResources();
  }
};

// The four servers fail in different ways: no connection, an unknown path, no answer in time, and
// an answer that is no layout.
TEST_F(EntryTest, EachFailureIsToldAndTheNextTryIsGood) {
  TestSupport::HttpServer server;
  server.Answer("/rubbish", {.Body = "<html>Please log in</html>"});
  server.Answer("/silent", {.Body = "late", .DelaySeconds = 20});
  const struct {
    const char* Name;
    std::string Address;
  } cases[] = {{"down", "http://127.0.0.1:1/layout"},
               {"missing", server.Address("/nothing")},
               {"silent", server.Address("/silent")},
               {"rubbish", server.Address("/rubbish")}};
  for (const auto& each : cases) {
    SCOPED_TRACE(each.Name);
    FetchFrom(each.Address);
    EXPECT_EQ(Play("tap StoryIcon/Icon/Button"), "");
    EXPECT_TRUE(Await("NoInternetPopup"));
    // Nothing may stay open, blocked or running, since the next round taps the same icon.
    EXPECT_FALSE(IsThere("CurtainLoadingPopup") || IsBlocked() || SceneEntry::IsRunning());
    EXPECT_EQ(Play("tap NoInternetPopup/Content/Continue\nwait 1"), "");
    EXPECT_EQ(ActiveScene(), "HomeScene");
  }
  // The layout's address is still a bad one here, so the good try relies on a scene that is
  // already decoded.
  Preload(101);
  EXPECT_EQ(Play("tap StoryIcon/Icon/Button\nwait 1"), "");
  EXPECT_EQ(ActiveScene(), "MainStory");
}

TEST_F(EntryTest, APageThatCannotBeBuiltLeadsHomeWithAMessage) {
  // The resource is decoded but lacks one layer, so the failure comes only when the page is built,
  // after loading has succeeded.
  PreloadManager::Instance().SetCurrentSceneResources(Decoded({.LeftOut = "b1"}));
  EXPECT_EQ(Play("tap StoryIcon/Icon/Button\nwait 1\nexpect \"Connection Lost\""), "");
  EXPECT_EQ(ActiveScene(), "HomeScene");
  EXPECT_TRUE(IsThere("HomeView"));
}

TEST_F(EntryTest, OneCardAtATimeAndTheListCanBeClosed) {
  TestSupport::HttpServer server;
  server.Answer("/silent", {.Body = "late", .DelaySeconds = 20});
  SetFinished(101);
  // One level above what the now current scene asks for. FetchFrom comes after SetFinished because
  // it changes whichever scene is current.
  Player::Ferrule::DoAction("level_jump", Data().GetCurrentScene()->SceneRawMeta().Level + 1);
  FetchFrom(server.Address("/silent"));
  Config.Own["story_scene_list_switch"] = 1;
  // The first card is still loading when the finished scene's card is tapped, which must answer
  // with its replay button. The silent download then ends in a network message, and the list still
  // closes.
  EXPECT_EQ(Play("tap StoryIcon/Icon/Button\nwait 1\ntap \"Help!\"\nwait 0.5\nexpect Card/Loader\n"
                 "tap " +
                 Quoted(Data().GetSceneMetaBySceneID(101)->SceneRawMeta().SceneCompleteDes) +
                 "\nwait 0.5\nexpect Replay/Button\n"
                 "wait 5\nexpect \"Please check your network\"\n"
                 "tap SceneListPopup/Panel/PopupPanel/Close\nwait 0.5"),
            "");
  EXPECT_FALSE(SceneEntry::IsRunning() || IsBlocked());
  // The player's level outlasts this test, so it is set back.
  Player::Ferrule::DoAction("level_jump", 1);
}

TEST_F(EntryTest, TheThanksShowAPictureWhoseCopyIsDamaged) {
  Engine::Files::WriteSafely(Data().GetCurrentScene()->After.Path, "damaged");
  Framework::PopupManager::Instance().Push("SceneFinishPopup");
  ASSERT_TRUE(Await("SceneFinishPopup"));
  const auto* picture = Engine::Things::Find("SceneFinishPopup")->GetInChildren<UiKit::CacheImage>();
  // The damaged file may not end in an empty picture: a texture must arrive in spite of it.
  EXPECT_TRUE(Await([picture] { return picture->GetDisplayTexture() != nullptr; }));
}
