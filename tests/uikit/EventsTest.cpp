/*
 * Checks events that are shared by name in one global table, and variables that tell their
 * handlers about changes. Handlers write short marks into a common string, so the string shows who
 * was called, in which order and how often. The named events go through the static calls, which
 * find or make the table entry, while other tests use an event or variable object directly. Faults
 * thrown by handlers are collected by a recorder and compared as text.
 */
#include <gtest/gtest.h>

#include "engine/base/FrameLoop.h"
#include "support/FaultRecorder.h"
#include "uikit/events/QVEvent.h"
#include "uikit/events/ShareVariable.h"

namespace UiKit {
namespace {

using Engine::Action;
using Engine::Bind;

struct EventsTest : testing::Test {
  // The table outlives a test, so it is reset on both sides; a name left over from another test
  // would spoil the size checks and the type of a first use.
  EventsTest() { GlobalVariable::OnRuntimeInit(); }
  ~EventsTest() override { GlobalVariable::OnRuntimeInit(); }

  Action Says(std::string word) {
    // The handler holds the fixture's address, so it must not be raised after the test has ended.
    return [this, word] { Heard += word; };
  }

  std::string Heard;
  TestSupport::FaultRecorder Recorder;
};

// Can be reached in two ways, as a bound method and as a listener. The marks "h" and "l" tell
// which one was used.
struct Ear : Engine::Tracked, IShareEventListener<int> {
  explicit Ear(std::string& heard) : Heard(heard) {}
  void Hear(int value) { Heard += "h" + std::to_string(value); }
  void OnEventRaise(int value) override { Heard += "l" + std::to_string(value); }
  std::string& Heard;
};

TEST_F(EventsTest, TheNewestHandlerHearsFirstAndEachOnce) {
  const Action b = Says("b");
  QVEvent::Subscribe("Show", Says("a"));
  QVEvent::Subscribe("Show", b);
  // The same action again adds nothing: a, b, b, c gives "cba" and not "cbba".
  QVEvent::Subscribe("Show", b);
  QVEvent::Subscribe("Show", Says("c"));
  QVEvent::Raise("Show");
  EXPECT_EQ(Heard, "cba");
}

TEST_F(EventsTest, ANameIsGoneWithItsLastUser) {
  const Action only = Says("a");
  QVEvent::Subscribe("Show", only);
  // Loading counts as a use of the name. That is why the entry outlasts its only handler and goes
  // with the release.
  const auto held = GlobalVariable::Load<ShareEvent<>>("Show");
  QVEvent::UnSubscribe("Show", Says("never there"));
  QVEvent::UnSubscribe("Show", only);
  EXPECT_EQ(GlobalVariable::Internal_GetAll().size(), 1u);
  GlobalVariable::Release(held);
  EXPECT_TRUE(GlobalVariable::Internal_GetAll().empty());

  // The held event has already left the table but still works as an object. The raise below makes
  // a second event under the same name, and releasing the old one must not remove that entry.
  held->Subscribe(only);
  QVEvent::Raise("Show");  // a new event of that name
  GlobalVariable::Release(held);
  EXPECT_EQ(GlobalVariable::Internal_GetAll().size(), 1u);
  EXPECT_EQ(Heard, "");
  held->Raise();
  EXPECT_EQ(Heard, "a");
}

TEST_F(EventsTest, HandlersMayLeaveTakeOthersAndFailWhileItIsRaised) {
  const Action first = Says("1"), second = Says("2"), third = Says("3");
  Action failing;
  // Caught by reference, because the action has to name itself in order to unsubscribe.
  failing = [&] {
    Heard += "!";
    QVEvent::UnSubscribe("Show", failing);
    QVEvent::UnSubscribe("Show", second);
    QVEvent::Subscribe("Show", Says("later "));
    throw std::runtime_error("broken");
  };
  QVEvent::Subscribe("Show", first);
  QVEvent::Subscribe("Show", second);
  QVEvent::Subscribe("Show", third);
  QVEvent::Subscribe("Show", failing);
  QVEvent::Subscribe("Show", [&]() -> void { throw std::runtime_error("deaf"); });
  QVEvent::Raise("Show");
  // The deaf handler throws first, the failing one writes "!" and removes itself and second, then
  // third writes "3" and first "1". The handler added on the way waits for the next raise, where
  // it is the newest and comes first.
  EXPECT_EQ(Heard, "!31");
  EXPECT_EQ(Recorder.Faults(), (std::vector<std::string>{" - Invoke event Show failed with exception|deaf|P2",
                                                         " - Invoke event Show failed with exception|broken|P2"}));
  QVEvent::Raise("Show");
  EXPECT_EQ(Heard, "!31later 31");
}

TEST_F(EventsTest, TheLastHandlerMayTakeTheNameWithItAndRaiseAnew) {
  Action leaving;
  // Removing the only handler drops the name in the middle of its own raise. The nested raise then
  // reaches just the new handler, and the outer one must not call it a second time.
  leaving = [&] {
    QVEvent::UnSubscribe("Show", leaving);
    QVEvent::Subscribe("Show", Says("next"));
    QVEvent::Raise("Show");
  };
  QVEvent::Subscribe("Show", leaving);
  QVEvent::Raise("Show");
  EXPECT_EQ(Heard, "next");
}

TEST_F(EventsTest, AValueReachesThoseWhoWantItAfterTheOthers) {
  auto ear = std::make_unique<Ear>(Heard);
  ShareEvent<int> event("Score");
  event.Subscribe(Says("plain "));
  EXPECT_TRUE(event.Subscribe(ear.get()));
  EXPECT_FALSE(event.Subscribe(ear.get()));
  event.Subscribe(Bind(ear.get(), &Ear::Hear));
  event.Raise(7);
  // The handler without a value comes first although it is the oldest; those with a value follow,
  // again the newest first.
  EXPECT_EQ(Heard, "plain h7l7");

  Heard.clear();
  event.Raise(8, [&](const std::any& handler) {
    // The cast gives null for a handler of another kind, so the filter lets only this one listener
    // through.
    const auto* listener = std::any_cast<IShareEventListener<int>*>(&handler);
    return listener && *listener == ear.get();
  });
  EXPECT_EQ(Heard, "l8");

  Heard.clear();
  event.DelayRaise(1, 1);
  event.DelayRaise(1, 2);
  // A newly bound action equals the earlier one when object and method are the same.
  EXPECT_TRUE(event.UnSubscribe(Bind(ear.get(), &Ear::Hear)));
  ear.reset();  // gone without leaving
  // Half a second is too early for both raises. After two seconds in all each has come once, and
  // the ear that was destroyed while still subscribed is passed over.
  Engine::FrameLoop::Instance().Step(0.5);
  EXPECT_EQ(Heard, "");
  for (int i = 0; i < 3; ++i) Engine::FrameLoop::Instance().Step(0.5);
  EXPECT_EQ(Heard, "plain plain ");
}

TEST_F(EventsTest, ANameKeepsTheTypeOfItsFirstUse) {
  QVEvent::Subscribe<bool>("Page", [&](bool isShown) { Heard += isShown ? "shown" : "hidden"; });
  // Subscribing without a type joins the bool event that exists already, and is called without the
  // value.
  QVEvent::Subscribe("Page", Says("page "));
  QVEvent::Raise("Page", true);
  EXPECT_EQ(Heard, "page shown");
  EXPECT_THROW(QVEvent::Raise("Page", 1.5f), std::bad_cast);
  QVEvent::Raise("Plain");
  EXPECT_THROW(QVEvent::Subscribe<bool>("Plain", [](bool) {}), std::bad_cast);
  // Loading with the wrong type gives null, where subscribing and raising throw.
  EXPECT_EQ(GlobalVariable::Load<ShareEvent<bool>>("Plain"), nullptr);
}

TEST_F(EventsTest, AVariableTellsOnlyChangesAndBeforeItChanges) {
  ShareVariable<int> lives("Lives");
  lives.Subscribe([&](int value) { Heard += std::to_string(lives.Value()) + ">" + std::to_string(value) + " "; });
  // The first 0 equals the starting value and the second 5 repeats the first, so two of the four
  // calls are silent.
  for (const int value : {0, 5, 5, 4}) lives.SetValue(value);
  EXPECT_EQ(Heard, "0>5 5>4 ");

  FloatVariable progress;
  progress.Subscribe(Says("moved "));
  Heard.clear();
  // The step from 1.0 to 1.000001 is too small to count as a change, the one to 1.0001 is not: two
  // moves from three values.
  for (const float value : {1.0f, 1.000001f, 1.0001f}) progress.SetValue(value);
  EXPECT_EQ(Heard, "moved moved ");
}

}  // namespace
}  // namespace UiKit
