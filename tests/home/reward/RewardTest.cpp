#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/asset/Catalogue.h"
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
#include "support/WholeGame.h"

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

class RewardTest : public testing::Test {
 protected:
  static void SetUpTestSuite() {
    _game = std::make_unique<TestSupport::WholeGame>();
    _game->Start();
    FrameLoop::Instance().StepFor(1);
    PopupManager::Instance().PopAll();
    FrameLoop::Instance().StepFor(1);
  }
  static void TearDownTestSuite() { _game.reset(); }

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

 private:
  static inline std::unique_ptr<TestSupport::WholeGame> _game;
};

}  // namespace

TEST_F(RewardTest, IsGrantedOnceHoweverFastThePlayerTaps) {
  for (const char* reward : {"100_100", "100_40;502_2;300_30;503_1;100_60", "900|100_100;502_1", "901|502_1;100_100"}) {
    SCOPED_TRACE(reward);
    Claims = Closed = 0;
    Ended = false;
    const int coins = CoinsOfPlayer();
    Push(reward);
    std::vector<int> shown;
    for (int i = 0; i < 200 && !Ended; ++i) {
      EXPECT_EQ(Play("tap 0 -2\nwait 0.02"), "");
      if (shown.empty() || shown.back() != CoinsShown() - coins) shown.push_back(CoinsShown() - coins);
    }
    EXPECT_TRUE(Ended);
    EXPECT_EQ(Claims, 1);
    EXPECT_EQ(Closed, 1);
    EXPECT_EQ(CoinsOfPlayer(), coins + 100);
    EXPECT_EQ(shown.front(), 0);
    EXPECT_EQ(shown.back(), 100);
    EXPECT_TRUE(std::is_sorted(shown.begin(), shown.end()));
  }
}

TEST_F(RewardTest, ABoxIsOpenedBeforeItIsClaimed) {
  Push("900|100_100;502_1");
  EXPECT_EQ(Play("wait 1.5\nexpect \"Tap to Open\"\ntap 0 0\nwait 2\nexpect \"Tap to Claim\"\nexpect \"x100\""), "");
  EXPECT_EQ(Claims, 0);
  EXPECT_EQ(Play("tap 0 0\nwait 3"), "");
  EXPECT_EQ(Claims, 1);
  EXPECT_TRUE(Ended);
}

TEST_F(RewardTest, WaitsBelowAnotherPopup) {
  Push("100_10");
  FrameLoop::Instance().StepFor(2);
  PopupManager::Instance().Push("HomeSettingPopup");
  EXPECT_EQ(Play("wait 0.5\ntap 0 -12\nwait 0.5"), "");
  EXPECT_EQ(Claims, 0);
  EXPECT_EQ(Play("tap Content/Close\nwait 0.5\ntap 0 0\nwait 2"), "");
  EXPECT_EQ(Claims, 1);
  EXPECT_TRUE(Ended);
}

TEST_F(RewardTest, EndsWhenItIsClosedHalfWay) {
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
  EXPECT_EQ(Claims, 0);
}

TEST_F(RewardTest, WhatNothingShowsIsOverAtOnce) {
  TestSupport::FaultRecorder log;
  PopupManager::Instance().Push<AssetsPopup>(std::make_shared<AssetPopupParam>(), [this] { Ended = true; });
  EXPECT_TRUE(Ended);
  EXPECT_THAT(log.Faults(), Contains(HasSubstr("AssetsPopup param reward is null")));
}

TEST_F(RewardTest, TheGiftOfALevelFliesToItsTarget) {
  Engine::Node* target = Find("Settings");
  App::IHomeFeatures::Current().ShowLevelPassReward(RewardHelper::ParseReward("100_10"), *target);
  EXPECT_EQ(Play("wait 2\ntap 0 0\nwait 0.7"), "");
  EXPECT_LT(Vec2::Distance(Find("One/Stage/Item")->WorldPosition(), target->WorldPosition()), 0.1f);
}

namespace {

struct Bubble {
  const char* Reward;
  int Rows;
  int Columns;
};

}  // namespace

TEST_F(RewardTest, BubblesPointAtTheTapAndStayOnTheScreen) {
  const Vec2 half = Framework::LayoutControl::GetScreenSize() / 2;
  const Bubble bubbles[] = {{"900|100_1", 1, 1},
                            {"900|100_1;502_1;503_1;504_1", 1, 4},
                            {"900|100_1;502_1;503_1;504_1;505_1", 2, 3},
                            {"900|100_1;502_1;503_1;504_1;505_1;506_1;508_1;515_1;601_1;602_1", 2, 5}};
  for (const auto& [reward, rows, columns] : bubbles) {
    for (const Vec2 tap : {Vec2{0, 0}, {-half.X + 1, 3}, {half.X - 1, -3}, {2, half.Y - 1}, {-2, -half.Y + 1}}) {
      SCOPED_TRACE(std::string(reward) + " at " + std::to_string(tap.X) + " " + std::to_string(tap.Y));
      Engine::Node* shown = Engine::Catalogue::Create("Home/CommonReward/RewardBubble", nullptr);
      AssetPopupParam param;
      param.PopupType = Home::AssetsPopupType::AssetBubble;
      param.Reward = RewardHelper::ParseReward(reward);
      param.InputPosition = tap;
      param.OnClose = [shown] { shown->Destroy(); };
      shown->Get<Home::AssetsBubblePopup>()->Show(param);
      FrameLoop::Instance().StepFor(0.5);

      const Engine::Rect body = shown->Find("Body")->Get<Engine::SpriteView>()->Bounds();
      EXPECT_LE(std::max(-body.X, body.Right()), half.X + 0.01f);
      EXPECT_LE(std::max(-body.Y, body.Top()), half.Y);
      EXPECT_NEAR(body.Height, rows * 1.86f + 0.16f, 0.01f);
      EXPECT_NEAR(body.Width, columns * 1.76f + 0.32f, 0.01f);
      const Engine::Node* arrow = shown->Find(tap.Y >= 0 ? "Body/Up" : "Body/Down");
      EXPECT_TRUE(arrow->ActiveInTree());
      EXPECT_NEAR(arrow->WorldPosition().X, tap.X, 0.3f);
      EXPECT_EQ(Play("tap 0 0"), "");
      EXPECT_EQ(Find("RewardBubble"), nullptr);
    }
  }
}
