// What the ways into the story tell the collection server.

#include "EntryFixture.h"
#include "story/scene/StoryReports.h"

// Taking the reports also empties them, so the take after Preload throws away what coming home has
// reported, and each later one shows what a single tap caused.
TEST_F(EntryFixture, EachWayIsReportedOnce) {
  using Lines = std::vector<std::string>;
  const auto take = [] {
    Lines lines;
    for (const Engine::Value& event : TakeStoryReports()) {
      // A report without a popup type leaves the space at the end, as in the entrance click below.
      lines.push_back(event["action"].AsText() + " " + event["story_current_scene"].ToText() + " " +
                      event["story_popup_type"].ToText());
    }
    return lines;
  };
  SetRepaired(101, 0);
  Config.Own["story_scene_list_switch"] = 1;
  ComeHome();
  ASSERT_TRUE(Await("StoryIcon/Icon"));
  Preload(101);
  take();
  EXPECT_EQ(Play("tap StoryIcon/Icon/Button\nwait 1"), "");
  EXPECT_EQ(take(), (Lines{"story_home_entrance_click 101 ", "story_popup_show 101 story popup"}));
  EXPECT_EQ(Play("tap \"Help!\"\nwait 2"), "");
  EXPECT_EQ(take().front(), "story_popup_click 101 story popup");
  EXPECT_EQ(ActiveScene(), "MainStory");
}
