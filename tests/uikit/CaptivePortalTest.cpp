/*
 * Checks how the watchdog judges a network by the answer of a local server, when it reports that
 * the network is back, and how it retries. Check sets the answer, runs one request to its end by
 * stepping frames and returns the status. The watchdog is shared, so it is reset after each test,
 * which also drops the listener that points into the fixture.
 */
#include <gtest/gtest.h>

#include <chrono>
#include <thread>

#include "engine/base/FrameLoop.h"
#include "engine/base/GameTime.h"
#include "support/FaultRecorder.h"
#include "support/HttpServer.h"
#include "uikit/network/CaptivePortalWatchDog.h"

namespace UiKit {
namespace {

using Status = CaptivePortalStatus;

class CaptivePortalTest : public testing::Test {
 protected:
  CaptivePortalTest() {
    Dog.NetworkReachableEvent.Add([this] { ++Returns; });
  }
  ~CaptivePortalTest() override { CaptivePortalWatchDog::Reset(); }

  Status Check(TestSupport::HttpAnswer answer, int retries = 0) {
    Server.Answer("/reach", std::move(answer));
    const auto check = Engine::RoutineRunner::Shared().Start(Dog.GetRequest(Server.Address("/reach"), retries));
    while (check.IsRunning()) {
      Engine::FrameLoop::Instance().Step(0.05);
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return Dog.Status();
  }

  TestSupport::HttpServer Server;
  CaptivePortalWatchDog& Dog = CaptivePortalWatchDog::Instance();
  int Returns = 0;
};

TEST_F(CaptivePortalTest, TellsAnswersApartAndTheWayBack) {
  TestSupport::FaultRecorder recorder;
  // Returns is a running total. The first OK does not count, nor does an OK after an OK; the one
  // after NeedLogin makes 1 and the one after the 503 makes 2.
  const struct {
    TestSupport::HttpAnswer Answer;
    Status Expected;
    int Returns;
  } checks[] = {{{.Body = "1"}, Status::OK, 0},
                {{.Body = "<html>Sign in</html>"}, Status::NeedLogin, 0},
                {{.Body = "1"}, Status::OK, 1},
                {{.Body = "1"}, Status::OK, 1},
                {{.Body = "1\n"}, Status::Unkown, 1},
                {{.Body = ""}, Status::Unkown, 1},
                {{.Status = 503}, Status::NetworkError, 1},
                {{.Body = "1"}, Status::OK, 2}};
  for (const auto& check : checks) {
    EXPECT_EQ(Check(check.Answer), check.Expected) << check.Answer.Body << check.Answer.Status;
    EXPECT_EQ(Returns, check.Returns);
  }
  // The two faults belong to "1\n" and the empty body; the login page and the 503 are not recorded
  // as faults.
  EXPECT_EQ(recorder.Faults(),
            std::vector<std::string>(2, "CaptiveWatchDog - CaptivePortalWatchDog get not right content:||P2"));
}

TEST_F(CaptivePortalTest, TriesAgainAfterOneAndThreeSeconds) {
  EXPECT_TRUE(Dog.ResultExpired());
  const double start = Engine::GameTime::RealNow();
  EXPECT_EQ(Check({.Status = 500}, CaptivePortalWatchDog::DefaultRetryCount), Status::NetworkError);
  EXPECT_EQ(Server.Requests().size(), 3u);
  // Two retries make three requests, with waits of 1 + 3 = 4 seconds between them.
  EXPECT_GE(Engine::GameTime::RealNow() - start, 4);
  EXPECT_FALSE(Dog.ResultExpired());
}

}  // namespace
}  // namespace UiKit
