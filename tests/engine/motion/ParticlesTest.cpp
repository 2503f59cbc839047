/*
 * Plays two nested particle effects and checks how many particles live and when the end is
 * reported. Playing Outer plays Inner below it as well, and Outer reports its end after both have
 * run out. Time passes through FrameLoop in small steps, and the counts follow from the bursts,
 * rates and lives given in SetUp.
 */
#include <gtest/gtest.h>

#include "engine/base/FrameLoop.h"
#include "engine/base/Json.h"
#include "engine/motion/Particles.h"
#include "engine/scene/Node.h"

namespace Engine {
namespace {

class ParticlesTest : public testing::Test {
 protected:
  void SetUp() override {
    Root = Node::Create("burst");
    // Outer has its last particle gone at 1.2, while Inner gives particles from 0.5 to 2.5 and is
    // empty by about 3.
    Outer = Add(Root, R"({"bursts": [[0, 5], [0.2, 5]], "seconds": 0.5, "life": 1})");
    Inner = Add(Root->AddChild("glow"), R"({"rate": 10, "seconds": 2, "delay": 0.5, "life": 0.5})");
    Outer->Stopped.Add([this] { ++Ends; });
    Inner->Stopped.Add([this] { ++InnerEnds; });
  }
  void TearDown() override { Root->DestroyNow(); }

  static Particles* Add(Node* node, const char* text) {
    // The effect is copied so that its sources can be given a picture.
    auto effect = std::make_shared<ParticleEffect>(*ParticleEffect::FromValue(Json::Parse(text)));
    auto picture = std::make_shared<Sprite>();
    picture->Width = picture->Height = 50;
    for (ParticleSource& source : effect->Sources) source.Sprites = {picture};
    auto* particles = node->AddComponent<Particles>();
    particles->SetEffect(effect);
    return particles;
  }

  Node* Root;
  Particles* Outer;
  Particles* Inner;
  int Ends = 0;
  int InnerEnds = 0;
};

TEST_F(ParticlesTest, ReportsOnceWhenTheLastParticleOfAllIsGone) {
  Outer->Play();
  FrameLoop::Instance().StepFor(0.1, 0.05);
  EXPECT_EQ(Outer->Count(), 5u);
  EXPECT_EQ(Inner->Count(), 0u);
  FrameLoop::Instance().StepFor(0.65, 0.05);
  // At 0.75 both bursts are out and none of their particles has reached its life of 1.
  EXPECT_EQ(Outer->Count(), 10u);
  EXPECT_GT(Inner->Count(), 0u);
  FrameLoop::Instance().StepFor(2.1, 0.05);
  EXPECT_EQ(Outer->Count(), 0u);
  // At 2.85 Outer is empty itself, but Inner still has particles, so there is no report yet.
  EXPECT_EQ(Ends, 0);
  FrameLoop::Instance().StepFor(5, 0.05);
  EXPECT_EQ(Ends, 1);
  EXPECT_EQ(InnerEnds, 1);
  EXPECT_FALSE(Outer->IsPlaying() || Inner->IsPlaying());
}

TEST_F(ParticlesTest, StopLetsTheRestFadeAndHidingDropsThem) {
  Outer->Play();
  FrameLoop::Instance().StepFor(0.7, 0.05);
  Outer->Stop();
  FrameLoop::Instance().StepFor(0.3, 0.05);
  // At 1.0 the burst from 0.2 still has 0.2 seconds to live.
  EXPECT_EQ(Ends, 0);
  FrameLoop::Instance().StepFor(1, 0.05);
  EXPECT_EQ(Ends, 1);
  Outer->Play();
  FrameLoop::Instance().StepFor(0.1, 0.05);
  Root->SetActive(false);
  Root->SetActive(true);
  EXPECT_EQ(Outer->Count(), 0u);
  FrameLoop::Instance().StepFor(5, 0.05);
  // Hiding drops the particles without a report, so the count stays at the one from before.
  EXPECT_EQ(Ends, 1);
}

TEST_F(ParticlesTest, LoopsGiveTheirBurstsAgain) {
  Particles* loop = Add(Root->AddChild("loop"), R"({"loop": true, "seconds": 1, "bursts": [[0, 3]], "life": 100})");
  loop->Play();
  FrameLoop::Instance().StepFor(2.5, 0.1);
  // Bursts at 0, 1 and 2 give 9, and with a life of 100 none has gone.
  EXPECT_EQ(loop->Count(), 9u);
  // A single long step to 4.5 must not skip the bursts at 3 and 4.
  FrameLoop::Instance().Step(2);
  EXPECT_EQ(loop->Count(), 15u);
}

TEST(ParticleEffect, RefusesWhatItDoesNotKnow) {
  // A misspelt key is an error and is not passed over in silence.
  EXPECT_THROW(ParticleEffect::FromValue(Json::Parse(R"({"sped": 3})")), std::exception);
  EXPECT_THROW(ParticleEffect::FromValue(Json::Parse(R"({"speed": "fast"})")), std::exception);
}

}  // namespace
}  // namespace Engine
