/*
 * Follows LaunchManager as it starts modules by their dependencies, and LaunchLog as it tells what
 * kind of start this is. Test modules write their names to the manager's log when they begin, and
 * the fixture receives the launch reports by being the current ILaunchReports. Modules without a
 * wait finish inside Start(), while the others need the frame loop to be stepped.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/base/FrameLoop.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"
#include "foundation/system/QVFConstants.h"
#include "framework/data/launch/ILaunchReports.h"
#include "framework/data/launch/LaunchLog.h"
#include "framework/data/launch/LaunchManager.h"
#include "support/TestFolder.h"

using namespace Framework;
using testing::ElementsAre;

namespace {

using Names = std::vector<std::string>;

// Notes its start, then waits some frames and finishes, or fails.
class Step : public LaunchModule {
 public:
  Step(std::string uid, Names& log, int frames = 0, bool runOnMainThread = true)
      : LaunchModule(std::move(uid), runOnMainThread), _log(log), _frames(frames) {}
  bool Fails = false;

 protected:
  // Without frames to wait for, this runs to its end at once. A failing step throws instead of
  // calling Finish and has to end in the state Fail.
  Engine::Routine Launch() override {
    _log.push_back(Uid());
    for (int i = 0; i < _frames; ++i) co_await Engine::NextFrame();
    if (Fails) throw std::runtime_error("broken");
    Finish();
  }

 private:
  Names& _log;
  int _frames;
};

class Manager : public LaunchManager {
 public:
  Names Log;
  // Returns a plain pointer for use as a dependency; the manager's Modules list keeps the step
  // alive.
  Step* Add(const char* uid, std::vector<LaunchModule*> dependencies = {}, int frames = 0, bool onMain = true) {
    auto step = std::make_shared<Step>(uid, Log, frames, onMain);
    step->DependentModules = std::move(dependencies);
    Modules.push_back(step);
    return step.get();
  }

 protected:
  void BeforeLaunch() override {
    Log.push_back("before");
    // An exception from this hook must not keep the modules from starting.
    throw std::runtime_error("does not matter");
  }
  void AfterLaunch() override { Log.push_back("after"); }
};

class LaunchTest : public testing::Test, public ILaunchReports {
 protected:
  void Send(const std::string& event, const Engine::Value::Object& fields) override {
    // The report of the total has no module name, so its text shows two spaces in a row.
    Reports.push_back(event + " " + fields.GetOr("module_name", "").ToText() + " " + fields.At("user_status").ToText());
  }

  LaunchTest() {
    Restart();
    ILaunchReports::SetCurrent(this);
  }
  ~LaunchTest() override { Forget(); }
  static void Forget() {
    LaunchLog::Reset();
    Foundation::QVPreferences::Reset();
    Foundation::QVFAppInfo::Reset();
  }
  // Plays a new start of the program. Preferences set before it still count afterwards, which the
  // test of the kinds of start builds on.
  static void Restart() {
    Forget();
    Foundation::QVFAppInfo::Init();
  }

  TestSupport::TestFolder Folder;
  Names Reports;
};

}  // namespace

TEST_F(LaunchTest, RunsModulesInTheOrderOfTheirDependencies) {
  Manager manager;
  // Added first but run last, so the order cannot come from the order of adding.
  Step* last = manager.Add("last");
  Step* slow = manager.Add("slow", {}, 2);
  Step* broken = manager.Add("broken", {slow});
  broken->Fails = true;
  last->DependentModules = {broken};
  // A module off the main thread starts before "slow", although it was added after it.
  manager.Add("first", {}, 0, false);

  manager.Start();
  // "slow" has begun and waits for its two frames, which holds back "broken" and with it "last".
  EXPECT_THAT(manager.Log, ElementsAre("before", "first", "slow"));
  EXPECT_FALSE(LaunchManager::AllDone());
  Engine::FrameLoop::Instance().StepFor(1);
  // A failed module releases those that depend on it, so "last" still runs and the launch comes to
  // an end.
  EXPECT_THAT(manager.Log, ElementsAre("before", "first", "slow", "broken", "last", "after"));
  EXPECT_EQ(broken->State(), LaunchState::Fail);
  EXPECT_EQ(last->State(), LaunchState::Success);
  EXPECT_TRUE(LaunchManager::AllDone());
  // The failed module sends no time of its own, but the total is still reported.
  EXPECT_THAT(Reports, ElementsAre("launch_module_time first first", "launch_module_time slow first",
                                   "launch_module_time last first", "launch_total_time  first"));
}

TEST_F(LaunchTest, EndsAtOnceWithoutModules) {
  Manager manager;
  manager.Start();
  // With nothing to wait for, the end is reached inside Start() without a single frame.
  EXPECT_THAT(manager.Log, ElementsAre("before", "after"));
}

TEST_F(LaunchTest, TellsTheKindOfStart) {
  EXPECT_EQ(LaunchLog::GetUserStatus(), "first");
  Foundation::QVPreferences::SetInt(Foundation::QVFConstants::KeyColdLaunchCount, 1);
  Restart();
  EXPECT_EQ(LaunchLog::GetUserStatus(), "normal");
  Restart();
  // The version is stored after the restart, so the status is worked out when it is asked for. An
  // older version than the running one makes it an upgrade.
  Foundation::QVPreferences::SetString("LaunchLogLastLoginVersion", "0.0.1");
  EXPECT_EQ(LaunchLog::GetUserStatus(), "upgrade");
}
