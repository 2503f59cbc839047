/*
 * Checks that work reaches the right thread and frame: delayed calls and routines driven by the
 * frame loop, work queued for the main thread from a pool, and a thread that runs posted actions
 * in turn. Frames are stepped by hand at half a second each, so a test decides when something
 * falls due. Some work throws on purpose, to show that the rest goes on.
 */
#include <gtest/gtest.h>

#include <future>

#include "engine/base/FrameLoop.h"
#include "engine/base/GameTime.h"
#include "engine/base/MainThread.h"
#include "engine/base/ThreadPool.h"
#include "foundation/threading/CoroutineUtil.h"
#include "foundation/threading/Loom.h"
#include "foundation/threading/LoopThread.h"
#include "support/FaultRecorder.h"

namespace Foundation {
namespace {

void Frames(int count) {
  for (int i = 0; i < count; ++i) Engine::FrameLoop::Instance().Step(0.5);
}

struct Bell {
  void Ring() { ++Rings; }
  int Rings = 0;
};

TEST(CoroutineUtil, ADispatchReplacesAnEqualOneAndLetsGoOfWhatItHeld) {
  Bell bell;
  CoroutineUtil::DispatchAfter(1, Engine::Bind(&bell, &Bell::Ring));
  Frames(1);
  // Equal to the first dispatch and so replaces it, with the second counted anew: due at 1.5 s
  // instead of 1.0. The two lambdas cannot be compared and both stay, which makes three rings. The
  // empty one is ignored.
  CoroutineUtil::DispatchAfter(1, Engine::Bind(&bell, &Bell::Ring));
  CoroutineUtil::DispatchAfter(1, [&] { bell.Ring(); });
  CoroutineUtil::DispatchAfter(1, [&] { bell.Ring(); });
  CoroutineUtil::DispatchAfter(1, nullptr);
  Frames(1);
  EXPECT_EQ(bell.Rings, 0);
  Frames(1);
  EXPECT_EQ(bell.Rings, 3);

  auto held = std::make_shared<int>(0);
  CoroutineUtil::DispatchAfter(0, [held] { ++*held; });
  Frames(1);
  EXPECT_EQ(*held, 1);
  // The callback was destroyed after it ran, or its copy would still count here.
  EXPECT_EQ(held.use_count(), 1);

  CoroutineUtil::DispatchAfter(1, Engine::Bind(&bell, &Bell::Ring));
  CoroutineUtil::CancelDispatch(Engine::Bind(&bell, &Bell::Ring));
  Frames(4);
  EXPECT_EQ(bell.Rings, 3);
}

TEST(CoroutineUtil, AnEmptyRoutineIsNotStarted) { EXPECT_FALSE(CoroutineUtil::StartCoroutine({}).IsRunning()); }

Engine::Routine FailsInItsThirdStep() {
  co_await Engine::NextFrame();
  co_await Engine::NextFrame();
  throw std::runtime_error("third");
}

Engine::Routine Awaits(const void*& child, int& stepAfter) {
  Engine::Routine failing = FailsInItsThirdStep();
  child = failing.Id();
  co_await std::move(failing);
  stepAfter = static_cast<int>(Engine::GameTime::Frame());
}

TEST(StaticCoroutineUtil, TellsWhichRoutineFailedAndItsParentGoesOnInTheSameFrame) {
  const void* child = nullptr;
  int stepAfter = 0;
  std::string failure;
  StaticCoroutineUtil::StartThrowingCoroutine(Awaits(child, stepAfter),
                                              [&](const void* routine, const std::exception_ptr& exception) {
                                                EXPECT_EQ(routine, child);
                                                failure = Engine::Log::MessageOf(exception);
                                              });
  Frames(1);
  // The child runs up to its first wait at once, so two frames bring it to the throw. The parent
  // goes on in that same frame, and the handler is given the child's id, not the parent's.
  EXPECT_EQ(stepAfter, 0);
  Frames(1);
  EXPECT_EQ(failure, "third");
  EXPECT_EQ(stepAfter, Engine::GameTime::Frame());
}

TEST(Loom, RunsQueuedWorkOnTheMainThreadInOrderAndLogsFailures) {
  TestSupport::FaultRecorder recorder;
  std::string order;
  Loom::Initialize();
  Loom::RunAsync([&] {
    Loom::QueueOnMainThread([] { throw std::runtime_error("bad item"); });
    Loom::QueueOnMainThread([&] {
      order += Engine::MainThread::Is() ? 'm' : 'o';
      Loom::QueueOnMainThread([&] { order += 'n'; });
    });
  });
  // Waits for the pool, so that both items are queued before the frame.
  Engine::ThreadPool::Finish();
  // 0.8 s fall due in the second frame, at 1.0 s. The n is queued from inside an item and has to
  // wait for that frame too.
  Loom::QueueOnMainThread([&] { order += 'd'; }, 0.8f);
  Frames(1);
  EXPECT_EQ(order, "m");
  EXPECT_EQ(recorder.Faults(), std::vector<std::string>{"Utils - InvalidCatch:|bad item|P2"});
  Frames(1);
  EXPECT_EQ(order, "mnd");
}

struct Worker : LoopThread {
  using LoopThread::PostHandler;
  std::vector<std::pair<int, int>> Done;  // touched only by its own actions
};

TEST(LoopThread, RunsPostedActionsOneAtATimeInTheOrderOfEachPoster) {
  TestSupport::FaultRecorder recorder;
  Worker worker;
  EXPECT_EQ(worker.PostHandler(), nullptr);
  worker.Start();
  const auto post = [&worker](int poster) {
    for (int i = 0; i < 500; ++i) {
      worker.PostHandler()->Post([&worker, poster, i] { worker.Done.emplace_back(poster, i); });
    }
  };
  worker.PostHandler()->Post([] { throw std::runtime_error("bad step"); });
  std::thread other(post, 1);
  post(0);
  other.join();
  // Posted after both posters are done, so once it has run, the actions before it have too.
  std::promise<void> last;
  worker.PostHandler()->Post([&last] { last.set_value(); });
  last.get_future().wait();
  worker.Exit();

  EXPECT_EQ(worker.Done.size(), 1000u);
  int next[2] = {};
  // The posters may interleave freely; just the numbers of each one must rise from 0 without a
  // gap.
  for (const auto& [poster, number] : worker.Done) EXPECT_EQ(number, next[poster]++);
  EXPECT_EQ(recorder.Faults(), std::vector<std::string>{"Utils - LoopThread Execute Failed|bad step|P2"});
}

}  // namespace
}  // namespace Foundation
