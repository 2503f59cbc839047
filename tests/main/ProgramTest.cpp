#include <gmock/gmock.h>

#include <csignal>

#include "support/GameProgram.h"

namespace {

class ProgramTest : public testing::Test, protected TestSupport::GameProgram {};

TEST_F(ProgramTest, PlaysOffScreenAndSavesPictures) {
  ASSERT_EQ(Launch("--offscreen --size 540x960 --pictures " + (Folder / "pictures")), 0) << Output();
  EXPECT_THAT(Output(), testing::HasSubstr(Folder / "pictures"));
  // An empty screen packs into far less.
  EXPECT_GT(std::filesystem::file_size(Folder / "pictures/begin.png"), 100000u);
}

TEST_F(ProgramTest, EndsOffScreenWhenItIsAskedTo) {
  Engine::Files::WriteSafely(Folder / "steps", "picture begun.png\nwait 3000\n");
  const std::string picture = Folder / "begun.png";
  EXPECT_EQ(Launch("--offscreen --script " + (Folder / "steps") + " --pictures " + (Folder / "") +
                   " > /dev/null 2>&1 & while kill -0 $! && [ ! -s " + picture + " ]; do sleep 0.1; done; " +
                   "kill $!; wait $!"),
            128 + SIGTERM);
}

TEST_F(ProgramTest, EveryTemplateIsSound) { EXPECT_EQ(Launch("--check"), 0) << Output(); }

TEST_F(ProgramTest, AFailedScriptIsAFailure) {
  EXPECT_EQ(Play("wait 0.1\nexpect Unicorn\n"), 1);
  EXPECT_THAT(Output(), testing::HasSubstr("line 2: expect Unicorn: it is not there"));
  EXPECT_EQ(Launch("--fly"), 2);
}

}  // namespace
