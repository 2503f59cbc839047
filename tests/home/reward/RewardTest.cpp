/*
 * Checks how rewards are shown and claimed: the popup for single assets, several assets and boxes,
 * the bubbles that preview a box or tell a text, and the panel for developers. The popup doesn't
 * grant anything by itself here; its click callback does, as the fixture sets it up, and the tests
 * count clicks, closings and the end of the popup separately. Time passes only through frames and
 * scripts. Written rewards join an asset id and an amount with "_", separate assets with ";" and
 * put a box id before "|".
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/asset/Catalogue.h"
#include "engine/draw/Screen.h"
#include "engine/script/Script.h"
#include "engine/script/Things.h"
#include "framework/layout/LayoutControl.h"
#include "framework/popup/PopupManager.h"
#include "home/reward/AssetsBubblePopup.h"
#include "home/reward/AssetsPopup.h"
#include "home/reward/TextBubblePopup.h"
#include "kit/features/IHomeFeatures.h"
#include "player/Ferrule.h"
#include "player/reward/RewardHelper.h"
#include "support/FaultRecorder.h"
#include "support/WholeGameTest.h"

using Engine::FrameLoop;
using Engine::Vec2;
using Engine::Things::Find;
using Framework::PopupManager;
using Home::AssetPopupParam;
using Home::AssetsPopup;
using Player::Ferrule;
using Player::RewardHelper;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

int CoinsOfPlayer() { return Ferrule::RootAttr().currency.current_coin; }
int CoinsShown() { return std::stoi(Engine::Things::TextOf(*Find("Coins/Number"))); }

class RewardTest : public TestSupport::WholeGameTest {
 protected:
  // Whatever a test did, the coin counter must agree with the balance once all popups are closed.
  // Closing them here also matters because their callbacks point into this object.
  ~RewardTest() override {
    PopupManager::Instance().PopAll();
    FrameLoop::Instance().StepFor(0.1);
    EXPECT_EQ(CoinsShown(), CoinsOfPlayer());
  }

  // As features do it: the claiming tap grants the reward.
  void Push(const std::string& reward) {
    auto param = std::make_shared<AssetPopupParam>();
    param->Reward = RewardHelper::ParseReward(reward);
    param->TipId = 104004;
    // The text is copied into the callback, which runs long after this function has returned.
    param->OnClick = [this, reward] {
      ++Claims;
      Ferrule::DoAction("gain_reward", RewardHelper::ConvertRewardToStr(RewardHelper::ParseReward(reward)));
    };
    param->OnClose = [this] { ++Closed; };
    PopupManager::Instance().Push<AssetsPopup>(param, [this] { Ended = true; });
  }

  static std::string Play(const std::string& script) { return Engine::Script(script).Play(); }

  int Claims = 0;
  int Closed = 0;
  bool Ended = false;
};

}  // namespace

TEST_F(RewardTest, IsGrantedOnceHoweverFastThePlayerTaps) {
  // Each of these holds 100 coins in all, the second one as 40 + 60 in separate entries, so the
  // same sums hold for all of them.
  for (const char* reward : {"100_100", "100_40;502_2;300_30;503_1;100_60", "900|100_100;502_1", "901|502_1;100_100"}) {
    SCOPED_TRACE(reward);
    Claims = Closed = 0;
    Ended = false;
    const int coins = CoinsOfPlayer();
    Push(reward);
    std::vector<int> shown;
    // Taps every 0.02 seconds and notes the counter whenever it changes, until the popup has ended
    // or 200 taps are spent.
    for (int i = 0; i < 200 && !Ended; ++i) {
      EXPECT_EQ(Play("tap 0 -2\nwait 0.02"), "");
      if (shown.empty() || shown.back() != CoinsShown() - coins) shown.push_back(CoinsShown() - coins);
    }
    EXPECT_TRUE(Ended);
    EXPECT_EQ(Claims, 1);
    EXPECT_EQ(Closed, 1);
    EXPECT_EQ(CoinsOfPlayer(), coins + 100);
    // The counter must start at the old balance, reach the new one and never run backwards, even
    // though taps cut the animations short.
    EXPECT_EQ(shown.front(), 0);
    EXPECT_EQ(shown.back(), 100);
    EXPECT_TRUE(std::is_sorted(shown.begin(), shown.end()));
  }
}

TEST_F(RewardTest, FollowsAWindowThatBecomesLowAndWide) {
  Engine::Screen& screen = Engine::Screen::Instance();
  const Vec2 before = screen.PixelSize();
  Push("900|100_100;502_1");
  FrameLoop::Instance().StepFor(1.5);
  screen.SetPixelSize(1600, 900);
  FrameLoop::Instance().StepFor(0.1);
  const Vec2 size = Framework::LayoutControl::GetScreenSize();
  // The origin is in the middle of the screen, so half the height is the upper edge, and the title
  // has to stay more than 1 below it.
  EXPECT_LT(Find("AssetsPopup/Content/Box/Title")->WorldPosition().Y, size.Y / 2 - 1);
  EXPECT_FLOAT_EQ(Find("AssetsPopup")->GetInChildren<Framework::FullScreenCoverBase>()->Owner()->LocalScale().X,
                  size.X * 100);
  // The screen is shared with the tests that follow.
  screen.SetPixelSize(static_cast<int>(before.X), static_cast<int>(before.Y));
}

TEST_F(RewardTest, ABoxIsOpenedBeforeItIsClaimed) {
  Push("900|100_100;502_1");
  EXPECT_EQ(Play("wait 0.3\nexpect no \"Tap to Open\""), "");  // the box is still flying
  EXPECT_EQ(Play("wait 1.5\nexpect \"Tap to Open\"\ntap 0 0\nwait 2\nexpect \"Tap to Claim\"\nexpect \"x100\""), "");
  EXPECT_EQ(Claims, 0);
  // The first tap only opened the box; this second one claims what is in it.
  EXPECT_EQ(Play("tap 0 0\nwait 3"), "");
  EXPECT_EQ(Claims, 1);
  EXPECT_TRUE(Ended);
}

TEST_F(RewardTest, WaitsBelowAnotherPopup) {
  Push("100_10");
  FrameLoop::Instance().StepFor(2);
  PopupManager::Instance().Push("HomeSettingPopup");
  // The upper popup has to catch this tap. Only when it is closed does the same kind of tap reach
  // the reward.
  EXPECT_EQ(Play("wait 0.5\ntap 0 -12\nwait 0.5"), "");
  EXPECT_EQ(Claims, 0);
  EXPECT_EQ(Play("tap Content/Close\nwait 0.5\ntap 0 0\nwait 2"), "");
  EXPECT_EQ(Claims, 1);
  EXPECT_TRUE(Ended);
}

TEST_F(RewardTest, EndsWhenItIsClosedHalfWay) {
  // The first two moments lie before any tap. At the later two a tap is made first, which opens
  // the box but doesn't claim it.
  for (const float seconds : {0.1f, 0.9f, 2.0f, 2.6f}) {
    SCOPED_TRACE(seconds);
    Closed = 0;
    Push("900|100_100;502_1");
    FrameLoop::Instance().StepFor(seconds);
    if (seconds >= 2) Play("tap 0 0");
    PopupManager::Instance().PopAll();
    FrameLoop::Instance().StepFor(1);
    EXPECT_EQ(Closed, 1);
    EXPECT_EQ(CoinsShown(), CoinsOfPlayer());
  }
  // Never set back between the rounds, so none of the four may have claimed anything, while each
  // has closed exactly once.
  EXPECT_EQ(Claims, 0);
}

TEST_F(RewardTest, WhatNothingShowsIsOverAtOnce) {
  Player::Reward2 unknownBox;
  unknownBox.Type = Player::RewardType::Box;
  unknownBox.Head = Player::Asset2{.AssetId = 999};
  const std::pair<std::optional<Player::Reward2>, const char*> rewards[] = {
      {std::nullopt, "AssetsPopup param reward is null"},
      {Player::Reward2(), "AssetsPopup Pop Param Error"},
      {unknownBox, "TryGetShowData fail "},
  };
  for (const auto& [reward, fault] : rewards) {
    SCOPED_TRACE(fault);
    // A new recorder for every round, so that a fault of an earlier reward can't pass for this
    // one.
    TestSupport::FaultRecorder log;
    Ended = false;
    auto param = std::make_shared<AssetPopupParam>();
    param->Reward = reward;
    PopupManager::Instance().Push<AssetsPopup>(param, [this] { Ended = true; });
    // No frame has run since the push: the end must be reported within it, or whoever waits for
    // the popup would hang.
    EXPECT_TRUE(Ended);
    EXPECT_THAT(log.Faults(), Contains(HasSubstr(fault)));
  }
}

TEST_F(RewardTest, ShowsUpToTenItems) {
  std::string reward;
  int count = 0;
  for (const char* item :
       {"100_1", "502_1", "503_1", "505_1", "506_1", "508_1", "515_1", "601_1", "602_1", "603_1", "501_1"}) {
    // The reward grows by one asset a round. The count is still 0 for the first, which therefore
    // gets no separator, and is already raised when it is compared below.
    reward += (count++ ? ";" : "") + std::string(item);
    auto param = std::make_shared<AssetPopupParam>();
    param->PopupType = Home::AssetsPopupType::MultiAssets;
    param->Reward = RewardHelper::ParseReward(reward);
    PopupManager::Instance().Push<AssetsPopup>(param);
    FrameLoop::Instance().StepFor(1);
    // The eleventh round has eleven assets and must still show ten.
    EXPECT_EQ(Find("AssetsPopup")->GetAllInChildren<Home::CommonRewardItemView>().size(), std::min(count, 10));
    PopupManager::Instance().PopAll();
  }
}

TEST_F(RewardTest, ItemsSayHowManyThereAreOrHowLongTheyLast) {
  Engine::Node* item = Engine::Catalogue::Create("Home/CommonReward/BubbleItem", nullptr);
  item->SetActive(true);
  // Asset 502 is counted, while the others are given in minutes: 90 becomes 1h30m, and a part that
  // is zero is left out, as in 1h and 45m.
  const std::pair<Player::Asset2, const char*> items[] = {
      {{.AssetId = 502, .Value = 3}, "x3"},
      {{.AssetId = 300, .Value = 90}, "<sprite=0> 1h30m"},
      {{.AssetId = 801, .Value = 60}, "<sprite=0> 1h"},
      {{.AssetId = 708, .Value = 45}, "<sprite=0> 45m"},
  };
  for (const auto& [asset, text] : items) {
    item->Get<Home::CommonRewardItemView>()->SetData(Player::CommonRewardItemData(asset));
    EXPECT_EQ(Engine::Things::TextOf(*item), text);
  }
  item->Destroy();
}

TEST_F(RewardTest, TheGiftOfALevelFliesToItsTarget) {
  Engine::Node* target = Find("Settings");
  App::IHomeFeatures::Current().ShowLevelPassReward(RewardHelper::ParseReward("100_10"), *target);
  EXPECT_EQ(Play("wait 2\ntap 0 0\nwait 0.7"), "");
  // One asset has a stage of its own, other than several have, and must have flown to within 0.1
  // of the target by now.
  EXPECT_LT(Vec2::Distance(Find("One/Stage/Item")->WorldPosition(), target->WorldPosition()), 0.1f);
  Framework::PopupManager::Instance().PopAll();
  App::IHomeFeatures::Current().ShowLevelPassReward(RewardHelper::ParseReward("502_1;503_1"), *target);
  EXPECT_EQ(Play("expect Several/Stage \"x1\""), "");
}

TEST_F(RewardTest, DevelopersSeeAnyReward) {
  Engine::Node* panel = Engine::Catalogue::Create("Debug/RewardPanel", nullptr);
  const int coins = CoinsOfPlayer();
  // The bubble only previews its box, so its 50 coins are never granted. The first tap on the free
  // area closes the bubble and leaves the popup with 30 coins, which the second tap claims.
  EXPECT_EQ(Play(R"(
    tap Bubble/Input
    type 900|100_50;502_1
    tap Bubble/Button
    expect AssetsTip/Popup/Content/Bubble "x50"
    tap Reward/Input
    type 100_30
    tap Reward/Button
    tap RewardPanel/BtnClose
    tap 0 -3
    expect no AssetsTip/Popup/Content/Bubble
    expect "x30"
    wait 2
    tap 0 -3
    wait 2
    expect no AssetsPopup/Content/One)"),
            "");
  EXPECT_EQ(CoinsOfPlayer(), coins + 30);
  panel->Destroy();
}

namespace {

// Near the edges and in the middle.
std::vector<Vec2> Taps() {
  // One unit inside the edges, measured from the middle of the screen.
  const Vec2 edge = Framework::LayoutControl::GetScreenSize() / 2 - Vec2{1, 1};
  return {{0, 0}, {-edge.X, 3}, {edge.X, -3}, {2, edge.Y}, {-2, -edge.Y}};
}

// Wholly on the screen, and its arrow is there.
void ExpectPointsAt(const Engine::Node& bubble, Vec2 tap) {
  const Vec2 edge = Framework::LayoutControl::GetScreenSize() / 2;
  const Engine::Rect body = bubble.Find("Body")->Get<Engine::SpriteView>()->Bounds();
  // Takes both sides in one check: a body from -3 to 2 gives 3, the side that reaches further out,
  // and that must not pass the edge.
  EXPECT_LE(std::max(-body.X, body.Right()), edge.X);
  EXPECT_LE(std::max(-body.Y, body.Top()), edge.Y);
  // For a tap in the upper half, the middle included, the arrow at the top of the body is
  // expected, otherwise the one at the bottom.
  const Engine::Node* arrow = bubble.Find(tap.Y >= 0 ? "Body/Up" : "Body/Down");
  EXPECT_TRUE(arrow->ActiveInTree());
  EXPECT_NEAR(arrow->WorldPosition().X, tap.X, 0.3f);
}

}  // namespace

TEST_F(RewardTest, BubblesShowWhatIsInABox) {
  struct {
    const char* Reward;
    int Rows;
    int Columns;
  } const bubbles[] = {{"900|100_1", 1, 1},
                       {"900|100_1;502_1;503_1;504_1", 1, 4},
                       {"900|100_1;502_1;503_1;504_1;505_1", 2, 3},
                       {"900|100_1;502_1;503_1;504_1;505_1;506_1;508_1;515_1;601_1;602_1", 2, 5}};
  for (const auto& [reward, rows, columns] : bubbles) {
    for (const Vec2 tap : Taps()) {
      SCOPED_TRACE(std::string(reward) + " at " + std::to_string(tap.X) + " " + std::to_string(tap.Y));
      Engine::Node* shown = Engine::Catalogue::Create("Home/CommonReward/RewardBubble", nullptr);
      AssetPopupParam param;
      param.PopupType = Home::AssetsPopupType::AssetBubble;
      param.Reward = RewardHelper::ParseReward(reward);
      param.InputPosition = tap;
      // Closing destroys the bubble, which is why none can be found after the tap, and each round
      // starts with a new one.
      param.OnClose = Bind(shown, &Engine::Node::Destroy);
      shown->Get<Home::AssetsBubblePopup>()->Show(param);
      FrameLoop::Instance().StepFor(0.5);
      ExpectPointsAt(*shown, tap);
      const Vec2 size = shown->Find("Body")->Get<Engine::SpriteView>()->Size();
      // A cell is 1.76 by 1.86 and the margins add 0.32 and 0.16. Two rows of three columns are
      // thus 5.6 wide and 3.88 high.
      EXPECT_NEAR(size.X, columns * 1.76f + 0.32f, 0.01f);
      EXPECT_NEAR(size.Y, rows * 1.86f + 0.16f, 0.01f);
      EXPECT_EQ(Play("tap 0 0"), "");
      EXPECT_EQ(Find("RewardBubble"), nullptr);
    }
  }
}

TEST_F(RewardTest, BubblesTellTexts) {
  Engine::Node* shown = Engine::Catalogue::Create("Home/CommonReward/TextBubble", nullptr);
  // The same bubble is shown again each time, so it must come through its own closing and report
  // it once per showing.
  for (const Vec2 tap : Taps()) {
    SCOPED_TRACE(std::to_string(tap.X) + " " + std::to_string(tap.Y));
    shown->Get<Home::TextBubblePopup>()->Show("Collect more keys to unlock the stage and get this reward!", tap,
                                              [this] { ++Closed; });
    FrameLoop::Instance().StepFor(0.5);
    ExpectPointsAt(*shown, tap);
    EXPECT_EQ(Play("tap 0 0"), "");
  }
  EXPECT_EQ(Closed, 5);

  shown->Get<Home::TextBubblePopup>()->Show("What it points at moves with the window.", {2, 3}, [this] { ++Closed; });
  Engine::Screen::Instance().SetPixelSize(1600, 900);
  FrameLoop::Instance().StepFor(0.1);
  // The new window size closes the bubble without a tap, and that counts as a sixth closing.
  EXPECT_FALSE(shown->IsActive());
  EXPECT_EQ(Closed, 6);
  Engine::Screen::Instance().SetPixelSize(1170, 2532);
  FrameLoop::Instance().StepFor(0.1);
  shown->Destroy();
}
