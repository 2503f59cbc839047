// The start of the game, whatever fails on the way.

#include <gmock/gmock.h>

#include "app/start/LaunchList.h"
#include "engine/scene/SceneLoader.h"
#include "framework/settings/ApplicationSwitchManager.h"
#include "kit/scenes/SceneActions.h"
#include "support/FaultRecorder.h"
#include "support/WholeGame.h"
#include "uikit/screen/_Global.h"

using testing::Contains;
using testing::HasSubstr;

namespace {

struct FailingModule : Framework::LaunchModule {
  FailingModule() : LaunchModule("FailingModule") {}
  Engine::Routine Launch() override {
    // The co_return below is never reached, but it makes Launch a coroutine, so the exception
    // arises inside the routine's body and not in a plain call.
    throw std::runtime_error("no adverts");
    co_return;
  }
};

[[noreturn]] void Fail() { throw std::runtime_error("a fault"); }

}  // namespace

TEST(StartTest, ThePlayerGetsHomeWhateverFails) {
  using App::LaunchList;
  TestSupport::WholeGame game;
  // The failing entries are added before Start. "Last" stands behind "FailingEnd" in the same
  // list, so reached is 1 only if the list goes on after a fault.
  LaunchList::Purchases.push_back({"FailingManager", Fail});
  LaunchList::AfterLaunch.push_back({"FailingEnd", Fail});
  LaunchList::MakeAdverts = [] { return std::make_shared<FailingModule>(); };
  int reached = 0;
  LaunchList::AfterLaunch.push_back({"Last", [&] { ++reached; }});

  std::vector<std::string> errors;
  const Engine::Log::Sink sink = [&](const Engine::Log::Entry& entry) { errors.push_back(entry.Text); };
  Engine::Log::AddSink(sink);
  TestSupport::FaultRecorder recorder;
  game.Start();
  Engine::Log::RemoveSink(sink);

  // A fault of a list entry reaches the recorder as name and text with a bar between them, while
  // the failure of the module is looked for in the log.
  EXPECT_THAT(recorder.Faults(), Contains(HasSubstr("FailingManager|a fault")));
  EXPECT_THAT(recorder.Faults(), Contains(HasSubstr("FailingEnd|a fault")));
  EXPECT_THAT(errors, Contains(HasSubstr("no adverts in FailingModule")));
  EXPECT_EQ(reached, 1);
  EXPECT_NE(Engine::SceneLoader::Find(App::SceneActions::HomeSceneName), nullptr);
  EXPECT_GT(UiKit::_Global::CanvasHeight(), 0);  // else no picture would know that it has left the screen
}
