/*
 * Starts the game as a separate process and judges it by its exit code, its output and the files
 * it leaves. Launch passes a command line and Play a script of steps. The save file
 * LinkRootAttr.buf shows whether somebody has counted as a player.
 */
#include <gmock/gmock.h>

#include <csignal>
#include <utility>

#include "engine/base/FolderLock.h"
#include "support/GameProgram.h"

namespace {

class ProgramTest : public testing::Test, protected TestSupport::GameProgram {};

TEST_F(ProgramTest, PlaysOffScreenAndSavesPictures) {
  ASSERT_EQ(Launch("--offscreen --size 540x960 --pictures " + (Folder / "pictures")), 0) << Output();
  EXPECT_THAT(Output(), testing::HasSubstr(Folder / "pictures"));
  // An empty screen packs into far less.
  EXPECT_GT(std::filesystem::file_size(Folder / "pictures/begin.png"), 100000u);
  EXPECT_FALSE(std::filesystem::exists(Folder / "data/LinkRootAttr.buf")) << "nobody has played here";
}

TEST_F(ProgramTest, EndsOffScreenWhenItIsAskedTo) {
  Engine::Files::WriteSafely(Folder / "steps", "picture begun.png\nwait 3000\n");
  const std::string picture = Folder / "begun.png";
  // The shell runs the game in the background, waits until the picture has content or the process
  // is gone, and then ends it. The final wait returns the exit code, which for SIGTERM is 128 + 15
  // = 143.
  EXPECT_EQ(Launch("--offscreen --script " + (Folder / "steps") + " --pictures " + (Folder / "") +
                   " > /dev/null 2>&1 & while kill -0 $! && [ ! -s " + picture + " ]; do sleep 0.1; done; " +
                   "kill $!; wait $!"),
            128 + SIGTERM);
}

TEST_F(ProgramTest, ASecondCopyLeavesTheSavesAlone) {
  const Engine::FolderLock first(Folder / "data");
  // The lock is held by this test, so the game must refuse before it writes anything.
  EXPECT_EQ(Play("expect Play"), 1);
  EXPECT_THAT(Output(), testing::HasSubstr("Velmora is open already."));
  EXPECT_TRUE(std::filesystem::is_empty(Folder / "data"));
}

TEST_F(ProgramTest, ANewPlayerNeedsTheTables) {
  const std::string shipped = std::exchange(Package, Folder / "package");
  std::filesystem::create_directories(Package);
  for (const auto& part : std::filesystem::directory_iterator(shipped)) {
    const auto name = part.path().filename();
    if (name != "config") {
      // A relative target would be looked up from the link's own folder, so the full path is used.
      std::filesystem::create_symlink(std::filesystem::canonical(part), Package + "/" + name.string());
    }
  }
  EXPECT_EQ(Play("expect Play"), 1);
  EXPECT_THAT(Output(), testing::HasSubstr("nothing to play yet"));
  EXPECT_FALSE(std::filesystem::exists(Folder / "data/LinkRootAttr.buf"));

  Package = shipped;
  EXPECT_EQ(Play("expect Play"), 0) << Output();
  const auto saved = Engine::Files::ReadText(Folder / "data/LinkRootAttr.buf");
  // Rules out that the comparison at the end holds because the file is missing both times.
  EXPECT_GT(saved.value_or("").size(), 100u);

  // Whoever has played before loses nothing.
  Package = Folder / "package";
  // With this folder gone and the package lacking the tables, the game stops again, but the save
  // stays byte for byte.
  std::filesystem::remove_all(Folder / "data/InitConfig");
  EXPECT_EQ(Play("expect Play"), 1);
  EXPECT_EQ(Engine::Files::ReadText(Folder / "data/LinkRootAttr.buf"), saved);
}

TEST_F(ProgramTest, WhatTheEditorPlaysCountsForNobody) {
  // Where the game asks for consent first, nothing can be tapped until it is ready.
  Engine::Files::WriteSafely(Folder / "data/editor/device.json", R"({"SettingsCountry": "DE"})");
  Engine::Files::WriteSafely(Folder / "steps",
                             "tap \"CONTINUE\"\ntap Level/TemplateId\ntype t0001\ntap Level/Play\nexpect coreplayView");
  EXPECT_EQ(Launch("--editor --offscreen --script " + (Folder / "steps")), 0) << Output();
  EXPECT_FALSE(std::filesystem::exists(Folder / "data/LinkRootAttr.buf"));
}

TEST_F(ProgramTest, EveryTemplateIsSound) { EXPECT_EQ(Launch("--check"), 0) << Output(); }

TEST_F(ProgramTest, AFailedScriptIsAFailure) {
  EXPECT_EQ(Play("wait 0.1\nexpect Unicorn\n"), 1);
  EXPECT_THAT(Output(), testing::HasSubstr("line 2: expect Unicorn: it is not there"));
  // A failed step gives 1, an unknown option 2.
  EXPECT_EQ(Launch("--fly"), 2);
}

}  // namespace
