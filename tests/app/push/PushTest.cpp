// The notifications that call the player back, over several days and runs.

#include <fstream>
#include <thread>

#include "app/push/LocalPushHandler.h"
#include "engine/base/FrameLoop.h"
#include "engine/device/AppEvents.h"
#include "foundation/data/DateTimeUtils.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"
#include "player/PlayerFixture.h"
#include "support/AwaitText.h"

namespace App {
namespace {

using Engine::Notifications;
using Foundation::DateTime;
using testing::ElementsAre;

// Each test plays runs of the program against a clock that it sets itself. Launch stands for a
// start of the program, with a new Notifications object each time, and Planned reads back what is
// scheduled there.
class PushTest : public PlayerFixture {
 protected:
  PushTest() {
    Foundation::QVPreferences::Reset();
    SetGameSetting("push_common_type_time", "10:00|19:30");
    SetGameSetting("push_switch", "T");
    SetSetting("life_recover_minute", "30");
  }
  ~PushTest() override {
    // Runs before _desktop is destroyed, so the current object is never one that is gone.
    Notifications::SetCurrent(nullptr);
    Foundation::QVPreferences::Reset();
    Foundation::QVFAppInfo::Reset();
  }

  void SetGameSetting(const std::string& key, const std::string& value) {
    // The same value goes into five columns, "push_switch,T,T,T,T,T", so it doesn't matter which
    // of them is read.
    std::string row = key;
    for (int column = 0; column < 5; ++column) row += "," + value;
    AddRow("config_client_game", row);
  }

  // A run of the program on that day of November, opened from a notification where one is given.
  void Launch(int day, int hour, int minute = 0, std::optional<int> openedFrom = std::nullopt) {
    // The clock comes first, since everything after it may ask for the time. The notification that
    // was tapped must be known before Init, which is where the handler starts.
    Be(day, hour, minute);
    Foundation::QVFAppInfo::Reset();
    StartGame();
    _desktop = std::make_unique<Notifications>();
    Notifications::SetCurrent(_desktop.get());
    if (openedFrom) _desktop->OpenFrom(*openedFrom);
    LocalPushHandler::Init();
    Frame();
  }
  void Be(int day, int hour, int minute) {
    const DateTime time(2023, 11, day, hour, minute, 0, 0, Foundation::DateTimeKind::Local);
    Clock.Milliseconds = Foundation::DateTimeUtils::DateTimeToUnixMs(time.ToUniversalTime());
  }
  // Lives come back every 30 minutes.
  void LetLivesBeFullIn(int minutes) {
    // Rounded up to whole lives. With 85 minutes left, (85 + 29) / 30 gives 3 missing lives, and
    // the recovery began 3 * 30 - 85 = 5 minutes ago. With 0 minutes none is missing and the lives
    // are full. More than 150 minutes would take the lives below zero.
    const int missing = (minutes + 29) / 30;
    Player::LifeAttr& life = Root().life;
    life.current_life = 5 - missing;
    life.state = missing > 0 ? Player::LifeState::NotFull : Player::LifeState::Full;
    life.recover_start_timestamp = Now() - (missing * 30 - minutes) * 60;
    Do("life_sync");
  }
  static void Frame() {  // one that runs what is due, and one that writes the file
    Engine::FrameLoop::Instance().Step(0);
    Engine::FrameLoop::Instance().Step(0);
  }

  // Day and time of what is planned, "12 10:00", in order.
  std::vector<std::string> Planned(const std::string& kind) const {
    std::vector<std::string> planned;
    for (const auto& each : _desktop->Scheduled()) {
      if (each.Data.find(kind) == std::string::npos) continue;
      const DateTime time = Foundation::DateTimeUtils::ConvertUtcLongToDateTime(each.DeliveryTime);
      planned.push_back(time.ToText("dd HH:mm"));
    }
    // Sorting as text gives the order of time only within one month, since the month is not in the
    // text.
    std::ranges::sort(planned);
    return planned;
  }

  std::unique_ptr<Notifications> _desktop;
};

TEST_F(PushTest, TheNextSixDaysHaveTheirReminders) {
  // Expects both times of every day from first to last and nothing else, so a reminder planned
  // twice fails as well.
  const auto days = [this](int first, int last) {
    std::vector<std::string> all;
    for (int day = first; day <= last; ++day) {
      for (const char* time : {" 10:00", " 19:30"}) all.push_back((day < 10 ? "0" : "") + std::to_string(day) + time);
    }
    EXPECT_EQ(Planned("Common"), all);
  };
  // The plan begins tomorrow, even though 10:00 of this day is still ahead. A second start in the
  // evening leaves the same days, and a start on the next day moves them on by one.
  Launch(1, 9);
  days(2, 7);
  Launch(1, 21);
  days(2, 7);
  Launch(2, 9);
  days(3, 8);
  Launch(20, 12);
  days(21, 26);
  // Plans for the 21st to the 26th exist when the date falls back to the 3rd. They must not keep
  // the next day from getting its reminder.
  Launch(3, 9);  // the clock was ahead
  EXPECT_EQ(Planned("Common").front(), "04 10:00");
  const auto& reminders = _desktop->Scheduled();
  EXPECT_FALSE(reminders.front().Title.empty() || reminders.front().Body.empty());
}

TEST_F(PushTest, TheNoticeOfFullLivesMovesWithThemAndKeepsQuietAtNight) {
  struct Case {
    int Hour, Minute, MinutesLeft;
    std::vector<std::string> Planned;
  };
  Launch(1, 12);
  // The notice is due at the present time plus the minutes left: 12:00 and 85 minutes give 13:25,
  // and so do 12:10 and 75. 12:20 and 115 move it to 14:15 in place of the old one. 20:40 and 135
  // would be 22:55, too late for a notice, while 21:25 is still allowed. With full lives nothing
  // is left to announce.
  for (const Case& c : {Case{12, 0, 85, {"01 13:25"}}, Case{12, 10, 75, {"01 13:25"}}, Case{12, 20, 115, {"01 14:15"}},
                        Case{20, 40, 135, {}}, Case{21, 0, 25, {"01 21:25"}}, Case{21, 10, 0, {}}}) {
    Be(1, c.Hour, c.Minute);
    LetLivesBeFullIn(c.MinutesLeft);
    EXPECT_EQ(Planned("Life"), c.Planned) << c.Hour << ":" << c.Minute;
  }
}

TEST_F(PushTest, ATapOnOneCountsOnce) {
  Launch(1, 9);
  // A copy, because the next Launch replaces _desktop and everything it holds.
  const auto first = _desktop->Scheduled().front();
  Launch(1, 12, 0, first.Id);
  ASSERT_TRUE(_desktop->Opened());
  EXPECT_EQ(_desktop->Opened()->Data, first.Data);
  EXPECT_EQ(_desktop->Opened()->DeliveryTime, first.DeliveryTime);
  // The same notification is given to a later run. It has been counted, so this start is an
  // ordinary one.
  Launch(1, 13, 0, first.Id);
  EXPECT_FALSE(_desktop->Opened());
}

TEST_F(PushTest, OnlyWhatFallsDueBehindOtherWindowsReachesTheDesktop) {
  std::ofstream(Folder / "notify-send") << "#!/bin/sh\necho \"$@\" >> " << Folder / "shown\n";
  std::filesystem::permissions(Folder / "notify-send", std::filesystem::perms::owner_all);
  // Copied into a string, since the pointer from getenv need not outlive the setenv below.
  const std::string path = getenv("PATH");
  setenv("PATH", ((Folder / "") + ":" + path).c_str(), 1);
  Launch(1, 9);
  LocalPushHandler::SendNotification("In front", "", DateTime::Now().AddHours(1), "1|Common|10:00");
  // The body looks like shell commands on purpose. It must arrive letter for letter, which it
  // would not if a shell read it on the way.
  LocalPushHandler::SendNotification("Behind", "$(date); `date`", DateTime::Now().AddHours(2), "1|Common|11:00");
  // The first notification falls due at 10:00 while the game has the focus and is not shown, not
  // even after the focus is lost. The second falls due at 11:00 behind other windows. Hour 11
  // comes twice to show that one notification appears once.
  for (const int hour : {9, 10, 11, 11, 12}) {
    Engine::AppEvents::Instance().SetFocus(hour < 11);
    Be(1, hour, 1);
    _desktop->ShowDue();
  }
  Engine::AppEvents::Instance().SetFocus(true);
  // Another process writes the file, so the text may come a little later than ShowDue returns.
  const std::string shown = TestSupport::AwaitText(Folder / "shown");
  setenv("PATH", path.c_str(), 1);
  EXPECT_EQ(shown, "--app-name=Velmora -- Behind $(date); `date`\n");
}

TEST_F(PushTest, TheBridgeNeedsAPhoneAndHandsOverWhatItIsGiven) {
  Launch(1, 9);
  NotificationBridge bridge;
  // Before GetPermissionCode the bridge refuses: it logs a fault and leaves the plan as it was.
  // After that call the same request goes through, and the single entry found below shows that the
  // old plan is gone.
  bridge.CancelAllNotifications();
  ASSERT_FALSE(Log.Faults().empty());
  EXPECT_EQ(Log.Faults().back(), "LocalPush - Not initialized||P1");
  EXPECT_FALSE(_desktop->Scheduled().empty());

  bridge.GetPermissionCode();
  bridge.CancelAllNotifications();
  NotificationOptions options;
  options.BadgeNumber = 3;
  options.Reschedule = true;
  options.ChannelId = "";
  bridge.SendNotification("Hello", "", DateTime::Now().AddHours(1), "", options);
  ASSERT_EQ(_desktop->Scheduled().size(), 1u);
  const auto& planned = _desktop->Scheduled().front();
  EXPECT_EQ(planned.Badge, 3);
  EXPECT_TRUE(planned.IsRescheduled);
  EXPECT_EQ(planned.Channel, LocalPushConst::ChannelId);
}

TEST_F(PushTest, AMinuteHasTheNumberUnderWhichEarlierVersionsHavePlannedIt) {
  // The number is fixed here, so a formula that gives this time another number fails the test.
  EXPECT_EQ(NotificationBridge::GeneratePushItemUID({2023, 11, 2, 10, 0, 59}), 1372624926);
}

}  // namespace
}  // namespace App
