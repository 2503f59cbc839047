/*
 * Checks how the background changes from one picture to the next when the story names a new one.
 * The view is built from a small template with three sprites, the test sets the picture name
 * through its own story object, and time is stepped by hand to look at the fade halfway and at its
 * end.
 */
#include "engine/asset/Catalogue.h"
#include "game/view/scene/BackgroundTransitionView.h"
#include "game/view/tiles/TileStage.h"
#include "kit/features/IStoryFeatures.h"

namespace GameView {
namespace {

struct Story : App::IStoryFeatures {
  std::string Picture = "story_home_101";
  std::string GetHomeBg() override { return Picture; }
};

class BackgroundTest : public TileStage {
 protected:
  BackgroundTest() { App::IStoryFeatures::SetCurrent(&Home); }

  Story Home;
};

TEST_F(BackgroundTest, FadesOverToANewPicture) {
  Engine::Node* node = Engine::Catalogue::ReadTemplate(R"({
    "BackgroundTransitionView": {"Before": "Before", "Now": "Now", "Sides": "Sides"},
    "children": {"Before": {"SpriteView": {}}, "Now": {"SpriteView": {}}, "Sides": {"SpriteView": {}}}
  })",
                                                       "background");
  node->SetParent(Board);
  auto* background = node->Get<BackgroundTransitionView>();
  const auto shown = [node](const char* view) { return node->Find(view)->Get<Engine::SpriteView>(); };

  // A call before InitImage and a call with an unchanged picture both report back at once, without
  // any time passing.
  background->UpdateImage(Count("too early"));
  background->InitImage();
  background->UpdateImage(Count("the same"));
  EXPECT_EQ(Calls, (std::map<std::string, int>{{"the same", 1}, {"too early", 1}}));

  Home.Picture = "story_home_102";
  background->UpdateImage(Count("changed"));
  // After 0.6 s the old picture is still set and the new one invisible; after 1.9 s only the new
  // one is left, but the caller is told later, by 2.1 s.
  Pass(0.6);
  EXPECT_EQ(shown("Before")->GetSprite()->Name, "Background/story_home_101");
  EXPECT_EQ(shown("Now")->Alpha(), 0);
  Pass(1.3);
  EXPECT_EQ(shown("Now")->GetSprite()->Name, "Background/story_home_102");
  EXPECT_EQ(shown("Now")->Alpha(), 1);
  EXPECT_FALSE(shown("Before")->GetSprite());
  EXPECT_EQ(Calls["changed"], 0);
  Pass(0.2);
  EXPECT_EQ(Calls["changed"], 1);
}

}  // namespace
}  // namespace GameView
