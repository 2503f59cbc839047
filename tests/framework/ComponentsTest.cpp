/*
 * Checks small framework components without real time: the tests advance the shared frame loop by
 * chosen seconds and then look at node state or at a string the callbacks have written. One
 * fixture gives its tests a fresh node. The other writes two templates into a temporary package
 * and works on the shared click mask and toast manager, whose state passes from one use to the
 * next. For that reason shows and hides are balanced there and the window size is put back.
 */
#include <gtest/gtest.h>

#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"
#include "engine/template/ComponentTypes.h"
#include "engine/text/TextView.h"
#include "foundation/download/ITextureDecoder.h"
#include "framework/FrameworkComponents.h"
#include "framework/component/CircleProgress.h"
#include "framework/component/MultipleSourcesMono.h"
#include "framework/component/ParticleViews.h"
#include "framework/component/UiButton.h"
#include "framework/layout/LayoutControl.h"
#include "framework/popup/FullScreenClickMask.h"
#include "framework/popup/PopupFullScreenCover.h"
#include "framework/tips/TipsManager.h"

namespace Framework {
namespace {

using Engine::Node;

void Step(double seconds) { Engine::FrameLoop::Instance().Step(seconds); }

class ComponentsTest : public testing::Test {
 protected:
  void SetUp() override { Object = Node::Create("object"); }
  void TearDown() override { Object->DestroyNow(); }
  Node* Object;
};

TEST_F(ComponentsTest, ButtonsShrinkWhilePressed) {
  auto* button = Object->AddComponent<UiButton>();
  Object->SetLocalScale(2);
  // The button gets a frame at its new scale before it is pressed; the next test covers a press
  // without one.
  Step(0);
  std::string heard;
  button->OnClickDown = [&](const Engine::PointerEvent&) { heard += "d"; };
  button->OnClickUp = [&](const Engine::PointerEvent&) { heard += "u"; };
  button->OnClick = [&](const Engine::PointerEvent&) { heard += "c"; };
  button->OnPointerPress({});
  Step(0.12);
  // 1.9 is 95 percent of the scale of 2 set above, and the release has to lead back to 2, not to
  // 1.
  EXPECT_FLOAT_EQ(Object->LocalScale().X, 1.9f);
  button->OnPointerRelease({});
  button->OnPointerClick({});
  Step(0.12);
  EXPECT_FLOAT_EQ(Object->LocalScale().X, 2);
  EXPECT_EQ(heard, "duc");
}

// Into a popup that has just opened.
TEST_F(ComponentsTest, ButtonsStayWhenClickedBeforeTheyHaveRun) {
  auto* button = Object->AddComponent<UiButton>();
  button->OnPointerPress({});
  button->OnPointerRelease({});
  // 0.3 seconds are longer than the 0.12 that press and release take above, so a leftover
  // animation would have changed the scale by now.
  for (int i = 0; i < 3; ++i) Step(0.1);
  EXPECT_FLOAT_EQ(Object->LocalScale().X, 1);
}

TEST_F(ComponentsTest, RingsFillFrameByFrame) {
  auto* ring = Object->AddComponent<CircleProgress>();
  ring->Progress = Object->AddComponent<Engine::SpriteView>();
  ring->Progress->SetMaterial(Engine::Material::Make(Engine::Effect::Ring));
  struct Case {
    float To;
    int Frames, Angle;
  };
  // The cases share one ring, so each starts where the last one ended. The angle is the fraction
  // of 360 degrees: 0.8 gives 288. Asking for 0.5 a second time takes no frame, which means the
  // action is called inside UpdateProgress.
  for (const Case& c : {Case{0.25f, 11, 90}, {0.5f, 11, 180}, {0.5f, 0, 180}, {0.8f, 13, 288}, {0.2f, 8, 72}}) {
    bool isFinished = false;
    ring->UpdateProgress(c.To, [&] { isFinished = true; });
    int frames = 0;
    // The loop ends through the callback alone; a ring that does not report its end would hang the
    // test here.
    for (; !isFinished; ++frames) Step(0.01);
    EXPECT_EQ(frames, c.Frames);
    EXPECT_EQ(ring->Progress->GetMaterial()->Number("Angle"), static_cast<float>(c.Angle));
  }
}

// Records what the base class lets through to the display, so that a withheld value can be told
// from a shown one.
class Counter : public MultipleSourcesMono<int> {
 public:
  int Shown = 0;
  void ForceUpdateIgnoreSource(const int& value) override { Shown = value; }
};

TEST_F(ComponentsTest, TheHighestSourceChangesADisplay) {
  auto* counter = Object->AddComponent<Counter>();
  counter->UpdateFromSource(1, ChangeSource::Default);
  counter->AddChangeSource(ChangeSource::FlyAnim);
  // FlyAnim now outranks Default, so this 2 is held back, but it is not lost: it appears at the
  // end, when FlyAnim is deleted.
  counter->UpdateFromSource(2, ChangeSource::Default);
  EXPECT_EQ(counter->Shown, 1);
  counter->UpdateFromSource(5, ChangeSource::FlyAnim);
  EXPECT_EQ(counter->Shown, 5);
  // View has supplied no value, so its coming and going must leave the 5 of FlyAnim in place.
  counter->AddChangeSource(ChangeSource::View);
  counter->DeleteChangeSource(ChangeSource::View);
  EXPECT_EQ(counter->Shown, 5);
  counter->DeleteChangeSource(ChangeSource::FlyAnim);
  EXPECT_EQ(counter->Shown, 2);
}

TEST_F(ComponentsTest, EffectsHideThemselvesAfterTheirEnd) {
  Node* effect = Object->AddChild("effect");
  effect->SetActive(false);
  auto* callback = effect->AddComponent<ParticleCallback>();
  callback->Ps = effect->AddComponent<Engine::Particles>();
  auto* view = Object->AddComponent<StateParticleView>();
  // The empty first entry puts the effect at index 1.
  view->Callbacks = {nullptr, callback};
  std::string heard;
  // Index 5 lies beyond the two entries. There is no effect to wait for, so the action runs within
  // the call.
  view->Play(5, [&] { heard += "at once "; });
  EXPECT_EQ(heard, "at once ");
  // The action notes whether the effect is still active, which fixes the order: first the
  // callback, then the hiding.
  view->Play(1, [&] { heard += effect->IsActive() ? "before hiding" : "after"; });
  Step(0.1);
  Step(0.1);
  EXPECT_EQ(heard, "at once before hiding");
  EXPECT_FALSE(effect->IsActive() || Object->IsActive());
}

TEST_F(ComponentsTest, CoversCountTheirRequests) {
  Object->SetActive(false);
  auto* cover = Object->AddComponent<PopupFullScreenCover>();
  cover->Show();
  cover->Show();
  Step(0.5);
  // Two requests are open, so one Hide leaves the cover up however much time passes.
  cover->Hide();
  Step(0.5);
  EXPECT_TRUE(Object->IsActive());
  cover->Hide();
  Step(0.2);
  EXPECT_FALSE(Object->IsActive());
  // A surplus Hide must not push the count below zero, or the following Show would bring it back
  // to zero and leave the cover hidden.
  cover->Hide();
  cover->Show();
  EXPECT_TRUE(Object->IsActive());
}

TEST(FrameworkComponents, LetDownloadsReadPictures) {
  RegisterFrameworkComponents();
  auto& decoder = Foundation::ITextureDecoder::Current();
  const auto red = Engine::PictureFile::WritePng(Engine::Pixels::Filled(3, 2, 0xFF0000FF));
  const auto picture = decoder.Decode(red);
  ASSERT_NE(picture, nullptr);
  EXPECT_EQ(picture->Width(), 3);
  // Bytes that are no picture give null, not an exception.
  EXPECT_EQ(decoder.Decode("no picture"), nullptr);
}

class TemplatesTest : public testing::Test {
 protected:
  static void SetUpTestSuite() {
    Engine::RegisterEngineComponents();
    const std::filesystem::path package = std::filesystem::path(testing::TempDir()) / "widgets";
    // For the mask a bare node is enough; the toast needs the child tips_text with a TextView,
    // which the last test looks up.
    Engine::Files::WriteSafely(package / "templates/framework/FullScreenClickMask.json", "{}");
    Engine::Files::WriteSafely(package / "templates/framework/Tips.json",
                               R"({"children": {"tips_text": {"TextView": ""}}})");
    Engine::Folders::SetPackage(package);
  }
};

TEST_F(TemplatesTest, TouchesStayBlockedUntilTheLastHide) {
  FullScreenClickMask& mask = *FullScreenClickMask::Instance();
  const Node* object = mask.Owner()->Child(0);
  EXPECT_FALSE(object->IsActive());
  // A Hide without a Show must not count. Counted as -1, it would leave 0 after two shows and one
  // hide, and the mask would be gone too early.
  mask.Hide();
  mask.Show();
  mask.Show();
  mask.Hide();
  EXPECT_TRUE(object->IsActive());
  mask.Hide();
  EXPECT_FALSE(object->IsActive());
  // Both timed requests run out within the 0.5 seconds, and each has to take back its own count.
  for (int i = 0; i < 2; ++i) mask.ShowFor(0.4f);
  Step(0.5);
  Step(0.1);
  EXPECT_FALSE(object->IsActive());

  Engine::Screen::Instance().SetPixelSize(2000, 1000);
  LayoutControl::Fit();
  mask.Show();
  // 2000 by 1000 pixels are 39 by 19.5 units, so the scale is 3900 by 1950. No frame runs in
  // between: the size must be right when Show returns.
  EXPECT_EQ(object->LocalScale(), LayoutControl::GetScreenSize() * 100) << "in a window of another shape, too";
  mask.Hide();
  Engine::Screen::Instance().SetPixelSize(1170, 2532);
  LayoutControl::Fit();
}

TEST_F(TemplatesTest, ANewToastTakesThePlaceOfTheLast) {
  TipsManager& tips = *TipsManager::Instance();
  // A toast asked for before Init is dropped, not kept for later.
  tips.ShowTips("early", 2);
  tips.Init();
  Step(0);
  const Engine::TextView* text = nullptr;
  // Gives an empty string both when there is no toast and when it is inactive.
  const auto shown = [&]() -> std::string {
    for (const Engine::Scene* scene : {Engine::SceneLoader::Kept()}) {
      const Node* toast = scene->FindRoot("Tips");
      text = toast && toast->IsActive() ? toast->Find("tips_text")->Get<Engine::TextView>() : nullptr;
    }
    return text ? text->Text() : "";
  };
  EXPECT_EQ(shown(), "");
  tips.ShowTips("A", 2);
  Step(1);
  tips.ShowTips("B", 2);
  // Now 2.5 seconds after A began. A's 2 seconds ended at 2, which must not take B away; B lasts
  // until 3 and is gone at 3.1.
  Step(1.5);
  EXPECT_EQ(shown(), "B");
  Step(0.6);
  EXPECT_EQ(shown(), "");
}

}  // namespace
}  // namespace Framework
