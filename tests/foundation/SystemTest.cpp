/*
 * Takes the app's system layer through several launches on a pretended device and checks what it
 * remembers: facts of the install, ids, and the lengths of sessions and days. A run ends by
 * dropping the singletons from memory, while the files in the folder carry over to the next. Time
 * comes from a clock that the tests move by hand, but the session timer takes real time. App
 * events are shared by all tests, so one that hides or quits the app brings it back before it
 * ends.
 */
#include <gtest/gtest.h>

#include <future>

#include "engine/base/Clock.h"
#include "engine/base/FrameLoop.h"
#include "engine/device/DeviceProfile.h"
#include "engine/device/StoredSettings.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/system/IDs.h"
#include "foundation/system/QVFAppInfo.h"
#include "foundation/system/QVFConstants.h"
#include "foundation/system/QVFSessionMgr.h"
#include "foundation/system/QVIDs.h"
#include "foundation/system/QVLifecycleManager.h"
#include "foundation/system/QVNativeBridge.h"
#include "support/FaultRecorder.h"
#include "support/TestFolder.h"

namespace Foundation {
namespace {

using Engine::AppEvents;

// Several runs of the app on one device, whose clock stands at 2024-03-05 20:00 UTC in a zone of UTC+05:30.
class SystemTest : public testing::Test {
 protected:
  static constexpr int64_t Day = 86'400'000;

  // Clock and profile have to be in place before NewRun, which starts the app on them.
  SystemTest() {
    Engine::Clock::SetCurrent(&Clock);
    Profile.Model = "Maker Phone 5";
    Profile.SettingsCountry = "de";
    NewRun();
  }
  ~SystemTest() override {
    EndRun();
    Engine::Clock::SetCurrent(nullptr);
  }

  // Nothing here tells the app that it ends, so this is as good as a kill: what is not in the
  // files by now is gone.
  void EndRun() {
    QVFSessionMgr::Reset();
    QVFAppInfo::Reset();
    QVPreferences::Reset();
    Engine::StoredSettings::Reset();
  }
  void NewRun() {
    EndRun();
    Engine::DeviceProfile::SetCurrent(Profile);
    QVFAppInfo::Init();
  }
  QVFSessionMgr& Sessions() { return *QVFSessionMgr::Instance(); }

  TestSupport::TestFolder Folder;
  // The offset of 19,800 s puts the local time at 01:30 of the next day, so UTC and local dates
  // differ from the start.
  Engine::SetClock Clock{1'709'668'800'000, 19'800};
  Engine::DeviceProfile Profile;
};

TEST_F(SystemTest, TheFirstRunFixesTheFactsOfTheInstall) {
  EXPECT_TRUE(QVFAppInfo::IsFirstLaunch());
  Sessions().Init();
  const std::string id = QVFAppInfo::GetUUid();
  EXPECT_EQ(id.size(), 36u);

  // Three days and an update later, the id and the first login stay as they were, while the app
  // version follows the profile.
  Clock.Milliseconds += 3 * Day;
  Profile.AppVersion = "2.0";
  NewRun();
  EXPECT_FALSE(QVFAppInfo::IsFirstLaunch());
  EXPECT_EQ(QVFAppInfo::GetUUid(), id);
  EXPECT_EQ(QVFAppInfo::GetAppVersion(), "2.0");
  EXPECT_EQ(QVFAppInfo::GetFirstLoginAppVersion(), "1.0.0");
  EXPECT_EQ(QVFAppInfo::GetFirstLoginDateTime(), "2024-03-05T20:00:00Z");
  EXPECT_EQ(QVFAppInfo::GetFirstLoginTimeStamp(), 1'709'668'800'000);
  EXPECT_EQ(QVFAppInfo::GetVersionCode(), 1);
}

TEST_F(SystemTest, TheCountryIsKeptOnceItIsKnown) {
  std::string source;
  EXPECT_EQ(QVFAppInfo::GetOriginalCountryCodeBySimThenSettings(source), "de");
  EXPECT_EQ(source, "setting");
  // A SIM that turns up later is seen by the direct question, but the first answer and its source
  // were stored and win.
  Profile.SimCountry = "fr";
  NewRun();
  EXPECT_EQ(QVFAppInfo::GetCountryCodeFromSim(), "fr");
  EXPECT_EQ(QVFAppInfo::GetOriginalCountryCodeBySimThenSettings(source), "de");
  EXPECT_EQ(source, "setting");
}

TEST_F(SystemTest, DeviceFactsComeFromTheProfile) {
  EXPECT_EQ(QVFAppInfo::GetDeviceBrand(), "Maker");
  EXPECT_EQ(QVFAppInfo::GetDeviceModel(), "Phone 5");
  EXPECT_EQ(QVFAppInfo::GetDeviceType(), "phone");
  // 19,800 s are 5.5 hours; the short form cuts them to whole hours.
  EXPECT_EQ(QVFAppInfo::GetTimeZone(), "+5");
  EXPECT_EQ(QVFAppInfo::GetTimeZoneOffset(), 19'800);
  // Without a space the model stays unknown, while the brand ends at the hyphen.
  Profile.Model = "Phone-5";
  Profile.ScreenDpi = 0;
  Profile.OperatingSystem = "Android OS 13 / API-33 (TP1A)";
  Profile.Language = Engine::SystemLanguage::ChineseTraditional;
  Profile.Network = Engine::NetworkKind::None;
  NewRun();
  EXPECT_EQ(QVFAppInfo::GetDeviceBrand(), "Phone");
  EXPECT_EQ(QVFAppInfo::GetDeviceModel(), "unknown");
  EXPECT_EQ(QVFAppInfo::GetDeviceType(), "pad");
  EXPECT_EQ(QVFAppInfo::GetOSVersion(), "13");
  EXPECT_EQ(QVFAppInfo::GetSystemLanguageInISOCode(), "zh-hk");
  EXPECT_EQ(QVFAppInfo::GetNetworkReachabilityType(), 2);
}

TEST_F(SystemTest, TheTimeZoneIsRightInTheHourThatComesTwice) {
  struct AutumnClock : Engine::SetClock {
    using SetClock::SetClock;
    // The change comes at 03:00 local time, which becomes 02:00, so the hour from 02:00 occurs
    // with both offsets. The UTC time tells them apart: one millisecond before the change the zone
    // is +2, at the change it is +1.
    int LocalOffsetSeconds(int64_t utcSeconds) const override { return utcSeconds < 1'729'990'800 ? 7200 : 3600; }
  } clock(1'729'990'800'000 - 1);
  Engine::Clock::SetCurrent(&clock);
  EXPECT_EQ(QVFAppInfo::GetTimeZone(), "+2");
  EndRun();
  clock.Milliseconds += 1;
  EXPECT_EQ(QVFAppInfo::GetTimeZone(), "+1");
}

TEST_F(SystemTest, TheBridgeRefusesOtherThreadsAndNamesTheCall) {
  const auto message = [] {
    try {
      QVNativeBridge::CallAndroidJavaStaticFunc("Some.Class", "member");
    } catch (const std::exception& error) {
      return std::string(error.what());
    }
    return std::string();
  };
  // Run on another thread, the call is refused; the same call on this thread gets as far as
  // finding no such class.
  const std::string refused = std::async(std::launch::async, message).get();
  EXPECT_TRUE(refused.starts_with("[线程错误] CallAndroidJavaStaticFunc")) << refused;
  EXPECT_TRUE(refused.ends_with("Name = Some.Class::member")) << refused;
  EXPECT_EQ(message(), "The native side has no Some.Class");
  // Without the app info even this thread is refused, with the same text.
  QVFAppInfo::Reset();
  EXPECT_EQ(message(), refused);
  TestSupport::FaultRecorder recorder;
  EXPECT_EQ(QVFAppInfo::GetAndroidSDKAPILevel(), 0);
  EXPECT_TRUE(recorder.Faults().at(0).starts_with("QVAppInfo - GetAndroidSDKAPILevel Failed|"));
}

TEST_F(SystemTest, TheUserIdCanOnlyBeSetBeforeTheIdentifiersStart) {
  QVIDs::Init();
  // Comes after Init and is ignored, so a generated id of 36 characters is used instead.
  IDs::Instance().SetCUID("late");
  const std::string id = QVIDs::GetCUID();
  EXPECT_EQ(id.size(), 36u);
  EXPECT_EQ(QVIDs::GetCUIDType(), "UUID");
  EXPECT_EQ(QVIDs::GetCUIDCode(), "NOT_ERR");
  EXPECT_EQ(QVIDs::GetGAIDCode(), "NOT_GOT");
  Profile.AdvertisingId = "ad-id";
  NewRun();
  EXPECT_EQ(QVIDs::GetCUIDType(), "GAID");
  EXPECT_EQ(QVFAppInfo::GenerateCustomerUserId(), "ad-id");
  EXPECT_THROW(ToCUIDType("gaid"), std::invalid_argument);
}

TEST_F(SystemTest, LifecycleActionsRunAtOnceOrInTheNextFrame) {
  TestSupport::FaultRecorder recorder;
  std::string trace;
  QVLifecycleManager& lifecycle = QVLifecycleManager::Instance();
  // An upper-case letter means that the action was told the game scene is showing. L comes with
  // the next frame and N within the call, although the later one is added first.
  const QVLifecycleManager::Action later = [&](bool isInGame) { trace += isInGame ? "L" : "l"; };
  const QVLifecycleManager::Action atOnce = [&](bool isInGame) { trace += isInGame ? "N" : "n"; };
  const QVLifecycleManager::Action fails = [](bool) { throw std::runtime_error("no"); };
  lifecycle.AddApplicationToBackgroundOnMainThreadAction(later);
  lifecycle.AddApplicationToBackgroundOnCurrentThreadAction(atOnce);
  lifecycle.AddApplicationToForegroundOnCurrentThreadAction(fails);
  lifecycle.AddApplicationToForegroundOnCurrentThreadAction(atOnce);
  AppEvents::Instance().SetInGameScene(true);
  AppEvents::Instance().SetVisible(false);
  EXPECT_EQ(trace, "N");
  Engine::FrameLoop::Instance().Step(0);
  EXPECT_EQ(trace, "NL");
  // The failing action was added before atOnce and ends the round, so trace does not grow; the
  // fault is logged.
  AppEvents::Instance().SetVisible(true);
  EXPECT_EQ(trace, "NL");
  EXPECT_EQ(recorder.Faults().at(0), "SessionMgr - QVLifecycleManager To Foreground Crash |no|P1");
  // The actions refer to locals of this test and the manager outlives it, so they must be taken
  // out again.
  lifecycle.RemoveApplicationToBackgroundOnMainThreadAction(later);
  lifecycle.RemoveApplicationToBackgroundOnCurrentThreadAction(atOnce);
  lifecycle.RemoveApplicationToForegroundOnCurrentThreadAction(fails);
  lifecycle.RemoveApplicationToForegroundOnCurrentThreadAction(atOnce);
  AppEvents::Instance().SetInGameScene(false);
}

TEST_F(SystemTest, ALongStayInTheBackgroundEndsTheSession) {
  std::vector<int> starts;
  Sessions().AddSessionStartListener([&](int count) { starts.push_back(count); });
  std::promise<int64_t> ended;
  Sessions().AddSessionEndListener([&](int64_t duration) { ended.set_value(duration); });
  const std::string first = Sessions().GetSessionId();

  Clock.Milliseconds += 5'000;
  AppEvents::Instance().SetVisible(false);  // for a moment: the timer of 10 s ends nothing
  AppEvents::Instance().SetVisible(true);
  EXPECT_EQ(Sessions().GetSessionId(), first);

  Clock.Milliseconds += 2'000;
  // The wait is shortened because it passes in real time; get() below blocks until the end is
  // told. The session counts 5,000 + 2,000 ms, and the 60,000 in the background are left out.
  Sessions().SetTimeFromBackToBackgroundToSessionEnd(10);
  AppEvents::Instance().SetVisible(false);
  EXPECT_EQ(ended.get_future().get(), 7'000);
  Clock.Milliseconds += 60'000;
  AppEvents::Instance().SetVisible(true);
  EXPECT_EQ(starts, std::vector<int>{2});
  EXPECT_NE(Sessions().GetSessionId(), first);
  Clock.Milliseconds += 500;
  EXPECT_EQ(Sessions().GetCurrentSessionTime(), 500);
  EXPECT_EQ(Sessions().GetTotalSessionTime(), 7'500);
  EXPECT_EQ(Sessions().GetLastSessionTime(), 7'000);
  EXPECT_FALSE(QVPreferences::HasKey("session_duration_need_to_report"));
  EXPECT_EQ(QVPreferences::GetInt(QVFConstants::KeyColdLaunchCount), 1);
}

TEST_F(SystemTest, WhoLeavesWhileTheGameStartsIsInTheBackground) {
  // The app is hidden before the sessions start, so Init must ask for the state instead of waiting
  // for an event.
  AppEvents::Instance().SetVisible(false);
  Sessions().Init();
  EXPECT_TRUE(QVPreferences::HasKey("session_duration_need_to_report"));
  AppEvents::Instance().SetVisible(true);
}

TEST_F(SystemTest, AReturnWhileTheEndIsToldWaitsForIt) {
  std::string trace;
  std::promise<void> isEnding;
  Sessions().AddSessionEndListener([&](int64_t) {
    isEnding.set_value();
    // Keeps the end going while the main thread returns. If the return did not wait, start would
    // come first in trace.
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
    trace += "end ";
  });
  Sessions().AddSessionStartListener([&](int) { trace += "start"; });
  Sessions().SetTimeFromBackToBackgroundToSessionEnd(0);
  AppEvents::Instance().SetVisible(false);
  isEnding.get_future().wait();
  AppEvents::Instance().SetVisible(true);
  EXPECT_EQ(trace, "end start");
}

TEST_F(SystemTest, ASessionThatWasNeverEndedIsCountedInTheNextRun) {
  Sessions().Init();
  Clock.Milliseconds += 4'000;
  AppEvents::Instance().SetVisible(false);
  EndRun();  // killed there
  // Comes after EndRun, so that the ended run does not learn of the return and go on counting.
  AppEvents::Instance().SetVisible(true);
  NewRun();
  EXPECT_EQ(Sessions().GetSupplementarySessionEndDuration(), 4'000);
  EXPECT_EQ(Sessions().GetTotalSessionTime(), 4'000);
  EXPECT_EQ(Sessions().GetTodaySessionTime(), 4'000);
  EXPECT_EQ(QVFAppInfo::GetLoginDaysRelative(), 1);

  Clock.Milliseconds += 1'000;
  // A regular end this time: 4,000 + 1,000 make the 5,000 below, and a day later none of it is
  // today's.
  AppEvents::Instance().Quit();
  EndRun();
  AppEvents::Instance().Restart();
  Clock.Milliseconds += Day;
  NewRun();
  EXPECT_EQ(Sessions().GetTotalSessionTime(), 5'000);
  EXPECT_EQ(Sessions().GetTodaySessionTime(), 0);
  EXPECT_EQ(QVFAppInfo::GetLoginDaysRelative(), 2);
  EXPECT_EQ(QVFAppInfo::GetLoginDaysAbsolute(), 3);  // the local date is a day ahead of UTC here
  EXPECT_EQ(QVPreferences::GetInt(QVFConstants::KeyColdLaunchCount), 3);

  Clock.Milliseconds -= 30 * Day;  // it was ahead
  AppEvents::Instance().SetVisible(false);
  EndRun();
  AppEvents::Instance().SetVisible(true);
  NewRun();
  // The clock went back behind the start of the session, so its length would be negative and must
  // not lower the total.
  EXPECT_EQ(Sessions().GetTotalSessionTime(), 5'000);
}

TEST_F(SystemTest, TheFirstFocusOfANewDayBeginsTodaysTimeAnew) {
  std::string focus;
  // Two short runs leave time under today, so that there is something to drop when the day
  // changes.
  Clock.Milliseconds += 1'000;
  Sessions().Init();
  AppEvents::Instance().SetVisible(false);
  EndRun();
  AppEvents::Instance().SetVisible(true);
  NewRun();
  Clock.Milliseconds += 1'000;
  AppEvents::Instance().SetVisible(false);
  EndRun();
  AppEvents::Instance().SetVisible(true);
  NewRun();
  // A listener that throws does not keep the next one from being told, unlike with the lifecycle
  // actions.
  Sessions().AddApplicationFocusChangeListener([](bool) { throw std::runtime_error("deaf"); });
  Sessions().AddApplicationFocusChangeListener([&](bool hasFocus) { focus += hasFocus ? '+' : '-'; });
  Clock.Milliseconds += Day;
  AppEvents::Instance().SetFocus(false);
  AppEvents::Instance().SetFocus(true);
  EXPECT_EQ(focus, "-+");
  EXPECT_EQ(Sessions().GetTodaySessionTime(), Sessions().GetCurrentSessionTime());
  EXPECT_EQ(QVFAppInfo::GetLoginDaysRelative(), 2);
}

}  // namespace
}  // namespace Foundation
