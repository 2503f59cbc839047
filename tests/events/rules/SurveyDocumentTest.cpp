/*
 * Runs the surveys from download to answer: the manager fetches documents and pictures from a
 * server on the loopback, keeps them on the device and marks a survey as there once it is
 * complete. Start begins a run and Init sets the fetching going; StepUntil then runs frames until
 * the expected state is reached. To test a bad document, a test overwrites the copy on the device,
 * sends user_survey_error so that the survey is looked at again, and starts anew. The device's
 * language must be set before Start, as it decides which pictures are fetched.
 */
#include <thread>

#include "EventsFixture.h"
#include "engine/device/DeviceProfile.h"
#include "events/rules/survey/SurveyDocument.h"
#include "events/rules/survey/SurveyFiles.h"
#include "events/rules/survey/UserSurveyMgr.h"
#include "events/rules/survey/UserSurveySystem.h"
#include "player/events/records/PersistHelper.h"
#include "standin/StandInServer.h"

using namespace Events;
using Player::UserSurveyStatus;
using testing::ElementsAre;
using testing::UnorderedElementsAre;

// The shipped surveys, from a server on the loopback.
class SurveyDocumentTest : public EventsFixture {
 protected:
  // Points the four addresses, for documents and pictures in both builds, at the server, with the
  // same value in all five columns. The server is a member and so already exists when this body
  // runs.
  SurveyDocumentTest() {
    for (const char* build : {"release", "debug"}) {
      for (const char* kind : {"json", "image"}) {
        const std::string value = "," + _server.Address("/survey");
        AddRow("config_client_game",
               std::string("survey_") + kind + "_" + build + "_url" + value + value + value + value + value);
      }
    }
  }
  // Runs before the fixture's own cleanup, and puts the language back so that German does not
  // reach the next test.
  ~SurveyDocumentTest() override {
    UserSurveyMgr::Reset();
    Engine::DeviceProfile::Reset();
  }

  // Asked is emptied before Init, so it holds the requests of this run alone.
  void Start() {
    UserSurveyMgr::Reset();
    StartGame();
    Asked.clear();
    UserSurveyMgr::Instance().Init();
  }
  template <class Condition>
  static bool StepUntil(Condition condition) {
    // The server answers in real time, so each frame is followed by a real millisecond of sleep.
    // After 5000 rounds it gives up and returns false, so a download that never ends fails the
    // test instead of hanging it.
    for (int i = 0; i < 5000 && !condition(); ++i) {
      Engine::FrameLoop::Instance().Step(0.001);
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return condition();
  }
  static UserSurveyStatus StatusOf(int surveyId) {
    return Player::PersistHelper::Read<Player::UserSurveyRecord>(Type::UserSurvey).LoadUserSurveyStatus(surveyId);
  }
  static bool IsThere(int surveyId) { return StatusOf(surveyId) == UserSurveyStatus::DownloadSuccess; }
  // As an operator changes a document: on the device, since the server's files are the game's.
  static void WriteDocument(const std::string& id, const std::string& text) {
    // value() throws if the id makes a name that PathOf refuses.
    Engine::Files::WriteSafely(SurveyFiles::PathOf(id + ".json").value(), text);
  }
  static std::vector<std::string> Answers(const UserSurveyQuestionMeta& question) {
    std::vector<std::string> texts;
    for (const SurveyAnswer& answer : question.Answers) texts.push_back(answer.Text);
    return texts;
  }

  std::vector<std::string> Asked;  // of the server, since the last start

 private:
  // The server's callback uses the lock and Asked. Both are declared before the server, so they
  // are destroyed after it.
  std::mutex _lock;
  TestSupport::StandInServer _server{{"", "", "", "", 0}, [this](const Engine::Value& request) {
                                       const std::lock_guard guard(_lock);
                                       Asked.push_back(request["path"].AsText());
                                     }};
};

TEST_F(SurveyDocumentTest, AreFetchedOnceWithTheirPictures) {
  Start();
  ASSERT_TRUE(StepUntil([] { return IsThere(20003); }));
  EXPECT_TRUE(IsThere(10000) && IsThere(20001) && IsThere(20002));
  // Four documents, one for each survey, and five pictures.
  EXPECT_EQ(Asked.size(), 4u + 5u);

  // A picture that is gone is all that the next start asks for.
  std::filesystem::remove(SurveyFiles::PathOf("boat_2.png").value());
  // Makes the next start check this survey again, whose status still said that it was complete.
  Do("user_survey_error", 20003);
  Start();
  ASSERT_TRUE(StepUntil([] { return IsThere(20003); }));
  EXPECT_THAT(Asked, ElementsAre("/survey/boat_2.png"));
}

TEST_F(SurveyDocumentTest, AnUnreadableOneIsAskedForAgain) {
  Start();
  ASSERT_TRUE(StepUntil([] { return IsThere(20003); }));
  // In turn: text that breaks off, a list instead of an object, a number for the set, an entry
  // that is no object, answers without a usable text, and an unknown question type.
  for (const char* broken : {"{", "[]", "{\"survey_set\": 3}", "{\"survey_set\": [{\"language\": \"default\"}, 4]}",
                             "{\"survey_set\": [{\"language\": \"default\", \"content\": {\"question_list\": "
                             "[{\"question_type\": \"single\", \"answer_list\": [{}, [], 5]}]}}]}",
                             "{\"survey_set\": [{\"language\": \"default\", \"content\": {\"question_list\": "
                             "[{\"question_type\": \"singel\", \"answer_list\": [{\"1\": \"Yes\"}]}]}}]}"}) {
    WriteDocument("20001", broken);
    Do("user_survey_error", 20001);
    // This start finds the bad copy and deletes it. The next one misses the file and fetches it
    // from the server.
    Start();
    EXPECT_FALSE(IsThere(20001)) << broken;
    EXPECT_FALSE(SurveyFiles::Has("20001.json"));
    Start();
    ASSERT_TRUE(StepUntil([] { return IsThere(20001); }));
  }
}

TEST_F(SurveyDocumentTest, OneWithTooManyPicturesIsLeftOut) {
  Start();
  ASSERT_TRUE(StepUntil([] { return IsThere(20003); }));
  std::string answers;
  // Every answer names a picture that is already on the device, so it is the number that rules the
  // document out and not a missing file.
  for (int i = 0; i < 150'000; ++i) answers += R"({"1": "boat_2.png"},)";
  // JSON allows no comma after the last element.
  answers.pop_back();
  WriteDocument("20001", R"({"survey_set": [{"language": "default", "content": {"question_list": [
    {"question_type": "image_single", "answer_list": [)" +
                             answers + "]}]}}]}");
  for (const int id : {20001, 20002}) Do("user_survey_error", id);
  Start();
  // No frame has run since Start, so a survey whose files are on the device is there without a
  // download.
  EXPECT_TRUE(IsThere(20002));
  EXPECT_FALSE(IsThere(20001));
  EXPECT_FALSE(SurveyFiles::Has("20001.json"));
}

TEST_F(SurveyDocumentTest, NoNameLeadsOutOfTheirFolder) {
  // Empty, the folder itself, a way up, an absolute path, a subfolder, and the separators and
  // drive letters of Windows.
  for (const char* name : {"", ".", "../LinkRootAttr.buf", "/etc/passwd", "a/b.png", "..\\x", "c:x"}) {
    EXPECT_FALSE(SurveyFiles::PathOf(name)) << name;
  }
  WriteDocument("20001", R"({"survey_set": [{"language": "default", "content": {"question_list": [
    {"question_type": "image_single", "answer_list": [{"1": "../../evil.png"}]}]}}]})");
  Start();
  // The fault may come only after some frames, so the log is watched while the loop runs.
  EXPECT_TRUE(StepUntil([this] {
    return std::ranges::any_of(Log.Faults(), [](const auto& fault) { return fault.find("evil.png") != fault.npos; });
  }));
  EXPECT_TRUE(StepUntil([] { return IsThere(20002); }));  // the others do not wait for it
  EXPECT_FALSE(IsThere(20001) || SurveyFiles::Has("20001.json"));
}

TEST_F(SurveyDocumentTest, ThePicturesAreThoseOfThePlayersLanguage) {
  Engine::DeviceProfile german;
  german.Language = Engine::SystemLanguage::German;
  Engine::DeviceProfile::SetCurrent(german);
  // The default text wants a picture that the server is not meant to have. The survey can be
  // complete only if the German pictures alone are fetched.
  WriteDocument("20001", R"({"survey_set": [
    {"language": "default", "content": {"question_list": [
      {"question_type": "attach_image", "attach_image": "missing.png", "answer_list": [{"1": "Yes"}]}]}},
    {"language": "de", "content": {"question_list": [
      {"question_type": "attach_image", "attach_image": "boat_2.png", "answer_list": [{"1": "Ja"}]}]}}]})");
  Start();
  EXPECT_TRUE(StepUntil([] { return IsThere(20001); }));
}

TEST_F(SurveyDocumentTest, SpeakThePlayersLanguageAndKeepTheAnswersInOne) {
  Engine::DeviceProfile german;
  german.Language = Engine::SystemLanguage::German;
  Engine::DeviceProfile::SetCurrent(german);
  Start();
  ASSERT_TRUE(StepUntil([] { return IsThere(20003); }));
  EXPECT_EQ(UserSurveyMgr::GetUserAge(), "Unknown");

  auto& surveys = UserSurveyMgr::Instance();
  const SurveyMeta level{.SurveyId = 20001, .SurveyJsonId = "20001", .Reward = {}};
  const SurveyMeta story{.SurveyId = 20002, .SurveyJsonId = "20002", .Reward = {}};
  const auto shown = surveys.GetDisplayQuestionMetas(level);
  // Gender and age come first and are the basic ones, then the two questions of the survey itself.
  // The second survey shows just its own question.
  ASSERT_EQ(shown.size(), 4u);  // the first survey asks for gender and age, too
  EXPECT_EQ(surveys.GetDisplayQuestionMetas(story).size(), 1u);
  EXPECT_TRUE(shown[0].IsBasic && !shown[2].IsBasic);
  EXPECT_THAT(Answers(shown[0]), ElementsAre("Weiblich", "Männlich", "Anderes"));
  // Compared without regard to order, unlike the gender above, whose answers have a fixed one.
  EXPECT_THAT(Answers(shown[3]), UnorderedElementsAre("Rückgängig", "Magnet", "Mischen", "Mehr Platz"));

  // The answer is kept in English whatever language was shown: index 1 is "Männlich" and is stored
  // as "Male".
  UserSurveyMgr::SaveBasicUserProperty(shown[0], 1);
  EXPECT_EQ(UserSurveyMgr::GetUserGender(), "Male");
  UserSurveyQuestionMeta shuffled = shown[0];
  // Index 0 now holds "Anderes". The result "Other" shows that the answer itself is looked up and
  // not its place in the list.
  std::swap(shuffled.Answers[0], shuffled.Answers[2]);
  UserSurveyMgr::SaveBasicUserProperty(shuffled, 0);
  EXPECT_EQ(UserSurveyMgr::GetUserGender(), "Other");
}

TEST_F(SurveyDocumentTest, FinishWhatOlderVersionsAsked) {
  StartGame();
  // Start resets the preferences, so this number has to come through the reset before the manager
  // can take it over. It finishes 10000 along with 10004, and the old key is removed afterwards.
  Foundation::QVPreferences::SetInt("UserSurveyKeyStatus10004", 1);
  Start();
  EXPECT_EQ(StatusOf(10000), UserSurveyStatus::Finish);
  EXPECT_EQ(StatusOf(10004), UserSurveyStatus::Finish);
  EXPECT_FALSE(Foundation::QVPreferences::HasKey("UserSurveyKeyStatus10004"));
}
