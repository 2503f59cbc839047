// What the page tells the collection server.

#include "SceneFixture.h"
#include "StoryReports.h"
#include "engine/script/Script.h"

using Engine::Script;

// Turns the collected events into short lines and compares them with the expected ones, step by
// step. Take empties the collection, so a line belongs to the steps since the last call. Comparing
// whole lists also fails on a doubled, missing or misplaced report.
class ReportsTest : public SceneFixture {
 protected:
  // The story's events since the last call with those fields that only some of them have.
  static std::vector<std::string> Take() {
    std::vector<std::string> lines;
    for (const Engine::Value& event : TakeStoryReports()) {
      const std::string& name = event["action"].AsText();
      if (name == "story_star_add") continue;
      std::string line = name + " " + event["story_current_scene"].ToText();
      // The fixed order of the fields makes the lines comparable: "story_action_click 101 1014 2 1
      // fail" is item 1014 at a price of 2, with 1 star and the status "fail".
      for (const char* field : {"story_current_scene_action", "story_star_price", "story_star_num", "scene_status",
                                "story_action_status", "story_help_popup_button_type"}) {
        if (event.Has(field)) line += " " + event[field].ToText();
      }
      // A missing level shows up as extra words, which no expected line contains. Events with a
      // scene status are exempt.
      if (!event.Has("level_index") && !event.Has("scene_status")) line += " without the level";
      lines.push_back(line);
    }
    return lines;
  }
};

TEST_F(ReportsTest, EachStepIsReportedOnce) {
  using Lines = std::vector<std::string>;
  SetRepaired(101, 3);
  SetStars(1);
  // Throws away what the preparation reported.
  Take();
  ASSERT_TRUE(Open({}));
  const struct {
    const char* Steps;
    Lines Reports;
  } cases[] = {
      {"wait 0.5", {"story_scene_enter 101", "story_scene_list_click 101 ongoing"}},
      {"tap Icon/Bubble\nwait 1", {"story_action_click 101 1014 2 1 fail", "story_help_popup_show 101 1014 2 1"}},
      {"tap LockGuidePopup/Content/Close\nwait 1", {"story_help_popup_click 101 1014 2 1 close"}}};
  for (const auto& each : cases) {
    EXPECT_EQ(Script(each.Steps).Play(), "");
    EXPECT_EQ(Take(), each.Reports);
  }
  SetStars(3);
  EXPECT_EQ(Script("tap Icon/Bubble\nwait 1\ntap Icon/Label\nwait 6\nexpect SceneFinishPopup").Play(), "");
  // The reports name 3 stars even for the success, the count before the price of 2 is taken.
  EXPECT_EQ(Take(), (Lines{"story_action_click 101 1014 2 3 action_popup", "story_action_click 101 1014 2 3 success",
                           "story_scene_action_click 101 1014 2 3", "story_scene_complete 101"}));
}
