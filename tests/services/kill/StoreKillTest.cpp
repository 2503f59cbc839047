#include <gtest/gtest.h>
#include <signal.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <random>
#include <thread>

#include "services/storage/AesStringCrypto.h"
#include "services/storage/Storage.h"
#include "services/storage/StorageService.h"
#include "support/TestFolder.h"

using namespace Services;

namespace {

struct Message {
  enum { Found, EarlySet, IsSafe } Kind;
  int Number;
};

// A bus with nothing but the store.
struct StoreBus : Router {
  explicit StoreBus(const std::string& path) {
    const auto crypto = std::make_shared<AesStringCrypto>(std::string(32, 'k'), std::string(16, 'i'));
    Use("storage://", std::make_shared<StorageService>(path, crypto));
  }
  // Once a table request is answered, all that was set before it is on the disk.
  void Settle() {
    Send("storage:///table/exec", Engine::Value::Object{{"sql", "SELECT 1"}, {"args", Engine::Value::List()}});
  }
};

// Tells what it found, then sets ever higher numbers and tells which are safe, until somebody kills it.
[[noreturn]] void Write(const std::string& path, int round, int to) {
  const auto tell = [to](const Message& message) {
    if (write(to, &message, sizeof message) < 0) abort();
  };
  StoreBus bus(path);
  Storage::Set("kill.round", round, bus);  // while it loads
  int number = Storage::Get("kill.number", bus).IntValue();
  tell({Message::Found, number});
  tell({Message::EarlySet, Storage::Get("kill.round", bus).IntValue()});
  for (;;) {
    for (int i = 0; i < 3; ++i) {
      Storage::Set("kill.number", ++number, bus);
      Storage::Set("kill.text", std::string(5000, 'a'), bus);
    }
    bus.Settle();
    tell({Message::IsSafe, number});
  }
}

// Kills a writer some time after it has told so many messages. Answers all that it told.
std::vector<Message> Kill(const std::string& path, int round, size_t messages, std::chrono::microseconds later) {
  int ends[2];
  if (pipe(ends) != 0) abort();
  const pid_t writer = fork();
  if (writer == 0) Write(path, round, ends[1]);
  close(ends[1]);
  std::vector<Message> told;
  const auto hear = [&] {
    Message message;
    const bool isHeard = read(ends[0], &message, sizeof message) == sizeof message;
    if (isHeard) told.push_back(message);
    return isHeard;
  };
  while (told.size() < messages && hear()) continue;
  std::this_thread::sleep_for(later);
  kill(writer, SIGKILL);
  while (hear()) continue;
  waitpid(writer, nullptr, 0);
  close(ends[0]);
  return told;
}

// Runs the work in a process of its own and answers how it ended.
int InProcess(const std::function<int()>& work) {
  const pid_t process = fork();
  if (process == 0) _exit(work());
  int status = 0;
  waitpid(process, &status, 0);
  return status;
}

}  // namespace

TEST(StoreKillTest, KeepsEverySafeSetWheneverItIsKilled) {
  const TestSupport::TestFolder folder;
  std::mt19937 random(7);
  int safe = 0;
  for (int round = 1; round <= 300; ++round) {
    const auto told = Kill(folder / "store", round, random() % 12, std::chrono::microseconds(random() % 5'000));
    for (const Message& message : told) {
      if (message.Kind == Message::EarlySet) {
        ASSERT_EQ(message.Number, round);
      } else {
        ASSERT_GE(message.Number, safe) << "round " << round;
        safe = message.Number;
      }
    }
  }
  EXPECT_TRUE(std::filesystem::exists(folder / "store.json"));
  EXPECT_FALSE(std::filesystem::exists(folder / "store.json.bad"));
  EXPECT_FALSE(std::filesystem::exists(folder / "store.db.bad"));
}

TEST(StoreKillTest, ASnapshotThatIsCutOffLeavesTheLastOne) {
  constexpr int Count = 200;
  constexpr rlim_t LargestFile = 500'000;  // between the sizes of the database and of the snapshot
  const TestSupport::TestFolder folder;
  const auto keyOf = [](int i) { return "many." + std::to_string(i); };
  const auto fill = [&] {
    StoreBus bus(folder / "store");
    for (int i = 0; i < Count; ++i) Storage::Set(keyOf(i), std::string(3000, 'a'), bus);
    bus.Settle();
    return 0;
  };
  ASSERT_EQ(InProcess(fill), 0);
  ASSERT_GT(std::filesystem::file_size(folder / "store.json"), LargestFile);
  ASSERT_LT(std::filesystem::file_size(folder / "store.db"), LargestFile);

  const int end = InProcess([&] {
    const rlimit limit{LargestFile, LargestFile};
    setrlimit(RLIMIT_FSIZE, &limit);
    return fill();
  });
  EXPECT_TRUE(WIFSIGNALED(end) && WTERMSIG(end) == SIGXFSZ);

  const auto countLost = [&] {
    StoreBus bus(folder / "store");
    int lost = 0;
    for (int i = 0; i < Count; ++i) lost += Storage::Get(keyOf(i), bus).IsNull();
    return lost;
  };
  EXPECT_EQ(InProcess(countLost), 0);
}
