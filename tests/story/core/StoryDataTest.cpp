/*
 * Plays out the story's progress against made-up tables and stored texts. A test fills Tables,
 * calls Launch as a start of the game, acts on Scene, Data or StarDataControl, and often launches
 * again to see what was kept. Repaired gives the scenes in order with a digit for each item, 1
 * when it is finished, so 101:10 is scene 101 with the first of two done. Item ids are the scene's
 * id times ten plus the item's place, counted from 1.
 */
#include "StoryFixture.h"
#include "support/EventReports.h"

namespace Story {
namespace {

using StoryDataTest = StoryFixture;

constexpr const char* RewardKey = "MainStory_DataManager_RecentlyAquiredReward";

TEST_F(StoryDataTest, TheFirstUnfinishedSceneIsTheCurrentOne) {
  Tables.Add(102, 2, {1});
  Tables.Add(101, 1, {1, 1});
  Tables.Add(103, 3, {1});
  // Rows lie in the order of adding, not of the story: 0 is scene 102 and 2 is scene 103.
  Tables.Scenes[0].Level = 5;
  Tables.Scenes[2].SceneResourceUrl = "";
  _game->Level = 5;
  Launch();
  EXPECT_EQ(Repaired(), "101:00 102:0") << "a scene without files is left out";
  EXPECT_EQ(Lines.Fatal, std::vector<std::string>{"RG data invalid"});
  EXPECT_EQ(CurrentId(), 101);
  EXPECT_EQ(Prefs.GetInt("RescueGameManager_RecentlyUnlockedSceneID", 0), 101);

  Scene(101).FinishItem(0);
  Scene(101).FinishItem(1);
  Data().UnlockRecentlyScene();
  EXPECT_EQ(Data().GetRecentlyUnlockedSceneID(), 102);
  Launch();
  EXPECT_EQ(CurrentId(), 102);
  EXPECT_FALSE(Scene(102).CheckUnlockConditionIsCompleted()) << "the player's level has to be above";
  _game->Level = 6;
  EXPECT_TRUE(Scene(102).CheckUnlockConditionIsCompleted());

  Scene(102).FinishItem(0);
  Launch();
  EXPECT_EQ(CurrentId(), 102) << "the last one, when all are finished";
  EXPECT_TRUE(Data().CheckAllSceneIsFinished());
  EXPECT_EQ(Data().GetNextScene(), nullptr);
}

TEST_F(StoryDataTest, WhoHasFinishedTheStoryGoesOnWhenItGrows) {
  for (int order : {1, 2, 3}) Tables.Add(100 + order, order, {1});
  Launch();
  for (int scene : {101, 102, 103}) Scene(scene).FinishItem(0);
  SetStars(257);
  Launch();
  EXPECT_TRUE(Data().CheckAllSceneIsFinished());

  // The new scene costs 5 and 6, so 11 of the 257 stars are enough, and starting the game must not
  // spend or reset them.
  Tables.Add(104, 4, {5, 6});
  Tables.Scenes.back().Level = 43;
  Launch();
  EXPECT_EQ(CurrentId(), 104);
  EXPECT_EQ(Repaired(), "101:1 102:1 103:1 104:00");
  EXPECT_TRUE(Scene(104).CheckUnlockConditionIsCompleted());
  EXPECT_TRUE(Scene(104).HasEnoughStarsToFinish());
  EXPECT_EQ(StarDataControl::GetStarCount(), 257);
}

TEST_F(StoryDataTest, AReplayDoesNotMoveTheStoryBack) {
  for (int order : {1, 2, 3}) Tables.Add(100 + order, order, {1});
  Launch();
  Scene(101).FinishItem(0);
  Scene(102).FinishItem(0);
  Launch();
  // Scene 101 is opened again while 103 is the current one; unlocking must not go by the scene
  // that is being replayed.
  Data().OnSceneCreate(std::make_shared<MainStoryResource>(Data().GetSceneMetaBySceneID(101)));
  Data().UnlockRecentlyScene();
  EXPECT_EQ(Data().GetRecentlyUnlockedSceneID(), 103);
  Data().OnSceneClose();
  EXPECT_EQ(CurrentId(), 103);
}

TEST_F(StoryDataTest, WhatTheStarsAreEnoughFor) {
  // Finished items are skipped, and of the rest only the number shown counts. With prices 6 and 1
  // and one shown, five stars don't help, though they would pay for the hidden item. Of 4, 2 and
  // 1, five stars pay for two at most and seven for all three. With 6 and 2 left and both shown,
  // two stars pay for the second alone.
  const struct {
    std::vector<int> Prices;
    int Finished, Shown, Stars;
    bool IsOneEnough;
    int Count;
    bool IsAllEnough;
  } cases[] = {{{6, 1}, 0, 1, 5, false, 0, false},    {{4, 2, 1}, 0, 3, 5, true, 2, false},
               {{4, 2, 1}, 0, 3, 7, true, 3, true},   {{1, 6, 2}, 1, 2, 2, true, 1, false},
               {{1, 6, 2}, 1, 1, 2, false, 0, false}, {{1, 1}, 2, 2, 9, false, 0, false},
               {{1, 1}, 0, 0, 1, true, 1, false}};  // one is always offered
  for (const auto& [prices, finished, shown, stars, isOneEnough, count, isAllEnough] : cases) {
    Tables.Scenes.clear();
    Tables.Actions.clear();
    Tables.Add(101, 1, prices);
    Tables.Settings["story_action_show_num"] = shown;
    Root().story.progress = "";
    Launch();
    for (int i = 0; i < finished; ++i) Scene(101).FinishItem(i);
    SetStars(stars);
    const std::string name = std::to_string(&prices - &cases[0].Prices);
    EXPECT_EQ(Scene(101).HasEnoughStars(), isOneEnough) << name;
    EXPECT_EQ(Scene(101).GetCanFinishCount(), count) << name;
    EXPECT_EQ(Scene(101).HasEnoughStarsToFinish(), isAllEnough) << name;
  }
}

TEST_F(StoryDataTest, StarsThatWereWonWaitToBeShown) {
  EXPECT_EQ(StarDataControl::GetStarCount(), 1) << "as the asset's row says";
  std::vector<int> heard;
  // Added before the listener that records, so the test fails if its exception keeps later ones
  // from being called.
  const Engine::Event<int>::Callback broken = [](int) { throw std::runtime_error("broken"); };
  const Engine::Event<int>::Callback listener = [&](int count) { heard.push_back(count); };
  StarDataControl::OnStarCountChanged.Add(broken);
  StarDataControl::OnStarCountChanged.Add(listener);
  StarDataControl::UpdateStarCount(-3);
  EXPECT_FALSE(StarDataControl::GetAddStar());
  StarDataControl::UpdateStarCount(1);
  EXPECT_TRUE(StarDataControl::GetAddStar());
  // From 1 the count goes to -2 and then to -1: it isn't held at zero, and listeners get the new
  // total, not the change.
  EXPECT_EQ(heard, (std::vector<int>{-2, -1}));
  // The event outlives the test, while the listener refers to the local heard.
  StarDataControl::OnStarCountChanged.Clear();
}

TEST_F(StoryDataTest, EachReportGoesOutOnce) {
  Tables.Add(101, 1, {1});
  _game->Level = 7;
  Launch();
  SetStars(4);
  TestSupport::EventReports reports;
  const struct {
    std::function<void()> Act;
    std::string Expected;
  } cases[] = {
      {[] { StarDataControl::UpdateStarCount(2); },
       R"({"action":"story_star_add","level_index":7,"story_star_num":6})"},
      {[] { StarDataControl::UpdateStarCount(-2); }, ""},
      {[] { Data().LogEvent(true, true); },
       R"({"action":"story_popup_show","level_index":7,"story_current_scene":101,"story_popup_type":"story popup"})"},
      {[] { Data().LogEvent(false, false); },
       R"({"action":"story_popup_click","level_index":7,"story_current_scene":101,"story_popup_type":"poster popup"})"},
  };
  for (const auto& [act, expected] : cases) {
    act();
    // All events of one act are joined, so a report that is sent twice makes the text too long and
    // fails.
    std::string sent;
    for (const Engine::Value& event : reports.Take("story_")) {
      Engine::Value fields;
      for (const char* name : {"action", "level_index", "story_current_scene", "story_popup_type", "story_star_num"}) {
        if (event.Has(name)) fields.Set(name, event[name]);
      }
      sent += Engine::Json::Write(fields);
    }
    EXPECT_EQ(sent, expected);
  }
}

TEST_F(StoryDataTest, ProgressIsStoredToTheLetter) {
  Tables.Add(101, 1, {1, 1});
  Launch();
  Scene(101).FinishItem(0);
  EXPECT_EQ(Progress(), R"([{"Id":101,"Index":1,"Points":[{"Id":1011,"Index":1,"Finished":true},)"
                        R"({"Id":1012,"Index":2,"Finished":false}],"Finished":false}])");
}

TEST_F(StoryDataTest, ProgressSurvivesChangesOfTheScenes) {
  // Writes progress as it is stored: 101 with 100 gives items 1011 to 1013 with the first one
  // finished, and the scene counts as finished only when no point is 0.
  const auto story = [](int id, const std::string& points) {
    std::string text;
    for (size_t i = 0; i < points.size(); ++i) {
      text += std::string(i ? "," : "") + R"({"Id":)" + std::to_string(id * 10 + static_cast<int>(i) + 1) +
              R"(,"Index":1,"Finished":)" + (points[i] == '1' ? "true}" : "false}");
    }
    const bool isFinished = points.find('0') == std::string::npos;
    return R"({"Id":)" + std::to_string(id) + R"(,"Index":1,"Points":[)" + text + R"(],"Finished":)" +
           (isFinished ? "true}" : "false}");
  };
  // Old settings count only when no progress is stored. When a scene's number of items changes, as
  // many stay open as before: 100 has two open, so four items give 1100; 100000 has five open, so
  // none of four is finished. When a scene comes in between, progress goes by place: the finished
  // 103 was second, so 102 becomes 111 and 103 starts open.
  const struct {
    const char* Name;
    std::string Stored;
    std::vector<int> Old;  // repaired items in the settings of older versions
    std::string Expected;
  } cases[] = {
      {"a new player", "", {}, "101:0000 102:000 103:0"},
      {"an old player who had finished the second scene", "", {1021, 1022, 1023}, "101:1111 102:000 103:0"},
      {"an old player in the middle of two scenes", "", {1011, 1012, 1021}, "101:1111 102:100 103:0"},
      {"items as they are", "[" + story(101, "0100") + "]", {1013}, "101:0100 102:000 103:0"},
      {"there were fewer items", "[" + story(101, "100") + "]", {}, "101:1100 102:000 103:0"},
      {"there were more items", "[" + story(101, "100000") + "]", {}, "101:0000 102:000 103:0"},
      {"a scene has come in between",
       "[" + story(101, "1111") + "," + story(103, "1") + "]",
       {},
       "101:1111 102:111 103:0"},
  };
  Tables.Add(101, 1, {1, 1, 1, 1});
  Tables.Add(102, 2, {1, 1, 1});
  Tables.Add(103, 3, {1});
  for (const auto& [name, stored, old, expected] : cases) {
    Prefs.Texts.clear();
    for (int item : old) Prefs.SetInt("rescue_game_sp_" + std::to_string(item), 1);
    Root().story.progress = stored;
    Launch();
    EXPECT_EQ(Repaired(), expected) << name;
    // Without the old settings the second start has only the stored progress to go by, which shows
    // that the first one wrote its result there.
    Prefs.Texts.clear();
    Launch();
    EXPECT_EQ(Repaired(), expected) << name << ", at the next start";
  }
}

TEST_F(StoryDataTest, WithoutScenesOrProgressTheStoryIsOffAndNothingIsLost) {
  Tables.Add(101, 1, {1, 1});
  Launch();
  Scene(101).FinishItem(0);
  const std::string stored = Progress();
  const auto rows = std::exchange(Tables.Scenes, {});
  Launch();
  EXPECT_FALSE(Data().ConfigSwitch());
  EXPECT_EQ(Progress(), stored);

  Tables.Scenes = rows;
  // Cut off, of the wrong type, and with an id that is no number: each text has to stay as it is,
  // since overwriting it would lose the player's progress for good.
  for (const char* damaged : {"[{", "{}", R"([{"Id":"x"}])"}) {
    Root().story.progress = damaged;
    EXPECT_ANY_THROW(Launch()) << damaged;
    EXPECT_FALSE(Data().ConfigSwitch());
    EXPECT_EQ(CurrentId(), 0);
    EXPECT_EQ(Progress(), damaged);
  }
  Root().story.progress = stored;
  Launch();
  EXPECT_TRUE(Data().ConfigSwitch());
  EXPECT_EQ(Repaired(), "101:10");
}

TEST_F(StoryDataTest, WhatTheTablesLackForAWhileComesBack) {
  for (int order : {1, 2, 3, 4}) Tables.Add(100 + order, order, {1, 1, 1, 1});
  const StoryTables whole = Tables;
  const auto removeScenes = [&](int from, int to) {
    std::erase_if(Tables.Scenes, [=](const auto& row) { return row.Id >= from && row.Id <= to; });
  };
  const auto removeItems = [&](int from, int to) {
    std::erase_if(Tables.Actions, [=](const auto& row) { return row.Id >= from && row.Id <= to; });
  };
  // Meanwhile is what shows during the gap. With items 1033 and 1034 gone, 0110 turns into 00,
  // because two items were open and only two are left; the full 0110 has to return with the rows.
  const struct {
    const char* Name;
    std::function<void()> Remove;
    std::string Meanwhile;
  } gaps[] = {
      {"items of the next scene", [&] { removeItems(1041, 1044); }, "101:1111 102:1111 103:0110"},
      {"items of the scene in progress", [&] { removeItems(1031, 1034); }, "101:1111 102:1111 104:0000"},
      {"most items of the scene in progress", [&] { removeItems(1033, 1034); }, "101:1111 102:1111 103:00 104:0000"},
      {"all items", [&] { removeItems(0, 9999); }, ""},
      {"the last scenes", [&] { removeScenes(103, 104); }, "101:1111 102:1111"},
      {"the first scene", [&] { removeScenes(101, 101); }, "102:1111 103:0110 104:0000"},
  };
  Launch();
  for (int scene : {101, 102}) {
    for (int item : {0, 1, 2, 3}) Scene(scene).FinishItem(item);
  }
  for (int item : {1, 2}) Scene(103).FinishItem(item);
  const std::string progress = Progress();
  for (const auto& [name, remove, meanwhile] : gaps) {
    remove();
    // The second start reads what the first one stored, so the gap must not have been saved as the
    // real state.
    for (int start : {1, 2}) {
      Launch();
      EXPECT_EQ(Repaired(), meanwhile) << name << ", start " << start;
    }
    Tables.Scenes = whole.Scenes;
    Tables.Actions = whole.Actions;
    Launch();
    EXPECT_EQ(Progress(), progress) << name;
  }
}

TEST_F(StoryDataTest, RepairsGoOnWhileTheTablesLackScenes) {
  for (int order : {1, 2, 3}) Tables.Add(100 + order, order, {1, 1});
  const auto rows = Tables.Scenes;
  Launch();
  // What is finished while other scenes are absent has to be merged with what is remembered of
  // them: first 101 without 102, then 103 on its own.
  Tables.Scenes = {rows[0], rows[2]};
  Launch();
  Scene(101).FinishItem(0);
  Tables.Scenes = {rows[2]};
  Launch();
  for (int item : {0, 1}) Scene(103).FinishItem(item);
  Tables.Scenes = rows;
  Launch();
  EXPECT_EQ(Repaired(), "101:10 102:00 103:11");

  // The start between the removal and the new row lets 103 be noted as missing, so 104 in its
  // place gets nothing of its progress.
  Tables.Scenes.pop_back();
  Launch();
  Tables.Add(104, 3, {1, 1});
  Launch();
  EXPECT_EQ(Repaired(), "101:10 102:00 104:00") << "a new scene is broken where another one was taken away";
  Scene(104).FinishItem(0);
  // Here no start lies between, so 105 takes over from 104: that had one of two items open, and
  // one of three stays open.
  Tables.Scenes.pop_back();
  Tables.Add(105, 3, {1, 1, 1});
  Launch();
  EXPECT_EQ(Repaired(), "101:10 102:00 105:110") << "it is as far as the one that it replaces";
}

TEST_F(StoryDataTest, AKillDuringARepairCostsNothing) {
  Tables.Add(101, 1, {2, 3});
  Tables.Settings["story_complete_reward_switch"] = 1;
  Launch();
  SetStars(5);

  // What is stored around each write: all that a kill can leave.
  struct Left {
    std::map<std::string, std::string> Texts;
    std::string Progress, Reward;
  };
  std::vector<Left> left;
  Prefs.AroundWriting = [&] { left.push_back({Prefs.Texts, Progress(), Root().story.reward}); };
  for (int item : {0, 1}) {
    Scene(101).FinishItem(item);
    StarDataControl::UpdateStarCount(-Scene(101).GetItemStarCount(item));
  }
  // Has to be taken off before the launches below, which could otherwise add to left while the
  // loop walks through it.
  Prefs.AroundWriting = [] {};

  for (const auto& [texts, progress, reward] : left) {
    Prefs.Texts = texts;
    Root().story.progress = progress;
    Root().story.reward = reward;
    Launch();
    int paid = 0;
    for (int item : {0, 1}) paid += Scene(101).CheckIndexFinish(item) ? Scene(101).GetItemStarCount(item) : 0;
    // An item may be finished with its stars not yet taken, but not the reverse: after the first
    // item 5 + 2 passes, while 3 stars and nothing finished would fail. That is why FinishItem
    // comes before UpdateStarCount above.
    EXPECT_GE(StarDataControl::GetStarCount() + paid, 5) << Repaired();
    EXPECT_EQ(Scene(101).Finished(), !Root().story.reward.Get().empty());
  }
  EXPECT_EQ(left.size(), 4u);
  EXPECT_EQ(StarDataControl::GetStarCount(), 0);
}

TEST_F(StoryDataTest, TheUnpaidRewardOfAnOlderVersionIsTakenOverOnce) {
  Tables.Add(101, 1, {1});
  Prefs.SetString(RewardKey, "901|100_200");
  const auto old = Prefs.Texts;
  Launch();
  EXPECT_EQ(Root().story.reward.Get(), "901|100_200");
  Prefs.Texts = old;  // killed before the setting was emptied
  Launch();
  EXPECT_EQ(Root().story.reward.Get(), "901|100_200");
  Root().story.reward = "";
  // An empty reward stands for one that was paid; the old setting must be gone by now, or this
  // start would bring the reward back.
  Launch();
  EXPECT_EQ(Root().story.reward.Get(), "");
}

}  // namespace
}  // namespace Story
