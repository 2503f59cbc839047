/*
 * Checks the log files line by line: their names, time stamps, tags and order when several threads
 * write at once. A settable clock drives the service, and the inner block destroys the logger
 * before the files are read.
 */
#include <gtest/gtest.h>

#include <thread>

#include "engine/base/Clock.h"
#include "engine/base/Invariant.h"
#include "services/logger/LoggerService.h"
#include "support/TestFolder.h"

using namespace Services;

TEST(LoggerService, WritesWholeLinesInOrderToTheFileOfTheDay) {
  const TestSupport::TestFolder folder;
  Engine::SetClock time(1'709'679'599'000, 8 * 3600);  // 2024-03-06 06:59:59 there
  Engine::Clock::SetCurrent(&time);
  {
    LoggerService log(folder / "logs/logic");
    const auto send = [&](const char* uri, const Value& message) {
      return log.Send(uri, message, [](const Result&) { FAIL(); });
    };
    EXPECT_TRUE(send("/my-tag", nullptr));
    EXPECT_FALSE(send("/", "nothing"));
    // Eighteen hours later it is 00:59:59 on 7 March there, though still 6 March in UTC, so the
    // file follows the local day. The stamp uses a twelve-hour clock and shows 12:59:59.
    time.Milliseconds += 18 * 3'600'000;
    std::vector<std::thread> threads;
    for (const char* tag : {"/a", "/b", "/c"}) {
      threads.emplace_back([&, tag] {
        for (int i = 0; i < 50; ++i) send(tag, i);
      });
    }
    for (std::thread& thread : threads) thread.join();
  }
  Engine::Clock::SetCurrent(nullptr);
  EXPECT_EQ(Engine::Files::ReadText(folder / "logs/logic-20240306.log"), "[2024-03-06 06:59:59 +08] [MY] [Logic] \r\n");
  const auto lines =
      Engine::Invariant::Split(Engine::Files::ReadText(folder / "logs/logic-20240307.log").value(), '\n');
  // 150 lines and the empty piece after the last line break.
  ASSERT_EQ(lines.size(), 151u);
  const std::string begin = "[2024-03-07 12:59:59 +08] [";
  std::map<char, int> next;
  for (size_t i = 0; i < 150; ++i) {
    const char tag = lines[i][begin.size()];
    // Lines of different threads may mix, but each tag must count up from 0 without a gap.
    ASSERT_EQ(lines[i], begin + tag + "] [Logic] " + std::to_string(next[tag]++) + "\r");
  }
}
