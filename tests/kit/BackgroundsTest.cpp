/*
 * Looks up the picture for a home scene, shipped or downloaded, and checks what is answered when
 * it is missing, damaged, already in memory or named with a path. The fixture itself plays the
 * story features, so the scene that Find sets is the one the search asks for. Download puts bytes
 * where that search looks on disk, and a log collects the faults for the tests to compare.
 */
#include <gmock/gmock.h>

#include <thread>

#include "engine/base/FrameLoop.h"
#include "engine/base/NamedAssets.h"
#include "engine/draw/Atlas.h"
#include "engine/draw/Pixels.h"
#include "kit/assets/LoadAssetsManager.h"
#include "kit/background/StoryBgPathHelper.h"
#include "kit/background/TilePathHelper.h"
#include "kit/features/IStoryFeatures.h"
#include "support/FaultRecorder.h"
#include "support/TestFolder.h"

namespace App {
namespace {

class BackgroundsTest : public testing::Test, public IStoryFeatures {
 protected:
  BackgroundsTest() { IStoryFeatures::SetCurrent(this); }
  std::string GetHomeBg() override { return Scene; }

  static void Download(const std::string& name, const std::string& bytes) {
    Engine::Files::WriteSafely(StoryBgPathHelper::GetFullDiskPath(name), bytes);
  }
  static std::string Picture() { return Engine::PictureFile::WritePng(Engine::Pixels::Filled(8, 16, 0x336699FF)); }

  // The name of the picture that is found for the scene.
  std::string Find(const std::string& scene) {
    // The answer may come in a later frame, so frames run until it is there. An empty string
    // stands for no answer yet, which is why an answer without a picture is written as "nothing".
    Scene = scene;
    std::string found;
    TilePathHelper::GetHomeBgSprite(
        [&](const std::string& name, const Engine::Sprite::Ptr& picture) { found = picture ? name : "nothing"; });
    while (found.empty()) {
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
      Engine::FrameLoop::Instance().Step(0);
    }
    return found;
  }

  TestSupport::TestFolder Folder;
  TestSupport::FaultRecorder Log;
  std::string Scene;
};

TEST_F(BackgroundsTest, AMissingPictureIsReplacedUnderItsOwnAddress) {
  auto& pictures = LoadAssetsManager::Instance();
  pictures.LoadSpriteWithDefaultPath("Background/none", "Background/start");
  EXPECT_EQ(Log.Faults(), std::vector<std::string>{"Launch - Sprite not exist: Background/none||P1"});
  ASSERT_TRUE(pictures.GetSpriteByPath("Background/none"));
  pictures.RemoveSpriteByPath("Background/none");
  EXPECT_FALSE(pictures.GetSpriteByPath("Background/none"));
}

TEST_F(BackgroundsTest, ThePictureOfTheSceneOrTheDefault) {
  EXPECT_EQ(Find(""), TilePathHelper::DefaultHomeBg);
  EXPECT_EQ(Find("story_home_102"), "story_home_102.png");
  EXPECT_EQ(Find("scene_7"), TilePathHelper::DefaultHomeBg);
  Download("scene_7.png", Picture());
  EXPECT_EQ(Find("scene_7"), "scene_7.png");
  EXPECT_TRUE(Log.Faults().empty());

  std::filesystem::remove(StoryBgPathHelper::GetFullDiskPath("scene_7.png"));
  EXPECT_EQ(Find("scene_7"), "scene_7.png") << "it is kept";
  // With the file gone, the picture lives on in memory until it is removed here.
  TilePathHelper::RemoveAndRefresSprite("scene_7.png");
  EXPECT_EQ(Find("scene_7"), TilePathHelper::DefaultHomeBg);
}

TEST_F(BackgroundsTest, PicturesOfFormerScenesAreGivenBack) {
  // Weak pointers let the test watch the pages without keeping them in memory.
  std::vector<std::pair<std::string, std::weak_ptr<Engine::Texture>>> shipped;
  for (const auto& [name, picture] : Engine::Atlas::Named("Background")->Sprites()) {
    shipped.emplace_back(name, picture->Page);
  }
  const auto megabytes = [&] {
    int64_t bytes = 0;
    for (const auto& [name, page] : shipped) {
      // Four bytes a pixel, counted in 64 bits: a page of 1024 by 2048 gives 8 megabytes after the
      // shift by 20.
      if (const auto kept = page.lock()) bytes += int64_t{4} * kept->Width() * kept->Height();
    }
    return bytes >> 20;
  };
  for (const auto& [name, page] : shipped) Find(name);
  // The scene asked for last is the one in use, so Release can drop the others, and 101 has to be
  // read anew.
  Find("story_home_102");
  EXPECT_GT(megabytes(), 100);
  Engine::UnusedAssets::Release();
  EXPECT_LT(megabytes(), 40);
  EXPECT_EQ(Find("story_home_101"), "story_home_101.png") << "it is read again";
}

TEST_F(BackgroundsTest, ADamagedFileGivesTheDefaultUntilItIsReplaced) {
  // A PNG's signature and header take 33 bytes, so the file begins well and breaks off after them.
  Download("scene_8.png", Picture().substr(0, 60));
  EXPECT_EQ(Find("scene_8"), TilePathHelper::DefaultHomeBg);
  EXPECT_EQ(Log.Faults().size(), 1u);
  Download("scene_8.png", Picture());
  EXPECT_EQ(Find("scene_8"), "scene_8.png");
}

TEST_F(BackgroundsTest, ASearchThatFailsAtOnceIsLoggedAndAnswered) {
  const auto file = StoryBgPathHelper::GetFullDiskPath("scene_9.png");
  std::filesystem::create_directories(file.parent_path());
  std::filesystem::create_symlink(file, file);  // whether it exists cannot be said
  Scene = "scene_9";
  // The answer is appended, so a second call would show, and no frame runs, so it must come within
  // the call itself.
  std::string answer;
  TilePathHelper::GetHomeBgSprite([&](const std::string& name, const Engine::Sprite::Ptr& picture) {
    answer += "'" + name + "'" + (picture ? " with a picture" : "");
  });
  EXPECT_EQ(answer, "''");
  EXPECT_THAT(Log.Faults(),
              testing::ElementsAre(testing::StartsWith("Home - Load Story Bg Sprite error scene_9.png ")));
}

TEST_F(BackgroundsTest, ANameNeverLeadsOutOfTheFolder) {
  // A real picture lies outside, so the default shows that the name was refused and not just that
  // nothing was there.
  Engine::Files::WriteSafely(Folder / "data/PictureData/private.png", Picture());
  const std::vector<std::string> names{"../private", "..\\private", "a/../../private", "/etc/passwd",
                                       std::string(300, 'x')};
  for (const std::string& name : names) {
    EXPECT_EQ(Find(name), TilePathHelper::DefaultHomeBg) << name;
  }
}

}  // namespace
}  // namespace App
