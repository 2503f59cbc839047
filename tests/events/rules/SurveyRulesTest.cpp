/*
 * Writes a small survey table before the game starts, then steps through levels, scenes and dates
 * and asks which survey is due. StartGame in each test reads that table. Downloads and answers are
 * reported as events, and the outcome is read back as survey ids.
 */
#include "EventsFixture.h"
#include "events/rules/survey/UserSurveySystem.h"

using namespace Events;
using testing::ElementsAre;
using testing::IsEmpty;

class SurveyRulesTest : public EventsFixture {
 protected:
  SurveyRulesTest() {
    // SurveyChance and its parameter give the occasion: 1 with 41 waits for level 41, 2 with 3 for
    // scene 3, and 0 goes by StartTime and a Duration in hours. Survey 6 is switched off, so its
    // id must not turn up.
    Engine::Files::WriteSafely(Folder / "tables/config_server_survey.csv",
                               "SurveyId,SurveySwitch,SurveyAssetList,SurveyJsonId,SurveyChance,SurveyChanceParam,"
                               "StartTime,Duration,Priority\n"
                               "int,bool,string,string,int,int,string,int,int\n\n"
                               "10000,T,,10000,-1,0,,0,0\n"
                               "1,T,100_5,1,1,45,,0,0\n"
                               "2,T,100_5,2,1,41,,0,0\n"
                               "3,T,100_5,3,2,3,,0,0\n"
                               "4,T,100_5,4,0,0,20261202,48,2\n"
                               "5,T,100_5,5,0,0,20261203,24,1\n"
                               "6,F,100_5,6,2,0,,0,0\n");
  }
  static UserSurveySystem& Surveys() { return Get<UserSurveySystem>(Type::UserSurvey); }
  static std::vector<int> Wanted() {
    std::vector<int> ids;
    for (const SurveyMeta& survey : Surveys().GetNeedDownloadSurveys()) ids.push_back(survey.SurveyId);
    return ids;
  }
  // 0 stands for no survey, so no row may use it as an id.
  static int IdOf(const std::optional<SurveyMeta>& survey) { return survey ? survey->SurveyId : 0; }
};

TEST_F(SurveyRulesTest, OneForEachOccasionIsFetchedAhead) {
  StartGame();
  EXPECT_THAT(Wanted(), ElementsAre(10000, 2, 3));
  Do("user_survey_download_finished", 2);
  EXPECT_THAT(Wanted(), ElementsAre(10000, 3));
  Do("user_survey_question_finished", 2, 4, 5);
  EXPECT_THAT(Wanted(), ElementsAre(10000, 3));
  // Four of five questions left survey 2 unfinished. The fifth ends it, and survey 1 becomes the
  // next one wanted for a level.
  Do("user_survey_question_finished", 2, 5, 5);
  EXPECT_THAT(Wanted(), ElementsAre(10000, 1, 3));
}

TEST_F(SurveyRulesTest, ComeAfterTheirLevelOrScene) {
  StartGame();
  Do("user_survey_download_finished", 2);
  Do("user_survey_download_finished", 3);
  EXPECT_EQ(IdOf(Surveys().GetAutoPopSurvey()), 0);
  WinLevel();
  EXPECT_EQ(IdOf(Surveys().GetAutoPopSurvey()), 0);  // the next level is 41
  WinLevel();
  EXPECT_EQ(IdOf(Surveys().GetAutoPopSurvey()), 2);
  // Asking does not use the survey up.
  EXPECT_EQ(IdOf(Surveys().GetAutoPopSurvey()), 2);
  Do("story_scene_finished", 2);
  EXPECT_EQ(IdOf(Surveys().GetAutoPopSurvey()), 0);
  Do("story_scene_finished", 3);
  EXPECT_EQ(IdOf(Surveys().GetAutoPopSurvey()), 3);
}

TEST_F(SurveyRulesTest, StandBehindTheIconWhileTheirDatesLast) {
  StartGame();
  GoHome(3, 0);  // 2 December
  EXPECT_THAT(Wanted(), ElementsAre(10000, 2, 3, 4));
  Do("user_survey_download_finished", 4);
  Do("user_survey_download_finished", 5);
  Do("back_to_home");
  EXPECT_EQ(IdOf(Surveys().GetFixedEntranceSurvey()), 4);
  int told = 0;
  Surveys().AddUpdateCallback([&] { ++told; });
  // 3 December: survey 5 comes before 4, as the lower Priority number wins.
  GoHome(4, 0);
  EXPECT_EQ(IdOf(Surveys().GetFixedEntranceSurvey()), 5);
  Do("user_survey_question_finished", 5, 2, 2);
  EXPECT_EQ(IdOf(Surveys().GetFixedEntranceSurvey()), 4);
  // 4 December, when the 48 hours of survey 4 and the 24 of survey 5 are both over.
  GoTo(CycleStart.AddDays(4));
  EXPECT_EQ(IdOf(Surveys().GetFixedEntranceSurvey()), 0);
  // One call for each change: to 5, back to 4, and to none.
  EXPECT_EQ(told, 3);
}
