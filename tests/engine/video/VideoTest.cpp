/*
 * Plays a short clip with off-screen graphics and checks the picture shown and the events told.
 * The fixture writes PrepareCompleted, Ended and Failed into Heard as p, e and f, so one
 * comparison covers both which events came and in what order. Tests move time on with Step, while
 * damaged copies of the clip go straight through Film.
 */
#include <gtest/gtest.h>

#include "engine/base/FrameLoop.h"
#include "engine/base/ThreadPool.h"
#include "engine/draw/Graphics.h"
#include "engine/scene/Node.h"
#include "engine/video/Film.h"
#include "engine/video/VideoPlayer.h"
#include "support/Folders.h"
#include "support/TestFolder.h"

using namespace Engine;

namespace {

// Half a second with ten pictures a second: three are red, two are blue.
const std::string RedBlue = TestSupport::SourceFolder() + "/tests/engine/video/red_blue.mp4";

class VideoTest : public testing::Test {
 protected:
  VideoTest() {
    Graphics::Instance().OpenOffScreen();
    Player->PrepareCompleted.Add([this] { Heard += "p"; });
    Player->Ended.Add([this] { Heard += "e"; });
    Player->Failed.Add([this] { Heard += "f"; });
  }
  ~VideoTest() override { Root->DestroyNow(); }

  // The pool is drained before the frame, so the result does not hang on how fast its threads run.
  void Step(double seconds) {
    ThreadPool::Finish();
    FrameLoop::Instance().Step(seconds);
  }
  bool IsRed() const {
    const Pixels shown = Player->Picture()->Read();
    return shown.At(32, 24)[0] > 200 && shown.At(32, 24)[2] < 50;
  }

  // Must stay above Player, whose initializer already uses it.
  Node* Root = Node::Create("Root");
  VideoPlayer* Player = Root->AddComponent<VideoPlayer>();
  std::string Heard;
};

TEST_F(VideoTest, ShowsItsPicturesInTimeAndTellsItsEnd) {
  Player->Prepare(RedBlue);
  Step(0.1);
  ASSERT_EQ(Heard, "p");
  EXPECT_TRUE(IsRed());
  Step(1);
  EXPECT_TRUE(IsRed()) << "it waits for Play";
  Player->Play();
  Step(0.25);
  EXPECT_TRUE(IsRed());
  // 0.25 and 0.1 make 0.35 seconds, past the three red pictures, which end at 0.3.
  Step(0.1);
  Step(0);
  EXPECT_FALSE(IsRed());
  EXPECT_EQ(Heard, "p");
  Step(0.2);
  EXPECT_EQ(Heard, "pe");
  EXPECT_FALSE(Player->IsPlaying());
}

// Each byte of the tables once, and the file cut at many places: whatever comes of it, it is told and nothing is read
// beyond the file.
TEST_F(VideoTest, DamagedFilesEndInAFailure) {
  const TestSupport::TestFolder folder;
  const std::string sound = *Files::ReadText(RedBlue);
  const auto read = [&](const std::string& bytes) {
    Files::WriteSafely(folder / "film.mp4", bytes);
    try {
      const Film film = Film::Read(folder / "film.mp4");
      for (int i = 0; i < film.Count(); ++i) film.Picture(i);
    } catch (const std::runtime_error&) {
      return false;
    }
    return true;
  };
  EXPECT_TRUE(read(sound));
  for (size_t length = 0; length < sound.size(); length += 97) EXPECT_FALSE(read(sound.substr(0, length))) << length;
  for (size_t at = sound.rfind("moov"); at < sound.size(); ++at) {
    std::string damaged = sound;
    damaged[at] = '\xff';
    // The result is ignored, as a film with one changed byte may still be readable.
    read(damaged);
  }
  Player->Prepare(folder / "none.mp4");
  Step(0.1);
  EXPECT_EQ(Heard, "f");
}

}  // namespace
