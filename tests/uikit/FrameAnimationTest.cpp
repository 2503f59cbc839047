/*
 * Plays picture sequences from small atlases written to a temporary package, and reads from the
 * view which picture each frame shows. The fixture builds atlases and view, and one helper runs an
 * animation and returns the picture numbers as a string.
 */
#include <gtest/gtest.h>

#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/Json.h"
#include "engine/scene/Node.h"
#include "support/TestFolder.h"
#include "uikit/widgets/FrameAnimation.h"

namespace UiKit {
namespace {

// Atlases "Spark" with three pictures and "Still" with one.
class FrameAnimationTest : public testing::Test {
 protected:
  FrameAnimationTest() {
    Engine::Folders::SetPackage(Folder / "package");
    const std::string page = Engine::PictureFile::WritePng(Engine::Pixels::Filled(8, 8, 0xFFFFFFFF));
    Engine::Files::WriteSafely(Folder / "package/pictures/page.png", page);
    // The atlas file on disk is named "ImageSpark", while the animation asks for
    // "Image/Spark/it_0".
    for (const auto& [atlas, count] : {std::pair{"ImageSpark", 3}, std::pair{"ImageStill", 1}}) {
      Engine::Value sprites;
      for (int i = 0; i < count; ++i) {
        sprites.Set("it_" + std::to_string(i), Engine::Value::Object{{"page", 0}, {"w", 8}, {"h", 8}});
      }
      const Engine::Value::Object content{{"pages", Engine::Value::List{"page.png"}}, {"sprites", sprites}};
      Engine::Files::WriteSafely(Folder / ("package/pictures/" + std::string(atlas) + ".json"),
                                 Engine::Json::Write(content));
    }
    View = Object->AddComponent<Engine::SpriteView>();
  }
  ~FrameAnimationTest() override {
    Object->DestroyNow();
    // The package folder is a setting of the whole process and would otherwise point into a folder
    // of this test.
    Engine::Folders::SetPackage({});
  }

  // The numbers of the pictures that so many frames show.
  std::string Play(const std::string& first, float speed, bool isLooping, int frames) {
    auto* animation = Object->AddComponent<FrameAnimation>();
    animation->FirstFrameAddress = first;
    // More than either atlas holds, so the animation has to find out by itself where the pictures
    // end.
    animation->MaxFrame = 20;
    animation->Speed = speed;
    animation->Loop = isLooping;
    std::string shown;
    for (int i = 0; i < frames; ++i) {
      Engine::FrameLoop::Instance().Step(0.01);
      // The last character of the name is the number, which works for up to ten pictures.
      shown += View->GetSprite()->Name.back();
    }
    // Has to be read before the component is destroyed.
    IsRunning = animation->IsEnabled();
    animation->DestroyNow();
    return shown;
  }

  TestSupport::TestFolder Folder;
  Engine::Node* Object = Engine::Node::Create("Animation");
  Engine::SpriteView* View = nullptr;
  bool IsRunning = false;
};

TEST_F(FrameAnimationTest, PlaysAllPicturesThatThereAre) {
  // The first step already moves on, so the row begins with 1 and not with 0.
  EXPECT_EQ(Play("Image/Spark/it_0", 1, true, 7), "1201201");
  // Half a picture a frame: 0.5, 1, 1.5 and 2 show 0, 1, 1 and 2, and without looping it stays on
  // the last one.
  EXPECT_EQ(Play("Image/Spark/it_0", 0.5f, false, 7), "0112222");
  EXPECT_TRUE(IsRunning);
  EXPECT_EQ(Play("Image/Still/it_0", 1, true, 2), "00");
  // With a single picture there is nothing to play and the animation switches itself off, whereas
  // one that has reached its end stays enabled.
  EXPECT_FALSE(IsRunning);
}

}  // namespace
}  // namespace UiKit
