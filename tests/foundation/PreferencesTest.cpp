/*
 * Writes preferences through static calls and checks that they come back in the next run with
 * their types, then tries the store against a kill, a second thread and broken files. A restart is
 * imitated by dropping what is held in memory, so a read after it has to come from disk. Some
 * tests go beneath the calls and cut, remove or read the file itself.
 */
#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <fstream>
#include <thread>

#include "engine/device/StoredSettings.h"
#include "foundation/settings/QVPreferences.h"
#include "support/TestFolder.h"

namespace Foundation {
namespace {

class PreferencesTest : public testing::Test {
 protected:
  PreferencesTest() { NewRun(); }
  ~PreferencesTest() override { NewRun(); }
  // The stores are static and outlive a test, so this also runs before and after each one. Folder
  // is a member and therefore exists during both calls.
  void NewRun() {
    QVPreferences::Reset();
    Engine::StoredSettings::Reset();
  }
  TestSupport::TestFolder Folder;
};

TEST_F(PreferencesTest, EachWriteIsThereInTheNextRunWithItsType) {
  QVPreferences::SetString("text", "línea\n\"two\"");
  QVPreferences::SetInt("count", -5);
  // A float without a fraction has to come back as a float, though it could be written like an
  // int.
  QVPreferences::SetFloat("whole", 2);
  QVPreferences::SetFloat("volume", 0.1f);
  QVPreferences::SetInt("gone", 1);
  QVPreferences::DeleteKey("gone");
  QVPreferences::DeleteKey("never there");
  NewRun();
  EXPECT_EQ(QVPreferences::GetString("text"), "línea\n\"two\"");
  EXPECT_EQ(QVPreferences::GetInt("count"), -5);
  EXPECT_EQ(QVPreferences::GetFloat("whole"), 2);
  EXPECT_EQ(QVPreferences::GetFloat("volume"), 0.1f);
  EXPECT_FALSE(QVPreferences::HasKey("gone"));
  EXPECT_EQ(QVPreferences::GetString("gone", "other"), "other");
  // A key that holds another type answers with the default.
  EXPECT_EQ(QVPreferences::GetInt("text", 3), 3);
  QVPreferences::SetString("count", "-5");
  EXPECT_EQ(QVPreferences::GetString("count"), "-5");
  QVPreferences::DeleteAll();
  NewRun();
  EXPECT_FALSE(QVPreferences::HasKey("text"));
}

TEST_F(PreferencesTest, AKillAtAnyMomentLosesNothingThatWasWritten) {
  int told[2];
  ASSERT_EQ(pipe(told), 0);
  const pid_t writer = fork();
  if (writer == 0) {
    for (int i = 1;; ++i) {
      QVPreferences::SetInt("count", i);
      // The number is told after it is stored, so a kill between the two leaves the store one
      // ahead: told 137, stored 137 or 138.
      if (write(told[1], &i, sizeof i) != sizeof i) _exit(1);
    }
  }
  // If the parent kept its own writing end open, the last read loop would never meet the end of
  // the pipe.
  close(told[1]);
  int last = 0;
  while (last < 100 && read(told[0], &last, sizeof last) == sizeof last) {
  }
  kill(writer, SIGKILL);
  waitpid(writer, nullptr, 0);
  // Drains what the dead child had still told, so that last is its final number.
  while (read(told[0], &last, sizeof last) == sizeof last) {
  }
  close(told[0]);
  EXPECT_GE(last, 100);
  const int stored = QVPreferences::GetInt("count");
  EXPECT_TRUE(stored == last || stored == last + 1) << stored << " after " << last;
}

TEST_F(PreferencesTest, EveryThreadMayWrite) {
  const auto write = [](const std::string& name) {
    for (int i = 0; i < 20; ++i) QVPreferences::SetInt(name + std::to_string(i), i);
  };
  std::thread other(write, "a");
  write("b");
  other.join();
  NewRun();
  for (int i = 0; i < 20; ++i) {
    // The default of -1 tells a lost key from a stored 0.
    EXPECT_EQ(QVPreferences::GetInt("a" + std::to_string(i), -1), i);
    EXPECT_EQ(QVPreferences::GetInt("b" + std::to_string(i), -1), i);
  }
}

TEST_F(PreferencesTest, GatheredChangesAreSeenAtOnceAndWrittenAtTheEnd) {
  const auto stored = [this] { return Engine::Files::ReadText(Folder / "data/qv_default_prefs").value_or(""); };
  // As long as this handle lives, writes of this thread stay in memory. Letting go of the inner
  // one writes nothing, as the outer still holds; another thread is not bound by either.
  auto oneWrite = QVPreferences::Gather();
  QVPreferences::SetInt("first", 1);
  {
    const auto inner = QVPreferences::Gather();
    QVPreferences::SetInt("second", 2);
  }
  EXPECT_EQ(QVPreferences::GetInt("second"), 2);
  EXPECT_EQ(stored(), "");
  std::thread([] { QVPreferences::SetInt("of another thread", 3); }).join();
  EXPECT_NE(stored().find("of another thread"), std::string::npos);
  QVPreferences::SetInt("last", 4);
  EXPECT_EQ(stored().find("last"), std::string::npos);
  oneWrite = nullptr;
  NewRun();
  EXPECT_EQ(QVPreferences::GetInt("first") + QVPreferences::GetInt("second") + QVPreferences::GetInt("last"), 7);
}

TEST_F(PreferencesTest, ADamagedFileIsSetAsideAndTheGameGoesOn) {
  std::filesystem::create_directories(Folder / "data");
  std::ofstream(Folder / "data/qv_default_prefs") << "{\"coins\": 1";
  EXPECT_FALSE(QVPreferences::HasKey("coins"));
  QVPreferences::SetInt("coins", 2);
  EXPECT_TRUE(std::filesystem::exists(Folder / "data/qv_default_prefs.damaged"));

  // One that is there but cannot be read must not be written over either.
  std::filesystem::remove(Folder / "data/qv_default_prefs");
  std::filesystem::create_directories(Folder / "data/qv_default_prefs");
  std::filesystem::remove(Folder / "data/qv_default_prefs.damaged");
  NewRun();
  QVPreferences::SetInt("coins", 3);
  EXPECT_TRUE(std::filesystem::is_directory(Folder / "data/qv_default_prefs.damaged"));
  NewRun();
  EXPECT_EQ(QVPreferences::GetInt("coins"), 3);

  // Once there was an earlier write, its values come back, also when the file is gone.
  QVPreferences::SetInt("coins", 4);
  // Five bytes are too few to parse, so the 4 is lost and the 3 of the write before comes back.
  // The first round meets the cut file, the second none at all.
  std::filesystem::resize_file(Folder / "data/qv_default_prefs", 5);
  for (int run = 0; run < 2; ++run) {
    NewRun();
    EXPECT_EQ(QVPreferences::GetInt("coins"), 3);
    std::filesystem::remove(Folder / "data/qv_default_prefs");
  }
}

TEST_F(PreferencesTest, TakesOverWhatTheEnginesSettingsHold) {
  Engine::StoredSettings::SetText("name", "n");
  Engine::StoredSettings::SetInt("level", 3);
  // A name that the settings lack creates no key, and what is taken over is copied, not moved.
  QVPreferences::MigratePrefsData({"name", "missing"}, {"level"}, {"missing"});
  EXPECT_EQ(QVPreferences::GetString("name"), "n");
  EXPECT_EQ(QVPreferences::GetInt("level"), 3);
  EXPECT_FALSE(QVPreferences::HasKey("missing"));
  EXPECT_TRUE(Engine::StoredSettings::HasKey("level"));
}

}  // namespace
}  // namespace Foundation
