#include <filesystem>

#include "EventScreensFixture.h"
#include "events/rules/survey/SurveyFiles.h"
#include "events/rules/survey/UserSurveyMgr.h"
#include "events/rules/survey/UserSurveySystem.h"
#include "foundation/settings/QVPreferences.h"
#include "kit/features/IEventFeatures.h"
#include "player/events/records/UserSurveyRecord.h"
#include "support/Folders.h"

using Events::SurveyFiles;
using Player::UserSurveyRecord;

// The shipped surveys, as if they had been fetched.
class SurveyScreensTest : public EventScreensTest {
 protected:
  SurveyScreensTest() {
    const auto folder = std::filesystem::path(SurveyFiles::PathOf("10000.json").value()).parent_path();
    std::filesystem::create_directories(folder);
    std::filesystem::copy(TestSupport::SourceFolder() + "/tests/standin/survey", folder,
                          std::filesystem::copy_options::recursive | std::filesystem::copy_options::overwrite_existing);
    Foundation::QVPreferences::SetInt("SurveyIdBindByBasicSurvey", 1);  // one that was shown before
    Player::PersistHelper::Edit<UserSurveyRecord>(Type::UserSurvey) = {};
  }
  static void Have(int surveyId) {
    Do("user_survey_download_finished", surveyId);
    ComeHome();
    Run(2);
  }
  // The answers lie in any order.
  static std::string Answer(const std::string& answer) {
    return "tap \"" + answer + "\"\nwait 0.3\ntap Next/On\nwait 0.5\n";
  }
};

TEST_F(SurveyScreensTest, TheOneBehindTheIconGoesOnWhereItWasLeft) {
  Have(20003);
  EXPECT_EQ(TextOf("UserSurvey/Progress"), "0/3");
  EXPECT_FALSE(IsThere("UserSurvey/Timer")) << "it lasts for years";
  EXPECT_EQ(Play("tap UserSurvey\nwait 1\ntap \"Continue\"\nwait 1\nexpect Page/Progress \"1/3\"\nexpect no Next/On\n"
                 "tap Pictures/Item\nwait 0.5\nexpect no Pictures/Picture/Hint\ntap Next/On\nwait 1\n"
                 "tap Head/Close\nwait 1"),
            "");
  EXPECT_EQ(TextOf("UserSurvey/Progress"), "1/3");
  const int coins = Root().currency.current_coin;
  EXPECT_EQ(Play("tap UserSurvey\nwait 1\nexpect Page/Progress \"2/3\"\n" + Answer("Often") +
                 "expect Next \"Submit\"\n" + Answer("Yes") + "wait 1"),
            "");
  EXPECT_EQ(Root().currency.current_coin, coins + 100);  // before the tap, which may never come
  EXPECT_EQ(Play("tap Several/Tap\nwait 4"), "");
  EXPECT_EQ(Root().currency.current_coin, coins + 100);
  EXPECT_FALSE(IsThere("UserSurvey"));
}

TEST_F(SurveyScreensTest, TheOneThatComesByItselfComesOnce) {
  Root().level.current_level = 46;
  Do("user_survey_download_finished", 20001);
  int ended = 0;
  const auto offer = [&] {
    App::IEventFeatures::Current().TryToShowUserSurvey([&ended] { ++ended; });
    Run(1);
  };
  WinLevels(1);
  offer();
  EXPECT_EQ(Play("tap Content/Close\nwait 1"), "");
  EXPECT_EQ(ended, 1);
  offer();
  EXPECT_EQ(Play("tap \"Continue\"\nwait 1"), "");
  EXPECT_EQ(ended, 1);
  EXPECT_EQ(Play("tap Head/Close\nwait 1"), "");
  EXPECT_EQ(ended, 2);
  offer();
  EXPECT_EQ(ended, 3);
  EXPECT_FALSE(IsThere("UserSurveyPopup"));
}

TEST_F(SurveyScreensTest, ADocumentThatHasGoneBadTakesItsIconAlong) {
  Have(20003);
  EXPECT_TRUE(IsThere("UserSurvey"));
  Engine::Files::WriteSafely(SurveyFiles::PathOf("20003.json").value(), "{\"survey_set\": 3}");
  EXPECT_EQ(Play("tap UserSurvey\nwait 1"), "");
  EXPECT_FALSE(IsThere("UserSurveyPopup"));
  EXPECT_FALSE(IsThere("UserSurvey"));
}
