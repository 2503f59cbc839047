// From a tap on a bubble to the next bubbles, and the ways aside.

#include "SceneFixture.h"
#include "engine/draw/Screen.h"
#include "engine/script/Script.h"
#include "kit/features/IStoryFeatures.h"
#include "story/core/files/PreloadManager.h"
#include "story/scene/SceneView.h"
#include "story/scene/top/ActionProgressBar.h"

using Engine::Script;
using Engine::Things::Find;
using Engine::Things::TextOf;
using Story::StarDataControl;

// Taps through the repair of items on an open page and compares three things: what is shown, what
// is stored and how many stars are left. A bubble opens a label, the label pays, the stars fly
// behind a blocking mask, and then the item counts as finished and further bubbles appear. Tests
// set the progress first, then the stars, then call Open. Items are numbered from 1 in node names
// but from 0 in CheckIndexFinish.
class RepairTest : public SceneFixture {
 protected:
  static std::string Part(int item, const char* name) {
    return "Area" + std::to_string(item) + "/InteractionBubble/Icon/" + name;
  }
  static bool IsAsking(int item) { return IsThere(Part(item, "Bubble").c_str()); }
  // An open label is scaled above 1. The node is used without a check, so the item's area has to
  // be on the page.
  static bool IsOpen(int item) { return Find(Part(item, "Label"))->LocalScale().X > 1; }
};

TEST_F(RepairTest, APaidItemPopsInAndTheNextOnesAskForTheirRepair) {
  SetRepaired(101, 0);
  SetStars(5);
  ASSERT_TRUE(Open({}));
  EXPECT_EQ(Script("expect Area1/HandPlace/Hand\nexpect no Area2").Play(), "")
      << "the very first repair is shown alone";

  EXPECT_EQ(Script("wait 0.5\ntap Icon/Bubble\nwait 0.6\ntap Icon/Label\nwait 0.5").Play(), "");
  EXPECT_TRUE(IsBlocked()) << "while stars fly";
  // The view counts ahead: it shows 5 - 1 = 4 while the item is still unfinished. The item is
  // finished only when the stars have landed, 0.7 seconds later.
  EXPECT_EQ(TextOf(*Find("StarView")), "4");
  EXPECT_FALSE(Data().GetCurrentScene()->CheckIndexFinish(0));
  Run(0.7);
  EXPECT_FALSE(IsBlocked());
  EXPECT_TRUE(Data().GetCurrentScene()->CheckIndexFinish(0));
  EXPECT_EQ(StarDataControl::GetStarCount(), 4);
  Run(2);
  EXPECT_TRUE(IsAsking(2) && IsAsking(3));
  EXPECT_FALSE(IsThere("Hand"));
  // The repaired item shows its "a" picture in place of "b", while item 2 still shows "b".
  EXPECT_EQ(Script("expect g1/a1\nexpect no g1/b1\nexpect g2/b2\nexpect no g2/a2").Play(), "");
  EXPECT_EQ(Script("key Escape\nwait 0.5").Play(), "");
  EXPECT_EQ(ActiveScene(), "HomeScene");
}

TEST_F(RepairTest, ARepairGoesOnWhileTheWindowChanges) {
  SetRepaired(101, 1);
  SetStars(5);
  ASSERT_TRUE(Open({.Places = {{2, {1100, 900, 200, 200}}}}));
  Run(1);
  auto& screen = Engine::Screen::Instance();
  const auto& picture = Find("Root/Game")->Get<Story::SceneView>()->SceneImage();
  // Resizes the window, gives the page a few frames to follow, and checks that the picture fills
  // the height and the back button stays in view.
  const auto setWindow = [&](int width, int height) {
    screen.SetPixelSize(width, height);
    Run(0.05);
    const Engine::Corners4 corners = picture.Owner()->Get<Engine::CanvasBox>()->WorldCorners();
    EXPECT_NEAR(corners[2].Y - corners[0].Y, screen.View().Height, 0.05f) << width << " x " << height;
    EXPECT_TRUE(screen.View().Contains(Find("BackButton")->WorldPosition())) << width << " x " << height;
  };
  // Kept to be compared after the last change, so the test relies on the window starting at 1170 x
  // 2532.
  const float scale = picture.Owner()->WorldScale().X;
  setWindow(1600, 900);
  EXPECT_EQ(Script("tap " + Part(2, "Bubble") + "\nwait 0.6").Play(), "");
  // The window changes while the label is open, and again at 292 while the payment runs, so both
  // states have to survive a new layout.
  setWindow(1170, 2532);
  EXPECT_TRUE(screen.View().Contains(Find(Part(2, "Label"))->ToWorld({2.25f, 0}))) << "the label's right edge";
  setWindow(960, 1030);
  EXPECT_EQ(Script("tap " + Part(2, "Label") + "\nwait 0.5").Play(), "");
  setWindow(1170, 2532);
  EXPECT_FLOAT_EQ(picture.Owner()->WorldScale().X, scale);
  Run(1);
  // Index 1 is item 2, whose label was tapped.
  EXPECT_TRUE(Data().GetCurrentScene()->CheckIndexFinish(1));
}

TEST_F(RepairTest, ManyRepairsHaveRoomOnTheBar) {
  for (int number = 5; number <= 9; ++number) {
    // A copy of the first item brings its scene along; the new id and order make it a separate
    // one. With five copies the scene has nine items.
    Config.Items.push_back(Config.Items.front());
    Config.Items.back().Id = 1010 + number;
    Config.Items.back().Order = number;
  }
  // SetRepaired ends with LoadData, which brings the added rows into the story's data.
  SetRepaired(101, 1);
  ASSERT_TRUE(Open({}));
  const auto* bar = Find("ActionProgressBar")->Get<Story::ActionProgressBar>();
  const auto placeOf = [](const Engine::Node* node) { return node->Get<Engine::SpriteView>()->Bounds(); };
  for (int index = 0; index < 8; ++index) {
    // Indices 0 to 6 are compared with their right neighbour, and index 7 with the reward box at
    // the end of the bar.
    const Engine::Node* next = index < 7 ? bar->GetNodeTransform(index + 1) : Find("iconRewardBox");
    EXPECT_LT(placeOf(bar->GetNodeTransform(index)).Right(), placeOf(next).X) << index;
  }
}

TEST_F(RepairTest, OneLabelIsOpenAtATime) {
  SetRepaired(101, 1);
  SetStars(9);
  ASSERT_TRUE(Open({}));
  EXPECT_EQ(Script("wait 0.5\ntap " + Part(2, "Bubble") + "\nwait 0.6").Play(), "");
  EXPECT_TRUE(IsOpen(2));
  EXPECT_EQ(Script("tap " + Part(3, "Bubble") + "\nwait 1").Play(), "");
  EXPECT_TRUE(!IsOpen(2) && IsOpen(3));
  // This point lies beside the items, so the tap closes the label without opening another.
  EXPECT_EQ(Script("tap 0 -9\nwait 0.6").Play(), "");
  EXPECT_FALSE(IsOpen(3)) << "after a tap beside it";
  EXPECT_EQ(StarDataControl::GetStarCount(), 9);
}

TEST_F(RepairTest, AnItemCoversNoBubbleOfAnother) {
  SetRepaired(101, 1);
  SetStars(9);
  // Item 3 spans 200 to 900 across and 200 to 1200 down, so the place of item 2 lies wholly within
  // it. The tap still has to reach the bubble of item 2.
  ASSERT_TRUE(Open({.Places = {{2, {700, 900, 200, 200}}, {3, {200, 200, 700, 1000}}}}));
  EXPECT_EQ(Script("wait 0.5\ntap " + Part(2, "Bubble") + "\nwait 0.6").Play(), "");
  EXPECT_TRUE(IsOpen(2) && !IsOpen(3));
  EXPECT_EQ(Script("tap 0 -9\nwait 0.6\ntap Area3/InteractionBubble/Item\nwait 0.6").Play(), "");
  EXPECT_TRUE(IsOpen(3)) << "the item can be tapped as well";
}

TEST_F(RepairTest, QuickTapsOnTwoLabelsSpendTheStarsOnce) {
  SetRepaired(101, 2);
  SetStars(2);  // enough for either
  ASSERT_TRUE(Open({}));
  // Taps the point where the label's middle is at that moment, as the labels are still moving.
  const auto tapLabel = [](int item) {
    const Engine::Vec2 at = Engine::Things::Middle(*Find(Part(item, "Label")));
    return Script("tap " + std::to_string(at.X) + " " + std::to_string(at.Y)).Play();
  };
  // The last wait is short on purpose: label 3 is still closing while label 4 opens, so both can
  // be hit.
  EXPECT_EQ(Script("wait 0.5\ntap " + Part(3, "Bubble") + "\nwait 0.6\ntap " + Part(4, "Bubble") + "\nwait 0.2").Play(),
            "");
  EXPECT_EQ(tapLabel(3), "");
  Run(0.1);
  EXPECT_EQ(tapLabel(4), "");
  Run(3);
  // Both items cost 2. One payment leaves 2 - 2 = 0 stars and three finished items; a second would
  // show in either number.
  EXPECT_EQ(StarDataControl::GetStarCount(), 0);
  EXPECT_EQ(Data().GetCurrentScene()->FinishedItemCount(), 3);
}

TEST_F(RepairTest, APaymentThatIsBrokenOffCostsNothingAndBlocksNothing) {
  const struct {
    const char* Name;
    std::function<void()> Disturb;
  } cases[] = {{"a tap beside the label", [] { EXPECT_EQ(Script("tap 0 -9\ntap Icon/Label").Play(), ""); }},
               {"home while stars fly", [] {
                  EXPECT_EQ(Script("tap Icon/Label\nwait 0.6").Play(), "");
                  EXPECT_TRUE(IsBlocked());
                  // Leaves the page while the payment is under way, without waiting for the mask
                  // to go.
                  Story::MainStorySceneActions::BackToHomeSceneFromMainStory();
                }}};
  for (const auto& each : cases) {
    SCOPED_TRACE(each.Name);
    SetRepaired(101, 3);
    SetStars(9);
    ASSERT_TRUE(Open({}));
    EXPECT_EQ(Script("wait 0.5\ntap Icon/Bubble\nwait 0.6").Play(), "");
    each.Disturb();
    Run(3);
    EXPECT_FALSE(IsBlocked());
    // The payment may have gone through or not, and both are accepted as long as stars and
    // progress agree: finished with 7 stars, or unfinished with 9. The last item is the open one,
    // so its repair finishes the scene.
    const int paid = Data().GetSceneMetaBySceneID(101)->Finished() ? 2 : 0;
    EXPECT_EQ(StarDataControl::GetStarCount(), 9 - paid);
    EndVisit();
  }
}

TEST_F(RepairTest, APriceIsPaidInTenStarsAtMost) {
  const struct {
    int Price;
    std::vector<int> Shares;
  } cases[] = {{1, {1}}, {25, {3, 2, 2, 3, 3, 2, 2, 3, 3, 2}}, {30, std::vector<int>(10, 3)}};
  // Without the confirmation a tap on the bubble pays at once, so the script below taps no label.
  Config.Own["story_scene_build_confirm_switch"] = 0;
  for (const auto& each : cases) {
    SetRepaired(101, 0);
    SetStars(40);
    // Set after SetRepaired, whose LoadData would read the price from the configuration again.
    Data().GetCurrentScene()->components[0].StarCount = each.Price;
    std::vector<int> shares;
    int before = 40;
    const Engine::Delegate<void(int)> listener = [&](int count) {
      // Stores the new count and takes the difference to the old one: from 40 to 37 is a share of
      // 3. A price of 25 gives five shares of 3 and five of 2.
      shares.push_back(std::exchange(before, count) - count);
    };
    // Added after SetStars, so that giving the stars does not count as a share.
    StarDataControl::OnStarViewCountChanged.Add(listener);
    ASSERT_TRUE(Open({}));
    EXPECT_EQ(Script("wait 0.5\ntap Icon/Bubble\nwait 4").Play(), "");
    StarDataControl::OnStarViewCountChanged.Remove(listener);
    EXPECT_EQ(shares, each.Shares);
    EXPECT_EQ(StarDataControl::GetStarCount(), 40 - each.Price);
    Story::MainStorySceneActions::BackToHomeSceneFromMainStory();
    Run(2);  // home offers the scene that can be paid in full
    Framework::PopupManager::Instance().PopAll();
    Run(0.5);
  }
}

TEST_F(RepairTest, WithTooFewStarsTheWayLeadsIntoALevel) {
  SetRepaired(101, 3);
  SetStars(0);
  int levels = 0;
  const Engine::Action listener = [&levels] { ++levels; };
  App::IEventApi::Current().Subscribe(App::StoryEvents::GoToGameScene, listener);
  ASSERT_TRUE(Open({}));
  EXPECT_EQ(Script("wait 0.5\ntap Icon/Bubble\nexpect LockGuidePopup\nexpect TipText \"Stars you still need: 2\"\n"
                   "wait 1\ntap LockGuidePopup/Content/Close\nexpect no LockGuidePopup\nwait 1\ntap Icon/Bubble\nwait "
                   "1\ntap JumpBtn\nwait 1")
                .Play(),
            "");
  // The listener refers to a local counter, so it must be gone before the test returns.
  App::IEventApi::Current().UnSubscribe(App::StoryEvents::GoToGameScene, listener);
  // Closing the popup sends no event; only the jump button does.
  EXPECT_EQ(levels, 1);
  EXPECT_NE(ActiveScene(), "MainStory");
}

TEST_F(RepairTest, ASceneThatCannotBeBuiltIsFetchedAnew) {
  SetRepaired(101, 0);
  // The first pack lacks the picture of a layer that the layout names; the second has a view with
  // the incomplete item name "b-3".
  for (const Pack& pack : {Pack{.LeftOut = "a2"}, Pack{.View = R"({"children": {"Item": {}, "b-3": {}}})"}}) {
    const auto scene = Data().GetSceneMetaBySceneID(101);
    // Open writes the layout file itself but not this one. With a file in both places, the check
    // below shows that both are deleted.
    Engine::Files::WriteSafely(scene->AbPrefab.Path, "its view template");
    EXPECT_FALSE(Open(pack));
    EXPECT_FALSE(scene->Json.Exists() || scene->AbPrefab.Exists());
    EXPECT_EQ(Story::PreloadManager::Instance().GetCurrentSceneResource(), nullptr);
    EXPECT_EQ(ActiveScene(), "HomeScene");
    Run(0.5);
  }
}
