// What follows the last repair, and the introduction before the first one.

#include "SceneFixture.h"
#include "engine/script/Script.h"
#include "player/Ferrule.h"

using Engine::Script;

// Opens scenes at the edges of their progress: one repair before the end, already finished, and
// with an introduction still to come. The reward is read from the player's attributes, which
// outlive a visit, so ForgetReward has to run before a step whose payment is checked. SetRepaired
// sets the progress before Open, because the page is built from it.
class FinishTest : public SceneFixture {
 protected:
  static std::string Reward() { return Player::Ferrule::RootAttr().story.reward; }
  static void ForgetReward() { Player::Ferrule::DoAction("forget_story_reward"); }
};

TEST_F(FinishTest, TheLastRepairLeadsToTheThanksAndHome) {
  const std::string plain = R"({"children": {"Item": {}}})";
  const struct {
    const char* Name;
    bool IsReplayed;
    std::string View;
  } cases[] = {{"replayed", true, WithCharacter},
               {"replayed without a character", true, plain},
               {"swept", false, WithCharacter},
               {"swept without a character", false, plain}};
  for (const auto& each : cases) {
    SCOPED_TRACE(each.Name);
    Config.Own["story_scene_replay_switch"] = each.IsReplayed;
    // Three of the four items are done, and the last one costs 2, exactly the stars given next.
    SetRepaired(101, 3);
    SetStars(2);
    ForgetReward();
    ASSERT_TRUE(Open({.View = each.View}));
    EXPECT_EQ(Script("wait 0.5\ntap Icon/Bubble\nwait 0.6\ntap Icon/Label\nwait 4").Play(), "");
    // The scene is looked up by its id, since the current scene moves on to 102 once 101 is
    // finished.
    EXPECT_EQ(Reward(), Data().GetSceneMetaBySceneID(101)->SceneRawMeta().SceneCompleteRewardId);
    ForgetReward();
    EXPECT_EQ(
        Script("expect SceneFinishPopup\nwait 2\ntap \"Tap to continue\"\nwait 1\nexpect no SceneFinishPopup").Play(),
        "");
    EXPECT_EQ(ActiveScene(), "HomeScene");
    EXPECT_EQ(Data().GetCurrentScene()->Id(), 102);
    // The fixture's destructor ends just the last visit, so a loop with several visits has to end
    // them itself.
    EndVisit();
  }
}

TEST_F(FinishTest, AFinishedSceneEndsAgainAndPaysNothing) {
  SetFinished(101);
  ForgetReward();
  ASSERT_TRUE(Open({}));
  EXPECT_EQ(Script("wait 0.5\ntap BackButton\nwait 5\nexpect SceneFinishPopup\nwait 2").Play(), "");
  // A finger that leaves the button does not take it away.
  EXPECT_EQ(Script("drag \"Tap to continue\" 0 3\nwait 1\ntap \"Tap to continue\"\nwait 1").Play(), "");
  EXPECT_EQ(Reward(), "");
  EXPECT_EQ(ActiveScene(), "HomeScene");
}

TEST_F(FinishTest, AnIntroductionThatCannotBePlayedIsOver) {
  // This finishes the scenes before 103, which makes 103 the current one for the next lines.
  SetRepaired(103, 1);
  Config.Own["story_video_switch"] = 1;
  const auto scene = Data().GetCurrentScene();
  // The file exists but holds no film, so the player is started and fails, which is different from
  // a missing file.
  Engine::Files::WriteSafely(scene->Video.Path, "no film");
  App::IPrefsApi::Current().SetInt("RGVideo_103", 1);
  ASSERT_TRUE(Open({.Scene = 103}));
  EXPECT_FALSE(Data().IsCurrentSceneNeedShowVideo());
  EXPECT_EQ(Script("expect Icon/Bubble\ntap Icon/Bubble\nexpect Video\nwait 1.5\nexpect no Video").Play(), "");
  // The broken file would otherwise stay for later tests in the same folder.
  std::filesystem::remove(scene->Video.Path);
}
