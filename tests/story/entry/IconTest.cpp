// The story's icon on the home page.

#include "EntryFixture.h"
#include "app/start/LaunchList.h"
#include "foundation/settings/QVPreferences.h"
#include "kit/features/IStoryFeatures.h"
#include "player/Ferrule.h"
#include "story/core/StoryEvent.h"
#include "support/TestSettings.h"

using App::IStoryFeatures;
using Engine::Things::Find;
using Engine::Things::TextOf;

class IconTest : public EntryFixture {
 protected:
  // The number as the icon shows it, which lags behind the stored count while a star is flying.
  static std::string Stars() { return TextOf(*Find("Icon/Stars")); }
};

TEST_F(IconTest, ItComesAliveWithEnoughStars) {
  SetRepaired(101, 0);
  SetStars(0);
  Story::StarDataControl::SetAddStar(false);
  ComeHome();
  ASSERT_TRUE(Await("StoryIcon/Icon"));
  EXPECT_EQ(Play("expect no Icon/RedPoint"), "");
  SetStars(1);
  Story::StarDataControl::SetAddStar(false);
  ComeHome();
  EXPECT_EQ(Play("wait 1\nexpect Icon/RedPoint\nexpect " + Quoted(Data().GetCurrentScene()->GetItemTextId(0))), "");
  EXPECT_EQ(Stars(), "1");
  Run(5);
  // The tip is hidden by its scale and stays in the tree, so the test looks at the scale and not
  // at whether it is there.
  EXPECT_EQ(Find("Icon/Tips")->LocalScale().X, 0);

  TestSettings settings;
  // An unknown value still shows the icon, while 2 takes it away.
  settings.Set("story_scene_entrance_type", 3);  // no such way in
  ComeHome();
  EXPECT_TRUE(Await("StoryIcon/Icon"));
  settings.Set("story_scene_entrance_type", 2);
  ComeHome();
  EXPECT_FALSE(IsThere("StoryIcon/Icon"));
}

TEST_F(IconTest, AStarFliesInBeforeTheNumberChanges) {
  SetRepaired(101, 0);
  SetStars(2);
  Story::StarDataControl::SetAddStar(false);
  ComeHome();
  ASSERT_TRUE(Await("StoryIcon/Icon"));
  Run(1);
  // The count rises at once, but the label must wait for the star: still 2 after half a second, 3
  // after one and a half. Finish is called once, on arrival.
  IStoryFeatures::Current().UpdateStarCount(1);
  Ends ends;
  IStoryFeatures::Current().FlyStarsToIcon(ends.Finish);
  Run(0.5);
  EXPECT_EQ(Stars(), "2");
  EXPECT_EQ(ends.Finished, 0);
  Run(1);
  EXPECT_EQ(Stars(), "3");
  EXPECT_EQ(ends.Finished, 1);
  EXPECT_FALSE(IsThere("RewardStar") || IStoryFeatures::Current().HasNewStars());

  IStoryFeatures::Current().UpdateStarCount(1);
  Engine::Node* icon = Find("StoryIcon/Icon");
  icon->SetActive(false);
  // No frame is run before the check, so Finish must be called within this call; otherwise the
  // home page would wait for a flight that never starts.
  IStoryFeatures::Current().FlyStarsToIcon(ends.Finish);
  EXPECT_EQ(ends.Finished, 2) << "nothing can fly to a hidden icon";
  icon->SetActive(true);
}

TEST_F(IconTest, ADamagedPictureIsFetchedAnew) {
  SetRepaired(101, 0);
  ComeHome();
  ASSERT_TRUE(Await("StoryIcon/Icon"));
  Engine::Files::WriteSafely(Data().GetCurrentScene()->SmallIcon.Path, "noise");
  // The icon has to go during the event itself, as the picture's file can no longer be read, and
  // come back once a new one is fetched.
  App::MainStoryRepository::EventApi().Raise(Story::StoryEvent::EntranceDownloadSuccess);
  EXPECT_FALSE(IsThere("StoryIcon/Icon"));
  EXPECT_TRUE(Await("StoryIcon/Icon"));
}

TEST_F(IconTest, AKillAfterAWonLevelCostsNoStar) {
  const auto& steps = App::LaunchList::MainStory;
  const auto give = std::ranges::find(steps, "GiveOwedStar", &App::LaunchStep::Name);
  // Must hold before the iterator is dereferenced below.
  ASSERT_NE(give, steps.end());
  SetStars(2);
  // A reference into the live player tree, so the old level is written back at the end.
  auto& level = Player::Ferrule::RootAttr().level.current_level;
  const int before = level;
  level = 5;
  // The owed entry names the level being won. Level 5 with 5 owed means that the win was not
  // saved, so the count stays 2. With 4 owed the player is past that level and gets the star, 2 +
  // 1 = 3, and the second start must not give it again.
  Foundation::QVPreferences::SetInt(IStoryFeatures::StarOwed, 5);  // killed before the win was saved
  give->Work();
  EXPECT_EQ(IStoryFeatures::Current().GetStarCount(), 2);
  Foundation::QVPreferences::SetInt(IStoryFeatures::StarOwed, 4);
  for (int start = 0; start < 2; ++start) give->Work();
  EXPECT_EQ(IStoryFeatures::Current().GetStarCount(), 3);
  level = before;
}
