#include <gmock/gmock.h>

#include "support/GameProgram.h"

namespace {

class ProgramTest : public testing::Test, protected TestSupport::GameProgram {};

TEST_F(ProgramTest, PlaysOffScreenAndSavesPictures) {
  ASSERT_EQ(Launch("--offscreen --size 540x960 --pictures " + (Folder / "pictures")), 0) << Output();
  EXPECT_THAT(Output(), testing::HasSubstr(Folder / "pictures"));
  // An empty screen packs into far less.
  EXPECT_GT(std::filesystem::file_size(Folder / "pictures/begin.png"), 100000u);
}

TEST_F(ProgramTest, EveryTemplateIsSound) { EXPECT_EQ(Launch("--check"), 0) << Output(); }

TEST_F(ProgramTest, AFailedScriptIsAFailure) {
  EXPECT_EQ(Play("wait 0.1\nexpect Unicorn\n"), 1);
  EXPECT_THAT(Output(), testing::HasSubstr("line 2: expect Unicorn: it is not there"));
  EXPECT_EQ(Launch("--fly"), 2);
}

}  // namespace
