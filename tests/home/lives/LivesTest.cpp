/*
 * Checks the player's lives as the heart of the home screen shows them: how they come back with
 * time, over absences, restarts and a changed clock, and how unlimited ones run out. The fixture
 * moves the clock and the frames by hand, so no test waits for real time. A test starts the game
 * first and shows the heart after that; the destructor then destroys both life managers so that
 * they don't outlive the test.
 */
#include "engine/base/FrameLoop.h"
#include "engine/device/AppEvents.h"
#include "foundation/system/QVFAppInfo.h"
#include "home/lives/LifeLimitlessManager.h"
#include "home/lives/LifeRecoverMananger.h"
#include "player/PlayerFixture.h"

using Engine::FrameLoop;
using Home::LifeLimitlessManager;
using Home::LifeRecoverMananger;
using Player::LifeState;

class LivesTest : public PlayerFixture {
 protected:
  ~LivesTest() override { EndRun(); }

  // What the heart of the home screen does when it appears.
  void ShowHeart() {
    Foundation::QVFAppInfo::Init();
    LifeRecoverMananger::Instance();
    LifeLimitlessManager::Instance();
    FrameLoop::Instance().Step(0);
  }
  void Pass(int seconds) {
    for (int i = 0; i < seconds; ++i) {
      Clock.Milliseconds += 1000;
      FrameLoop::Instance().Step(1);
    }
  }
  // The time passes in one jump without a frame in between, so what has come back must be worked
  // out on return.
  void BeAwayFor(int minutes) {
    Engine::AppEvents::Instance().SetVisible(false);
    Clock.Milliseconds += minutes * 60'000LL;
    Engine::AppEvents::Instance().SetVisible(true);
    FrameLoop::Instance().Step(0);
  }
  void EndRun() {
    LifeRecoverMananger::Instance()->Owner()->DestroyNow();
    LifeLimitlessManager::Instance()->Owner()->DestroyNow();
  }
  void StartAnotherRun() {
    EndRun();
    StartGame();
    ShowHeart();
  }
  // The time part is empty when the lives are full, so a full heart reads "5 " with the space left
  // at its end.
  static std::string Heart() {
    const bool isUnlimited = Root().life.state == LifeState::Unlimited;
    return isUnlimited ? "unlimited " + LifeLimitlessManager::GetLimitedLifeShowString()
                       : std::to_string(Root().life.current_life) + " " + LifeRecoverMananger::GetLifeShowString();
  }
};

TEST_F(LivesTest, ComeBackWhileTheGameRunsAndWhileItDoesNot) {
  StartGame();
  ShowHeart();
  Do("level_fail");
  Do("level_fail");
  EXPECT_EQ(Heart(), "3 30:00");
  Pass(61);
  EXPECT_EQ(Heart(), "3 28:59");
  Pass(28 * 60 + 59);
  EXPECT_EQ(Heart(), "4 30:00");
  BeAwayFor(20);
  EXPECT_EQ(Heart(), "4 10:00");
  BeAwayFor(25);
  EXPECT_EQ(Heart(), "5 ");

  // Five failures leave no life. 90 minutes at 30 minutes each bring back three, and the wait for
  // the fourth starts at its full length.
  for (int i = 0; i < 5; ++i) Do("level_fail");
  EndRun();
  Clock.Milliseconds += 90 * 60'000LL;
  StartGame();
  ShowHeart();
  EXPECT_EQ(Heart(), "3 30:00");
}

TEST_F(LivesTest, ComeBackInTimeAfterTheClockWasSetBack) {
  StartGame();
  ShowHeart();
  Do("level_fail");
  BeAwayFor(25);
  EXPECT_EQ(Heart(), "4 05:00");
  // The second in which the step back is noticed doesn't count, so 05:00 stays; the 300 seconds
  // after it bring the life.
  Clock.Milliseconds -= 24 * 3600'000;
  Pass(1);
  EXPECT_EQ(Heart(), "4 05:00");
  Pass(300);
  EXPECT_EQ(Heart(), "5 ");
}

TEST_F(LivesTest, ALevelThatWasKilledCostsItsLife) {
  StartGame();
  ShowHeart();
  Do("level_enter");
  StartAnotherRun();
  EXPECT_EQ(Heart(), "4 30:00");
  // The first restart has charged the life of the killed level, and a second one must not charge
  // it again.
  StartAnotherRun();
  EXPECT_EQ(Heart(), "4 30:00");
}

TEST_F(LivesTest, UnlimitedOnesEndToTheSecond) {
  StartGame();
  ShowHeart();
  Do("level_fail");
  int redraws = 0;
  LifeLimitlessManager::Instance()->OnRefresh.Add([&] { ++redraws; });
  Do("gain_reward", "300_1");
  LifeLimitlessManager::Instance()->SyncServer();
  EXPECT_EQ(Heart(), "unlimited 01:00");
  Do("level_fail");
  Pass(59);
  EXPECT_EQ(Heart(), "unlimited 00:01");
  redraws = 0;
  Pass(1);
  EXPECT_EQ(redraws, 1);
  EXPECT_EQ(Heart(), "5 ");
}

TEST_F(LivesTest, StayAwayWhereNoneComeBack) {
  SetSetting("life_recover_minute", "0");
  StartGame();
  ShowHeart();
  Do("level_fail");
  Pass(5);
  EXPECT_EQ(Heart(), "4 00:00");
}
