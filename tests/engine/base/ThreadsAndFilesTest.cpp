/*
 * Exercises work on other threads, work posted back to the main thread, and files on disk. Posted
 * work runs in order in the next Step, and what it posts itself waits for the Step after that.
 * Writing makes missing folders and replaces the old content.
 */
#include <gtest/gtest.h>
#include <unistd.h>

#include <atomic>
#include <thread>

#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/MainThread.h"
#include "engine/base/ThreadPool.h"

namespace Engine {
namespace {

TEST(ThreadPool, AnActionThatBlocksHoldsUpNoOther) {
  constexpr int Blocked = 20;
  std::atomic<int> waiting = 0;
  std::atomic<bool> isOpen = false;
  // Twenty actions block until one more opens them, and that one waits until the twenty have
  // begun. A pool held to fewer than 21 threads would hang here.
  for (int i = 0; i < Blocked; ++i) {
    ThreadPool::Run([&] {
      ++waiting;
      isOpen.wait(false);
    });
  }
  ThreadPool::Run([&] {
    while (waiting < Blocked) std::this_thread::yield();
    isOpen = true;
    isOpen.notify_all();
  });
  // Even an exception that is no std::exception must neither end the program nor keep Finish from
  // returning.
  ThreadPool::Run([] { throw 5; });
  ThreadPool::Finish();
  EXPECT_EQ(waiting, Blocked);
}

TEST(MainThread, RunsPostedWorkInOrderInTheNextFrame) {
  std::string order;
  bool wasMain = true;
  std::thread other([&] {
    wasMain = MainThread::Is();
    MainThread::Post([&] {
      order += 'a';
      MainThread::Post([&] { order += 'c'; });
    });
    MainThread::Post([&] { order += 'b'; });
  });
  other.join();
  EXPECT_FALSE(wasMain);
  EXPECT_TRUE(MainThread::Is());
  FrameLoop::Instance().Step(0);
  EXPECT_EQ(order, "ab");
  FrameLoop::Instance().Step(0);
  EXPECT_EQ(order, "abc");
}

TEST(Files, WriteSafelyReplacesWholeFilesAndMakesFolders) {
  const auto folder = std::filesystem::temp_directory_path() / ("velmora_files_" + std::to_string(getpid()));
  const auto file = folder / "deep" / "settings";
  EXPECT_TRUE(Files::WriteSafely(file, "first, a longer one"));
  EXPECT_TRUE(Files::WriteSafely(file, "second"));
  EXPECT_EQ(Files::ReadText(file), "second");
  EXPECT_EQ(Files::ReadText(folder / "none"), std::nullopt);
  // A plain file cannot serve as a folder, so this write has to report failure.
  EXPECT_FALSE(Files::WriteSafely(file / "below a file", "x"));
  Folders::SetPackage(folder);
  Files::WriteSafely(folder / "resources" / "a" / "t1_m.bytes", "level");
  EXPECT_EQ(Resources::Text("a/t1_m"), "level");
  EXPECT_EQ(Resources::Text("a/t2_m"), std::nullopt);
  std::filesystem::remove_all(folder);
}

}  // namespace
}  // namespace Engine
