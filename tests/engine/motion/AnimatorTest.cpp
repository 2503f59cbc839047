/*
 * Plays clips and state machines written as JSON on a small tree of nodes and checks what they
 * move, call and report. Load turns the text into clips for the Animator on Root, whose tracks
 * find their nodes by name, such as "icon". Time passes by Step alone, so the values expected are
 * worked out from the seconds stepped. Calls in a clip reach the Listener beside the Animator,
 * which notes them as letters. The later tests let a CutOut build its nodes and clips from a rig
 * and play them through an Animator.
 */
#include <gtest/gtest.h>

#include "engine/base/FrameLoop.h"
#include "engine/base/Json.h"
#include "engine/draw/SpriteView.h"
#include "engine/motion/CutOut.h"
#include "engine/scene/Node.h"

namespace Engine {
namespace {

class Listener : public Component {
 public:
  std::string Heard;
  Action AtEnd;
  void Hit() { Heard += "h"; }
  // AtEnd comes last because it may destroy the object, this Listener included.
  void Finish() {
    Heard += "f";
    if (AtEnd) AtEnd();
  }
  // Clips call methods by the names given here.
  static void Describe(TypeBuilder<Listener>& type) {
    type.Method("Hit", &Listener::Hit);
    type.Method("Finish", &Listener::Finish);
  }
};

class AnimatorTest : public testing::Test {
 protected:
  // Also called by a test that has destroyed its Root, so it must build everything anew.
  void SetUp() override {
    Root = Node::Create("bubble");
    Part = Root->AddChild("icon");
    Picture = Part->AddComponent<SpriteView>();
    Heard = Root->AddComponent<Listener>();
    Plays = Root->AddComponent<Animator>();
  }
  void TearDown() override { Root->DestroyNow(); }

  void Load(const char* text) { Plays->SetClips(ClipSet::FromValue(Json::Parse(text))); }
  static void Step(double seconds) { FrameLoop::Instance().Step(seconds); }

  Node* Root;
  Node* Part;
  SpriteView* Picture;
  Listener* Heard;
  Animator* Plays;
};

// The first state, "idle", has no clip. A condition may be a trigger, a comparison, a value or its
// opposite, and "end" holds once the clip is through.
constexpr const char* Bubble = R"({
  "clips": {
    "show": {
      "tracks": {"icon": {"scale": [[0, 0], [1, 2, "Linear"]], "move": [[0, [0, 0]], [1, [0, 4], "Linear"]]}},
      "calls": [[0.5, "Hit"], [1, "Finish"]]
    },
    "breathe": {"loop": true, "tracks": {"icon": {"alpha": [[0, 1], [1, 0, "Linear"]]}}, "calls": [[0, "Hit"]]},
    "blink": {"tracks": {"icon": {"active": [[0, true], [0.2, false], [0.4, true]]}}}
  },
  "states": {
    "idle": {"on": {"PlayShow": "show", "Count > 1": "blink"}},
    "show": {"on": {"end & IsCalm": {"to": "breathe", "fade": 0.5}}},
    "breathe": {"speed": 0.5, "on": {"!IsCalm": "idle"}},
    "blink": {}
  },
  "values": {"IsCalm": true}
})";

TEST_F(AnimatorTest, GoesFromStateToStateAndCallsOnTheWay) {
  Load(Bubble);
  Part->SetLocalPosition({1, 1});
  Step(1);
  EXPECT_EQ(Part->LocalScale(), Vec2(1, 1)) << "a state without a clip leaves things alone";
  Plays->SetTrigger("PlayShow");
  // The step that changes the state shows the new clip at its start; its 0.1 seconds are not
  // played.
  Step(0.1);
  EXPECT_TRUE(Plays->IsIn("show"));
  EXPECT_EQ(Part->LocalScale(), Vec2(0, 0));
  Step(0.25);
  EXPECT_FLOAT_EQ(Part->LocalScale().X, 0.5f);
  // The move track adds to where the part stood: 1 and a quarter of 4 make 2.
  EXPECT_FLOAT_EQ(Part->LocalPosition().Y, 2);
  EXPECT_EQ(Heard->Heard, "");
  Step(0.25);
  EXPECT_EQ(Heard->Heard, "h");
  // The clip would be at 1.1, past its end, so Finish is called and the state changes within the
  // same step.
  Step(0.6);
  EXPECT_EQ(Heard->Heard, "hf");
  EXPECT_TRUE(Plays->IsIn("breathe"));
  EXPECT_TRUE(Plays->InTransition());
  EXPECT_EQ(Part->LocalPosition(), Vec2(1, 1)) << "what the new clip does not touch is as it was";

  Step(1);
  EXPECT_FALSE(Plays->InTransition());
  // At half speed one second brings the clip to 0.5. The time left over from "show" is not carried
  // along.
  EXPECT_FLOAT_EQ(Picture->Alpha(), 0.5f);
  Step(1.5);
  EXPECT_FLOAT_EQ(Picture->Alpha(), 0.75f);
  // The clip has gone to 1.25, so its call at 0 came twice: at the start and when the loop began
  // again.
  EXPECT_EQ(Heard->Heard, "hfhh");
  Plays->SetBool("IsCalm", false);
  Step(0.1);
  EXPECT_TRUE(Plays->IsIn("idle"));
  // Leaving the clip gives back the alpha from before it.
  EXPECT_EQ(Picture->Alpha(), 1);
}

TEST_F(AnimatorTest, DeactivatingResetsItUnlessItKeepsItsState) {
  for (const bool keeps : {false, true}) {
    Load(Bubble);
    Plays->KeepsState = keeps;
    Plays->SetInteger("Count", 2);
    Step(0.1);
    Step(0.3);
    ASSERT_TRUE(Plays->IsIn("blink"));
    // The clip stands at 0.3, between 0.2 and 0.4, where the part is off. The Animator sits on
    // Root and so goes on.
    EXPECT_FALSE(Part->IsActive());
    Root->SetActive(false);
    Step(1);
    Root->SetActive(true);
    // Without KeepsState it starts again in "idle" and the part is back on; with it the clip still
    // stands at 0.3, as the second spent hidden does not count.
    EXPECT_EQ(Plays->IsIn("idle"), !keeps);
    EXPECT_EQ(Part->IsActive(), !keeps);
    Plays->SetInteger("Count", 0);
  }
}

TEST_F(AnimatorTest, FreezesByItsSwitchAndSeeks) {
  Load(Bubble);
  Plays->Play("show");
  // Unlike a change by trigger, Play has the clip under way at once, so the whole step counts.
  Step(0.25);
  Plays->SetEnabled(false);
  Step(1);
  EXPECT_FLOAT_EQ(Part->LocalScale().X, 0.5f);
  Plays->SetEnabled(true);
  // Takes effect without a step. It jumps over the call at 0.5, which is not made up for.
  Plays->Seek(0.75f);
  EXPECT_FLOAT_EQ(Part->LocalScale().X, 1.5f);
  Step(0.125);
  EXPECT_FLOAT_EQ(Part->LocalScale().X, 1.75f);
  EXPECT_EQ(Heard->Heard, "");
}

TEST_F(AnimatorTest, PlaysNamedClipsWithAnEndOfTheirOwn) {
  Load(R"({"clips": {"idle": {"loop": true, "seconds": 2}, "cheer": {"seconds": 1.2}}})");
  int ends = 0;
  // End cuts the clip off at 0.8 instead of its own 1.2. The next clip is started from within
  // Completed, so the Animator has to cope with a Play while it reports an end.
  Plays->Play("cheer", {.End = 0.8f, .Completed = [&] {
                          ++ends;
                          Plays->Play("idle", {.IsLooping = false, .Completed = [&] { ends += 10; }});
                        }});
  Step(0.75);
  EXPECT_EQ(ends, 0);
  Step(0.1);
  EXPECT_EQ(ends, 1);
  EXPECT_TRUE(Plays->IsIn("idle"));
  Step(5);
  Step(5);
  // Two steps of 5 seconds go far beyond the 2 of "idle", yet its 10 is added once, as IsLooping
  // overrules the loop in the file.
  EXPECT_EQ(ends, 11);
  Plays->SetTrigger("cheer");
  Step(0.1);
  EXPECT_TRUE(Plays->IsIn("cheer")) << "without states of its own a file plays a clip by its name";
}

TEST_F(AnimatorTest, EndCallMayDestroyTheObject) {
  Load(Bubble);
  Heard->AtEnd = [this] { Root->DestroyNow(); };
  Plays->Play("show");
  Ref<Node> root = Root;
  Step(3);
  EXPECT_FALSE(root);
  // TearDown destroys Root, so there has to be one again.
  SetUp();
}

TEST_F(AnimatorTest, CutOutCharactersTurnAboutTheirJoints) {
  auto* character = Root->AddComponent<CutOut>();
  // The rig counts in pixels, 100 to a unit, with y going down: the pivot at -200 lies 2 units up.
  // The hand is listed before the arm it hangs on, so the order of the parts does not matter.
  character->Build(Json::Parse(R"({
    "parts": [
      {"name": "hand", "parent": "arm", "pivot": [0, -200], "x": -10, "y": -220, "width": 20, "height": 20, "order": 2},
      {"name": "arm", "parent": null, "pivot": [0, -100], "x": -10, "y": -200, "width": 20, "height": 100, "order": 1}
    ],
    "animations": {
      "idle": {"seconds": 1, "loop": true, "tracks": {}},
      "wave": {"seconds": 1, "loop": false, "tracks": {
        "arm": {"rotation": [[0, 0], [1, 90]], "position": [[0, [0, 0]], [1, [0, -100]]]}
      }}
    }
  })"));
  Node* hand = Root->Find("arm/hand");
  ASSERT_TRUE(hand);
  EXPECT_EQ(hand->WorldPosition(), Vec2(0, 2));
  Plays->Play("wave");
  Step(1);
  // The arm rises from 1 to 2 and turns by 90 degrees, which swings the hand from one unit above
  // it to one unit right of it: (1, 2).
  EXPECT_NEAR(hand->WorldPosition().X, 1, 0.001f) << "clockwise";
  EXPECT_NEAR(hand->WorldPosition().Y, 2, 0.001f);
  // The picture is on a child of the part's node, so the node itself can sit at the joint.
  EXPECT_EQ(hand->Child(0)->Get<SpriteView>()->Size(), Vec2(0.2f, 0.2f));
}

TEST_F(AnimatorTest, ARigNamesEasesAndWhatFollows) {
  Root->AddComponent<CutOut>()->Build(Json::Parse(R"({
    "parts": [{"name": "train", "pivot": [0, 0], "width": 9, "height": 9}],
    "animations": {
      "arrive": {"tracks": {"train": {"position": [[0, [0, 0]], [1, [100, 0], "Linear"]]}}},
      "stay": {"loop": true, "tracks": {}}
    },
    "states": {"arrive": {"on": {"end": "stay"}}, "stay": {}}
  })"));
  // Nothing calls Play: the first state starts by itself. "arrive" gives no seconds and so ends
  // with its last key, at 1.
  Step(0.25);
  EXPECT_NEAR(Root->Find("train")->WorldPosition().X, 0.25f, 0.001f);
  Step(1);
  EXPECT_TRUE(Plays->IsIn("stay"));
}

TEST_F(AnimatorTest, CharactersTellTheEventsOfTheirRigAndCallNothing) {
  Node* node = Root->AddChild("cat");
  // The rig is set while the node is hidden, and the copy builds its parts from it.
  node->SetActive(false);
  node->AddComponent<CutOut>()->SetRig(Json::Parse(R"({
    "parts": [{"name": "body", "parent": null, "pivot": [0, 0], "x": 0, "y": 0, "width": 9, "height": 9, "order": 0}],
    "animations": {"jump": {"seconds": 1, "events": [[0.5, "Hit"]], "tracks": {}}}
  })"));
  Ref<Node> copy = node->Copy(Root);
  copy->SetActive(true);
  ASSERT_TRUE(copy->Find("body")) << "the rig goes along into copies";
  std::string told;
  copy->Get<Animator>()->Called.Add([&](const std::string& event) { told += event; });
  Step(0.6);
  EXPECT_EQ(told, "Hit");
  // The event has the name of a method of the Listener on Root, which still must not be called.
  EXPECT_EQ(Heard->Heard, "");
}

TEST(ClipSet, NamesThePlaceOfAFault) {
  struct Case {
    const char* Text;
    const char* Place;
  };
  // The faults in turn: a value of the wrong kind, an unknown track, an unknown ease and a way to
  // a state that does not exist.
  for (const Case& c : {Case{R"({"clips": {"a": {"tracks": {"x": {"scale": [[0, "big"]]}}}}})", "a/x/scale"},
                        {R"({"clips": {"a": {"tracks": {"x": {"size": [[0, 1]]}}}}})", "a/x/size"},
                        {R"({"clips": {"a": {"tracks": {"x": {"alpha": [[0, 1, "Fast"]]}}}}})", "Fast"},
                        {R"({"clips": {"a": {}}, "states": {"a": {"on": {"Go": "b"}}}})", "states/a"}}) {
    try {
      ClipSet::FromValue(Json::Parse(c.Text));
      ADD_FAILURE() << c.Text;
    } catch (const std::exception& fault) {
      EXPECT_NE(std::string(fault.what()).find(c.Place), std::string::npos) << fault.what();
    }
  }
}

}  // namespace
}  // namespace Engine
