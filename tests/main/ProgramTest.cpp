#include <gmock/gmock.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>

#include "engine/base/Files.h"

using namespace Engine;

namespace {

// Runs the game itself, as a player would from a shell.
class ProgramTest : public testing::Test {
 protected:
  ProgramTest() { std::filesystem::create_directories(Folder); }
  ~ProgramTest() override { std::filesystem::remove_all(Folder); }

  int Run(const std::string& words) {
    const std::string data = "VELMORA_DATA=" + (Folder / "data").string() + " VELMORA_CACHE=" + (Folder / "cache").string();
    const int status = std::system(
        (data + " " VELMORA_BUILD_FOLDER "/src/main/velmora " + words + " > " + (Folder / "out").string() + " 2>&1").c_str());
    return WIFEXITED(status) ? WEXITSTATUS(status) : -1;
  }
  std::string Output() const { return Files::ReadText(Folder / "out").value_or(""); }

  const std::filesystem::path Folder = std::filesystem::temp_directory_path() / ("velmora-run-" + std::to_string(getpid()));
};

TEST_F(ProgramTest, PlaysOffScreenAndSavesPictures) {
  ASSERT_EQ(Run("--offscreen --size 540x960 --pictures " + (Folder / "pictures").string()), 0) << Output();
  EXPECT_THAT(Output(), testing::HasSubstr((Folder / "pictures").string()));
  // An empty screen packs into far less.
  EXPECT_GT(std::filesystem::file_size(Folder / "pictures/begin.png"), 100000u);
}

TEST_F(ProgramTest, EveryTemplateIsSound) { EXPECT_EQ(Run("--check"), 0) << Output(); }

TEST_F(ProgramTest, AFailedScriptIsAFailure) {
  ASSERT_TRUE(Files::WriteSafely(Folder / "steps", "wait 0.1\nexpect Unicorn\n"));
  EXPECT_EQ(Run("--offscreen --script " + (Folder / "steps").string()), 1);
  EXPECT_THAT(Output(), testing::HasSubstr("line 2: expect Unicorn: it is not there"));
  EXPECT_EQ(Run("--fly"), 2);
}

}  // namespace
