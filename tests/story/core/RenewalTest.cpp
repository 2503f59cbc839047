// What becomes of the player's copies of a scene when another version of it ships.

#include "StoryFixture.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/ThreadPool.h"
#include "engine/web/WebCall.h"
#include "story/core/files/SceneRenewal.h"

namespace Story {
namespace {

namespace fs = std::filesystem;

class RenewalTest : public StoryFixture, App::ICoreProvider {
 protected:
  RenewalTest() {
    ICoreProvider::SetCurrent(this);
    Tables.Add(101, 1, {1});
  }

  std::map<std::string, std::string> StreamFiles() override {
    std::map<std::string, std::string> files;
    for (const char* name : Names) files[name] = Engine::FileAddress(Package() / name);
    return files;
  }

  // Files that were written so many days ago.
  static void Write(const fs::path& folder, char version, int daysAgo) {
    for (const char* name : Names) {
      Engine::Files::WriteSafely(folder / name, name + std::string(1, version));
      // Set after the writing, which would make the file new again; the tests depend on these
      // times.
      fs::last_write_time(folder / name, fs::file_time_type::clock::now() - std::chrono::hours(24 * daysAgo));
    }
  }
  // Runs the renewal to its end: the pool has to finish before the frame is stepped, and isDone is
  // captured by reference, so the callback must have run before this returns.
  void StartGame() {
    Launch();
    bool isDone = false;
    SceneRenewal::Run(Data().SceneMetas(), [&] { isDone = true; });
    Engine::ThreadPool::Finish();
    Engine::FrameLoop::Instance().Step(0);
    EXPECT_TRUE(isDone);
  }
  // One character for each of Names in their order, the last of the file, with - for a missing
  // one: 2222222 means that all seven are of version 2.
  std::string Versions() {
    std::string versions;
    for (const char* name : Names) versions += Engine::Files::ReadText(Own() / name).value_or("-").back();
    return versions;
  }
  fs::path Package() const { return Folder / "package/content/story/101 a"; }
  fs::path Own() const { return Folder / "data/PictureData/mgame"; }

  static constexpr std::array Names{"101_a",          "101_scene_a",    "101_entrance_a", "101_opv.mp4",
                                    "101_pdata.json", "101_before.png", "101_after.png"};
};

TEST_F(RenewalTest, ASceneDrawnAnewReplacesItsCopy) {
  Write(Package(), '1', 9);
  StartGame();
  EXPECT_EQ(Versions(), "-------") << "only what the player has";
  Write(Own(), '1', 2);
  Engine::Files::WriteSafely(Own() / "101_video.mp4", "the former film");
  // This start sees version 1 of the package next to the copy. Without it there would be nothing
  // to tell version 2 from, since that is dated five days back and the copy only two.
  StartGame();
  Write(Package(), '2', 5);  // before the player's copy was made, but installed after it
  StartGame();
  EXPECT_EQ(Versions(), "2222222");
  EXPECT_FALSE(fs::exists(Own() / "101_video.mp4"));
}

TEST_F(RenewalTest, WhatCameFromAServerStaysWhenItIsNewer) {
  Write(Own(), 's', 2);
  Write(Package(), '2', 5);
  StartGame();
  EXPECT_EQ(Versions(), "sssssss");
  Write(Package(), '3', 1);
  StartGame();
  EXPECT_EQ(Versions(), "3333333");
}

TEST_F(RenewalTest, AllOfASceneOrNothingIsReplaced) {
  Write(Own(), '1', 9);
  Write(Package(), '2', 5);
  const fs::path obstacle = Own() / "101_after.png.next";  // as a full disk would be
  // A folder that isn't empty stands where the new file would be prepared, so that file can't be
  // written.
  fs::create_directories(obstacle / "a");
  StartGame();
  EXPECT_EQ(Versions(), "1111111");
  fs::remove_all(obstacle);

  // Killed while it was replaced: the rest lies beside its place.
  for (const char* name : Names) {
    // Plays a kill after two of seven: only 101_a and 101_after.png sort before 101_b and are in
    // place, while the other five still carry .next.
    const bool isDone = std::string_view(name) < "101_b";
    const fs::path place = Own() / (std::string(name) + (isDone ? "" : ".next"));
    fs::copy_file(Package() / name, place, fs::copy_options::overwrite_existing);
    // The copy would otherwise bear the present time instead of that of the package's file.
    fs::last_write_time(place, fs::last_write_time(Package() / name));
  }
  StartGame();
  EXPECT_EQ(Versions(), "2222222");
  const auto left = std::distance(fs::directory_iterator(Own()), fs::directory_iterator());
  EXPECT_EQ(left, static_cast<std::ptrdiff_t>(Names.size()) + 1) << "and the record";
}

}  // namespace
}  // namespace Story
