/*
 * Checks request routing, the job queue, the event emitter and the per-frame action list,
 * including work from other threads and jobs that throw. Echo supplies routes that answer at once,
 * from its queue or not at all, and the router test puts the same requests through each form of
 * Send. Where a routine is involved, the test steps the frame loop itself.
 */
#include <gmock/gmock.h>

#include <thread>

#include "engine/base/FrameLoop.h"
#include "services/core/Boot.h"
#include "services/core/TaskQueue.h"
#include "support/FaultRecorder.h"

using namespace Services;
using testing::ElementsAre;

namespace {

// Answers a request with its own URI, now or from another thread; "lost" never.
struct Echo : Router {
  Echo() {
    Use(std::regex("^/now"),
        [](const std::string& uri, const Value&, const ResultCallback& result) { result(Result(uri)); });
    Use(std::regex("^/later"), [this](const std::string& uri, const Value&, const ResultCallback& result) {
      Jobs.Run([uri, result] { result(Result(uri)); });
    });
    // The job throws without calling result. Once the callback is dropped unused, the sender gets
    // a 500 with "the answer is lost" instead of waiting for good.
    Use(std::regex("^/lost"), [this](const std::string&, const Value&, const ResultCallback& result) {
      Jobs.Run([result] { throw std::runtime_error("no answer"); });
    });
  }
  TaskQueue Jobs;
};

}  // namespace

TEST(Router, AnswersEveryRequestInAllThreeWays) {
  const TestSupport::FaultRecorder faults;
  Router bus;
  bus.Use("echo:", std::make_shared<Echo>());
  bus.Use(std::regex("^echo:/n"),
          [](const auto&, const auto&, const ResultCallback& result) { result(Result("second")); });
  const std::pair<const char*, const char*> cases[] = {
      {"echo://now/a", "[Logic.Result] [200] [] /now/a"},  // the first route that fits has it
      {"echo://later", "[Logic.Result] [200] [] /later"},
      {"echo://lost", "[Logic.Result] [500] [the answer is lost] "},
      {"echo:/nothing", "[Logic.Result] [200] [] second"},  // the alias has no such route, so the next one is asked
      {"other://now", "[Logic.Result] [501] [not implemented] "},
  };
  for (const auto& [uri, expected] : cases) {
    EXPECT_EQ(bus.Send(uri, nullptr).ToString(), expected);
    Atomic<Result> answer;
    const auto routine = Engine::RoutineRunner::Shared().Start(bus.Send(uri, nullptr, answer));
    while (routine.IsRunning()) Engine::FrameLoop::Instance().Step(0);
    EXPECT_EQ(answer.Get().ToString(), expected);
  }
  // Without a fitting route the callback form returns false and leaves the callback uncalled,
  // where the other two forms report 501.
  EXPECT_FALSE(bus.Send("other://now", nullptr, [](const Result&) { FAIL(); }));
}

TEST(TaskQueue, RunsJobsOneByOneAndGoesOnAfterAFailure) {
  const TestSupport::FaultRecorder faults;
  // No lock is needed: jobs run one at a time, and the inner block destroys the queue, which
  // finishes its jobs, before this is read. Of 100 jobs the ten with i = 3, 13 and so on to 93
  // throw, leaving 90.
  std::vector<int> done;
  {
    TaskQueue jobs;
    for (int i = 0; i < 100; ++i) {
      jobs.Run([&, i] {
        if (i % 10 == 3) throw std::runtime_error("a bad job");
        done.push_back(i);
      });
      if (i == 50) std::this_thread::sleep_for(std::chrono::milliseconds(5));  // it may run empty meanwhile
    }
  }
  EXPECT_EQ(done.size(), 90u);
  EXPECT_TRUE(std::is_sorted(done.begin(), done.end()));
  EXPECT_EQ(faults.Faults().size(), 10u);
}

TEST(EventEmitter, CallsListenersOfANameAndOfWhatItBeginsWith) {
  EventEmitter events;
  std::vector<std::string> heard;
  const auto listen = [&](const char* name) {
    const EventHandler handler = [&heard, name](const std::string& event, const Value&) {
      heard.push_back(std::string(name) + " hears " + event);
    };
    events.On(name, handler);
    return handler;
  };
  const EventHandler prefix = listen("a.*");
  listen("a.b");
  // The listener of the exact name is called first, although the prefix one was added earlier.
  events.Emit("a.b", nullptr);
  events.Emit("ab", nullptr);
  EXPECT_THAT(heard, ElementsAre("a.b hears a.b", "a.* hears a.b", "a.* hears ab"));

  heard.clear();
  // The prefix handler moves to the exact name. Two calls follow, its own and that of the first
  // a.b listener; a third would mean that Off had missed. Off with a name alone then drops both.
  events.On("a.b", prefix);
  events.Off("a.*", prefix);
  events.Emit("a.b", nullptr);
  EXPECT_EQ(heard.size(), 2u);
  events.Off("a.b");
  events.Emit("a.b", nullptr);
  EXPECT_EQ(heard.size(), 2u);
}

TEST(Boot, RunsWhatIsPostedInOneFrame) {
  const TestSupport::FaultRecorder faults;
  std::vector<int> done;
  Boot& boot = Boot::Instance();
  boot.Post([] { throw std::runtime_error("a bad action"); });
  std::thread([&] {
    boot.Post([&] {
      done.push_back(1);
      boot.Post([&] { done.push_back(2); });
    });
  }).join();
  // Start already runs the first pass, without a Step. The failing action does not end it, and the
  // action posted from within another still belongs to it.
  const auto pump = Engine::RoutineRunner::Shared().Start(boot.StartRunnable());
  EXPECT_THAT(done, ElementsAre(1, 2));
  boot.Post([&] { done.push_back(3); });
  Engine::FrameLoop::Instance().Step(0);
  EXPECT_EQ(done.size(), 3u);
  pump.Stop();
}
