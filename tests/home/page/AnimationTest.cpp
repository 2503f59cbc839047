/*
 * Plays the coin animation on a small template of its own and checks that the counter runs from
 * the old number to the new one, that the difference is shown beside it, and that the end is
 * reported and cleans up.
 */
#include "PageFixture.h"
#include "engine/asset/Catalogue.h"
#include "home/animation/CoinsFlyAnimation.h"

TEST_F(PageTest, ANumberCountsUpWithTheCoinsBelowIt) {
  Engine::Node* parent = Engine::Node::Create("Demonstration");
  const Engine::Ref<Engine::Node> whole(parent);
  Engine::Node* view = Engine::Catalogue::ReadTemplate(R"({
    "CoinsFlyAnimation": {
      "InitCoinCount": 3149, "TargetCoinCount": 3543, "CounterText": "Counter", "AddedCoinText": "Added"
    },
    "children": {
      "Counter": {"TextView": ""},
      "Added": {"active": false, "TextView": ""},
      "Coin": {
        "TweenComponent": {"Kind": "Move", "End": [1, 1], "Duration": 0.2, "Completed": "OnFlyComplete"},
        "OneFlyCoinAnimation": {"WillShowDelaySeconds": 0.1, "FlyTween": "."}
      }
    }
  })",
                                                       "coins");
  view->SetParent(parent);
  // With the one from the template this makes ten coins.
  for (int i = 1; i < 10; ++i) view->Find("Coin")->Copy(view);
  bool isOver = false;
  view->Get<Home::CoinsFlyAnimation>()->Play([&] { isOver = true; });
  EXPECT_EQ(TextOf("coins/Counter"), "3149");
  EXPECT_EQ(TextOf("coins/Added"), "+394");
  FrameLoop::Instance().StepFor(0.4);
  EXPECT_EQ(TextOf("coins/Counter"), "3543");
  FrameLoop::Instance().StepFor(0.2);
  EXPECT_TRUE(isOver);
  // The reference goes empty only if the animation has destroyed the parent too, not just its own
  // node.
  EXPECT_FALSE(whole);
}
