/*
 * Kills a process in the middle of saving and checks that the file can still be read. The child
 * counts up in the tree, saves each number and only then sends it through a pipe; the parent kills
 * it after a short random time and compares the file with the last number heard. The file stays
 * between rounds, so each child goes on from what the last one left.
 */
#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <random>

#include "SampleTree.h"
#include "framework/data/attributes/PersistentManager.h"
#include "support/TestFolder.h"

using namespace Framework;

namespace {

std::unique_ptr<RootAttr> MakeRoot() { return std::make_unique<Sample::Root>(); }

// Counts up in the tree without end and tells each number that is in the file.
[[noreturn]] void SaveWithoutPause(const std::string& file, int pipe) {
  PersistentManager persistent(file);
  auto root = persistent.Load(MakeRoot);
  // Load gives nothing when there is no tree to restore, as in the first round.
  if (!root) root = MakeRoot();
  auto& sample = static_cast<Sample::Root&>(*root);
  for (int next = sample.Coins.Current + 1;; ++next) {
    sample.Coins.Current = next;
    // Every entry gets the same number, so a file mixed from two saves would show different ones.
    for (int i = 0; i < 2000; ++i) sample.Things.Owned.Edit()[i] = next;
    persistent.SaveSync(sample);
    if (write(pipe, &next, sizeof(next)) != sizeof(next)) _exit(1);
  }
}

}  // namespace

TEST(KilledSave, LeavesTheFormerContentOrTheNewOne) {
  const TestSupport::TestFolder folder;
  const std::string file = folder / "tree.buf";
  // The fixed seed gives the same series of pauses in each run.
  std::mt19937 random(1);
  int last = 0;
  for (int round = 0; round < 150; ++round) {
    int ends[2];
    ASSERT_EQ(pipe(ends), 0);
    const pid_t child = fork();
    if (child == 0) SaveWithoutPause(file, ends[1]);
    // The parent must not keep a writing end open, or read would wait forever after the child's
    // death instead of reporting the end.
    close(ends[1]);
    const auto hear = [&] { return read(ends[0], &last, sizeof(last)) == sizeof(last); };
    // Waiting for one number makes sure that a save was finished before the kill.
    ASSERT_TRUE(hear());
    usleep(random() % 20000);  // a save takes about half of that
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    // Empties the pipe, so that last is the final number sent; at the end of the pipe it keeps its
    // value.
    while (hear()) {
    }
    close(ends[0]);

    Sample::Root root;
    ASSERT_NO_THROW(root.Read(Engine::Files::ReadText(file).value())) << round;
    // The child may die after a save but before telling it: with 41 heard, the file may hold 41 or
    // 42.
    ASSERT_TRUE(root.Coins.Current == last || root.Coins.Current == last + 1) << root.Coins.Current << " " << last;
    for (const auto& [key, value] : *root.Things.Owned) ASSERT_EQ(value, root.Coins.Current);
  }
}
