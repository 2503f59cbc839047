/*
 * Tests the popup manager's stack: pushing, hiding, showing again, closing, reuse and fitting to
 * the window. Three popup classes write a letter for each hook into one shared string, so a test
 * can compare the exact order of calls across popups. Actions hung into the hooks let the tests
 * push and pop from inside the manager's own work. The manager outlives each test, so the fixture
 * resets the classes' switches, empties the stack and watches the fault log.
 */
#include <gtest/gtest.h>

#include "engine/asset/Catalogue.h"
#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/draw/Screen.h"
#include "engine/draw/SpriteView.h"
#include "engine/input/BoxArea.h"
#include "engine/scene/Node.h"
#include "engine/template/ComponentTypes.h"
#include "framework/layout/LayoutControl.h"
#include "framework/popup/PopupBaseV2.h"
#include "framework/popup/PopupManager.h"
#include "support/FaultRecorder.h"

namespace Framework {
namespace {

using Engine::Node;

// Entries look like "Aw ": the popup's name, the hook's letter, a space.
std::string Heard;

// Passed in by the pusher and filled in by the popup; the pusher reads it in the close action.
struct Choice {
  int Answer = 0;
};

// Notes its hooks; actions may be hung into them.
template <int Number>
class NotedPopup : public PopupBaseV2<Choice> {
 public:
  static inline std::string Name;
  // Set by OnInit and not cleared when the popup is destroyed, so a test that expects destruction
  // holds a Ref instead. Each Number has its own set of these statics.
  static inline NotedPopup* Latest = nullptr;
  static inline bool MayLieOnOthers = true;
  static inline bool IsReusable = true;
  static inline bool FillsWindow = false;
  static inline std::function<void(NotedPopup&)> AtInit, AtWillAppear, AtAppear, AtWillDisappear;

  bool CanBeOnTopOfOtherPopup() const override { return MayLieOnOthers; }
  bool CanBeReusable() const override { return IsReusable; }
  bool CanFitAnew() const override { return !FillsWindow; }
  float CoverAlphaNow() const { return cover->Alpha(); }

  // The word template is needed because the builder's type depends on Number.
  static void Describe(Engine::TypeBuilder<NotedPopup>& type) { type.template Base<PopupBase>(); }

 protected:
  void OnInit() override {
    // Comes before the action, so the popup is known even when the action throws.
    Latest = this;
    Note("i", AtInit);
  }
  void WillAppear() override { Note("w", AtWillAppear); }
  void DidAppear() override { Note("a", AtAppear); }
  void WillDisappear() override { Note("-", AtWillDisappear); }
  void DidDisappear() override { Heard += Name + "d "; }
  void OnFinish() override { Heard += Name + "f "; }

 private:
  void Note(const char* what, const std::function<void(NotedPopup&)>& action) {
    // The note is written before the action runs, so whatever the action causes is listed after
    // it.
    Heard += Name + what + " ";
    if (action) action(*this);
  }
};
using PopupA = NotedPopup<0>;
using PopupB = NotedPopup<1>;
using PopupC = NotedPopup<2>;

// PopupA becomes A by dropping the first five letters. PopupC answers with a folder in front, and
// its template must still be found as C.
struct Paths : ITemplatePathProvider {
  std::string GetTemplatePath(const std::string& popupClass) override {
    if (popupClass == "PopupC") return "Assets/AddressableResources/C";
    if (popupClass.empty()) throw std::out_of_range("unknown");
    return popupClass.substr(5);
  }
};

class PopupTest : public testing::Test {
 protected:
  static void SetUpTestSuite() {
    Engine::RegisterEngineComponents();
    Engine::ComponentTypes::Register<PopupA>("PopupA");
    Engine::ComponentTypes::Register<PopupB>("PopupB");
    Engine::ComponentTypes::Register<PopupC>("PopupC");
    const std::filesystem::path package = std::filesystem::path(testing::TempDir()) / "popups";
    for (const std::string name : {"A", "B", "C"}) {
      // The cover has a touch area, which lets IsTouchable tell from its input layer whether a
      // popup takes input.
      Engine::Files::WriteSafely(package / "templates" / (name + ".json"),
                                 R"({"Popup)" + name + R"(": {"Cover": "cover", "ContentTransform": "content"},
        "children": {"cover": {"SpriteView": {}, "BoxArea": [50, 50]}, "content": {}}})");
    }
    Engine::Folders::SetPackage(package);
  }

  void SetUp() override {
    // The manager is given a pointer to a member of this fixture, so each test has to hand over
    // its own.
    Manager.Init(&Provider);
    Reset<PopupA>("A");
    Reset<PopupB>("B");
    Reset<PopupC>("C");
    // Lets work left from an earlier test run first; its notes are then thrown away.
    Step(0);
    Heard.clear();
  }
  void TearDown() override {
    Manager.PopAll();
    // Closings that wait for a later frame finish here, while the provider and the recorder still
    // exist.
    Step(1);
  }

  template <class T>
  static void Reset(const char* name) {
    T::Name = name;
    T::MayLieOnOthers = T::IsReusable = true;
    T::FillsWindow = false;
    T::AtInit = T::AtWillAppear = T::AtAppear = T::AtWillDisappear = nullptr;
  }
  static void Step(double seconds) { Engine::FrameLoop::Instance().Step(seconds); }
  static std::string Take() { return std::exchange(Heard, ""); }
  static int OrderOf(const Engine::Component* popup) { return popup->Owner()->Get<Engine::SortingGroup>()->Order(); }
  static bool IsTouchable(const Engine::Component* popup) {
    return popup->Owner()->Find("cover")->GetInputLayer() == Engine::InputLayer::Default;
  }

  Paths Provider;
  PopupManager& Manager = PopupManager::Instance();
  TestSupport::FaultRecorder Log;
};

TEST_F(PopupTest, BecomesSmallerWhereAWindowIsTooLowForIt) {
  Engine::Node* frame = nullptr;
  // The button of 1 by 1 sits on the upper corner of an 8 by 14 frame, so the popup reaches from
  // -7 to 7.5. The overhang has to be counted, not just the frame.
  PopupA::AtInit = [&](PopupA& popup) {
    if (frame) return;
    frame = popup.Owner()->Find("content");
    frame->SetLocalPosition({0, 1});
    frame->GetOrAdd<Engine::SpriteView>()->SetSize({8, 14});
    auto* close = frame->AddChild("close");
    close->SetLocalPosition({4, 7});
    close->AddComponent<Engine::BoxArea>()->SetSize({1, 1});
  };
  for (const int height : {1030, 2532}) {
    Engine::Screen::Instance().SetPixelSize(960, height);
    LayoutControl::Fit();
    // Otherwise the hook would return early and keep the frame of the popup made for the previous
    // window.
    frame = nullptr;
    Manager.Push<PopupA>();
    const float first = frame->LocalScale().X;
    Step(1);
    const float scale = frame->LocalScale().X;
    // The bounce starts at 1.03 times the final scale, also when that has been reduced.
    EXPECT_FLOAT_EQ(first, scale * 1.03f) << "the bounce begins beside its own scale";
    const float top = frame->ToWorld({0, 7.5f}).Y;
    const float bottom = frame->ToWorld({0, -7}).Y;
    if (height == 1030) {
      EXPECT_LT(scale, 0.9f);
      EXPECT_LE(top, LayoutControl::GetFreeArea().Top() + 0.001f);
      EXPECT_GE(bottom, LayoutControl::GetFreeArea().Y - 0.001f);
    } else {
      EXPECT_EQ(scale, 1);
      // At full size the top is the frame's own height of 1 plus 7.5.
      EXPECT_EQ(top, 8.5f);
    }
    Manager.PopAll();
    EXPECT_EQ(frame->LocalPosition(), Engine::Vec2(0, 1)) << "it is put back for the next time";
  }
  Engine::Screen::Instance().SetPixelSize(1170, 2532);
  LayoutControl::Fit();
}

TEST_F(PopupTest, FollowsAWindowThatChangesOrKeepsItsPageUntilItIsClosed) {
  Engine::Node* camera = Engine::Node::Create("camera");
  camera->AddComponent<LayoutControl>();
  PopupA::AtInit = [](PopupA& popup) { popup.Owner()->Find("content")->GetOrAdd<Engine::BoxArea>()->SetSize({8, 22}); };
  Manager.Push<PopupA>();
  Step(0.1);
  Take();
  Engine::Screen::Instance().SetPixelSize(2000, 1000);  // 19.5 units high
  // No time passes in these frames, so it is the new window and not the clock that completes the
  // entrance.
  Step(0);
  Step(0);
  EXPECT_EQ(Take(), "Aa ") << "what waits for its entrance goes on";
  const Engine::Node& content = *PopupA::Latest->Owner()->Find("content");
  // 22 units do not fit into a window 19.5 high, so the content is reduced to exactly the free
  // height.
  EXPECT_NEAR(content.LocalScale().Y * 22, LayoutControl::GetFreeArea().Height, 0.001f);
  Engine::Screen::Instance().SetPixelSize(1170, 2532);
  Step(0);
  Step(0);
  EXPECT_EQ(content.LocalScale(), Engine::Vec2(1, 1));

  // This popup cannot be fitted anew, so the layout keeps its height of 25.32 and widens the view
  // to 2 * 25.32 = 50.64 in the window of two to one. The change to 19.5 waits for the closing.
  PopupB::FillsWindow = true;
  Manager.Push<PopupB>();
  Engine::Screen::Instance().SetPixelSize(2000, 1000);
  Step(1);
  EXPECT_FLOAT_EQ(LayoutControl::GetScreenSize().Y, 25.32f);
  EXPECT_FLOAT_EQ(LayoutControl::GetScreenSize().X, 50.64f) << "all of it is in sight";
  Manager.PopAll();
  Step(0);
  EXPECT_FLOAT_EQ(LayoutControl::GetScreenSize().Y, 19.5f);
  camera->DestroyNow();
  Engine::Screen::Instance().SetPixelSize(1170, 2532);
  LayoutControl::Fit();
}

TEST_F(PopupTest, FadesAndBouncesInAndIsClosedWithItsAnswer) {
  auto choice = std::make_shared<Choice>();
  int answer = 0;
  Manager.Push<PopupA>(choice, [&] { answer = choice->Answer; });
  EXPECT_EQ(Take(), "Ai Aw ");
  PopupA* popup = PopupA::Latest;
  EXPECT_EQ(popup->CoverAlphaNow(), 0);
  Step(0.21);
  EXPECT_EQ(Take(), "");
  // The entrance ends between 0.21 and 0.22 seconds, while the cover goes on fading until 0.8.
  Step(0.01);
  EXPECT_EQ(Take(), "Aa ");
  EXPECT_EQ(popup->Owner()->Find("content")->LocalScale(), Engine::Vec2(1, 1));
  Step(0.13);
  EXPECT_FLOAT_EQ(popup->CoverAlphaNow(), 0.8f);
  popup->Param()->Answer = 7;
  Manager.Pop(popup);
  // Pop runs the three hooks and the close action before it returns, and the node is inactive by
  // then.
  EXPECT_EQ(Take(), "A- Ad Af ");
  EXPECT_EQ(answer, 7);
  EXPECT_FALSE(popup->Owner()->IsActive());

  Manager.Push<PopupA>();
  EXPECT_EQ(PopupA::Latest, popup) << "closed popups are used again";
  // A reused popup must not keep the parameter of its last showing.
  EXPECT_EQ(popup->Param(), nullptr);
  EXPECT_EQ(OrderOf(popup), 1);

  Manager.Pop(popup);
  Engine::Screen::Instance().SetPixelSize(2000, 1000);
  LayoutControl::Fit();
  Manager.Push<PopupA>();
  EXPECT_NE(PopupA::Latest, popup) << "but in a window of another shape they are made anew";
  Engine::Screen::Instance().SetPixelSize(1170, 2532);
  LayoutControl::Fit();
  EXPECT_TRUE(Log.Faults().empty());
}

TEST_F(PopupTest, HidesTheOneBelowAndShowsItAgain) {
  Manager.Push<PopupA>();
  Step(1);
  PopupA* below = PopupA::Latest;
  Take();
  Manager.Push<PopupB>();
  // The new one is prepared first and the old one hidden after it. Its cover starts at full
  // strength, since the old cover vanishes at the same moment.
  EXPECT_EQ(Take(), "Bi Bw A- Ad ");
  EXPECT_EQ(OrderOf(PopupB::Latest), 2);
  EXPECT_FLOAT_EQ(PopupB::Latest->CoverAlphaNow(), 0.8f) << "no flicker between two popups";
  EXPECT_TRUE(IsTouchable(PopupB::Latest));
  EXPECT_FALSE(IsTouchable(below));
  Step(1);
  Take();
  Manager.Pop<PopupB>();
  // The one below comes back without an entrance: both of its hooks follow within the same call.
  EXPECT_EQ(Take(), "B- Bd Bf Aw Aa ");
  EXPECT_FLOAT_EQ(below->CoverAlphaNow(), 0.8f);
  EXPECT_TRUE(IsTouchable(below));

  Manager.Push<PopupB>();
  Take();
  Manager.Pop(below);
  // Its hiding hooks already ran when B covered it, so the finish is the one note left.
  EXPECT_EQ(Take(), "Af ") << "a hidden one ends at once, and nothing is shown again";
  EXPECT_TRUE(Log.Faults().empty());
}

TEST_F(PopupTest, OneThatLiesOnNoOthersClosesThem) {
  PopupB::MayLieOnOthers = false;
  int closed = 0;
  Manager.Push<PopupA>(nullptr, [&] { ++closed; });
  Manager.Push<PopupB>();
  // The popup below is not closed during the push but in a later frame.
  EXPECT_EQ(closed, 0);
  Step(1);
  EXPECT_EQ(closed, 1);
  Take();
  Manager.Pop<PopupB>();
  EXPECT_EQ(Take(), "B- Bd Bf ");
}

// B's show ends inside its hiding, which closes it there and then.
TEST_F(PopupTest, MayBeClosedWhileItIsBeingHidden) {
  PopupB::MayLieOnOthers = false;
  PopupB::IsReusable = false;
  Manager.Push<PopupB>();
  // The popup is not reusable and will be destroyed, which this reference shows by turning empty.
  Engine::Ref<PopupB> popup = PopupB::Latest;
  Take();
  Manager.Push<PopupC>();
  // C arrives during B's entrance, so that is ended first: B's appearance is noted before its
  // hiding.
  EXPECT_EQ(Take(), "Ci Cw Ba B- Bd Bf ");
  Step(1);
  EXPECT_FALSE(popup);
  Manager.Pop<PopupC>();
  EXPECT_TRUE(Log.Faults().empty());
}

TEST_F(PopupTest, HooksMayPushAndPop) {
  // Closes the popup before it has appeared. The hooks still come in full and in order, so code
  // that pairs appearing with disappearing can rely on it.
  PopupA::AtWillAppear = [&](PopupA& popup) { Manager.Pop(&popup); };
  Manager.Push<PopupA>();
  EXPECT_EQ(Take(), "Ai Aw Aa A- Ad Af ");
  EXPECT_FALSE(PopupA::Latest->Owner()->IsActive());

  PopupA::AtWillAppear = nullptr;
  PopupA::AtAppear = [&](PopupA&) { Manager.Push<PopupB>(); };
  Manager.Push<PopupA>();
  Step(1);
  // Must be cleared before B is popped, as A would appear again and push another B.
  PopupA::AtAppear = nullptr;
  EXPECT_GT(OrderOf(PopupB::Latest), OrderOf(PopupA::Latest));
  EXPECT_TRUE(IsTouchable(PopupB::Latest));
  Step(1);
  Manager.Pop<PopupB>();
  EXPECT_TRUE(PopupA::Latest->Owner()->IsActive());
  EXPECT_TRUE(Log.Faults().empty());
}

TEST_F(PopupTest, MayCloseTheOneThatIsPushedOverIt) {
  for (auto* hook : {&PopupA::AtAppear, &PopupA::AtWillDisappear}) {
    *hook = [&](PopupA&) {
      *hook = nullptr;
      if (PopupB::Latest) Manager.Pop<PopupB>();
    };
    // Tells the hook whether B has been pushed in this round; a value from the first round would
    // mislead the second.
    PopupB::Latest = nullptr;
    Manager.Push<PopupA>();
    // No frame lies between the two pushes, so A is still entering and this push itself brings on
    // both its appearance and its hiding.
    Manager.Push<PopupB>();
    Step(1);
    // Whichever hook closed B, A must end up visible and touchable, not stay hidden under a popup
    // that is gone.
    EXPECT_TRUE(PopupA::Latest->Owner()->IsActive());
    EXPECT_TRUE(IsTouchable(PopupA::Latest));
    EXPECT_FALSE(PopupB::Latest->Owner()->IsActive());
    Manager.PopAll();
    Step(1);
  }
  EXPECT_TRUE(Log.Faults().empty());
}

TEST_F(PopupTest, TheOneBelowStaysHiddenWhenAnotherTakesTheClosedOnesPlace) {
  Manager.Push<PopupA>();
  Step(1);
  const PopupA* below = PopupA::Latest;
  // The close action pushes C while B is being closed, before A's turn to come back.
  Manager.Push<PopupB>(nullptr, [&] { Manager.Push<PopupC>(); });
  Step(1);
  Manager.Pop<PopupB>();
  // A has to stay hidden now that C lies over it, and returns once C is popped.
  EXPECT_FALSE(below->Owner()->IsActive());
  Step(1);
  Manager.Pop<PopupC>();
  EXPECT_TRUE(below->Owner()->IsActive());
  EXPECT_TRUE(Log.Faults().empty());
}

TEST_F(PopupTest, AFailedPushLeavesNothingBehind) {
  Manager.Push<PopupA>();
  Step(1);
  // PopupB expects a Choice, so a parameter of another type is refused with an exception, and A
  // stays in view.
  EXPECT_THROW(Manager.Push<PopupB>(std::make_shared<int>(3)), std::invalid_argument);
  EXPECT_TRUE(PopupA::Latest->Owner()->IsActive());
  Take();
  // B never got onto the stack, so this does nothing and leaves no note.
  Manager.Pop<PopupB>();
  Manager.Pop<PopupA>();
  EXPECT_EQ(Take(), "A- Ad Af ");
}

TEST_F(PopupTest, FailuresOfHooksAndCloseActionsAreLogged) {
  PopupA::AtInit = [](PopupA&) { throw std::runtime_error("no picture"); };
  // Both callbacks throw. Neither exception reaches the caller of Push or Pop: the popup opens and
  // closes as usual, and each failure becomes one entry in the fault log.
  Manager.Push<PopupA>(nullptr, [] { throw std::runtime_error("gone"); });
  Step(1);
  Manager.Pop<PopupA>();
  EXPECT_EQ(Log.Faults(), (std::vector<std::string>{"Popup - PopupA OnInit 函数执行异常|no picture|P2",
                                                    "Popup - Push<PopupA> CloseAction执行异常|gone|P2"}));
  PopupA::AtInit = nullptr;
  // After the failures the same class can be pushed again and is shown.
  Manager.Push<PopupA>();
  EXPECT_TRUE(PopupA::Latest->Owner()->IsActive());
}

}  // namespace
}  // namespace Framework
