/*
 * Connects the surveys' documents with the player's progress. Init settles surveys left from old
 * keys and then starts the downloads, whose results become actions for the rules. OpenSurvey
 * collects the questions for the popup and puts the basic ones in front in the one survey bound to
 * them. PostQuestionFinished saves the progress before listeners hear of it, while the basic
 * answers and the binding lie in QVPreferences.
 */
#include "events/rules/survey/UserSurveyMgr.h"

#include <algorithm>

#include "engine/device/DeviceProfile.h"
#include "events/rules/survey/SurveyDocument.h"
#include "events/rules/survey/UserSurveySystem.h"
#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/config/ClientConfig.h"

namespace Events {

using Foundation::QVPreferences;
using Player::Ferrule;

namespace {

constexpr int BasicSurveyId = 10000;
constexpr const char* BasicSurveyJsonId = "10000";
// These are ids of questions. The same numbers occur as ids of surveys in
// FinishSurveysOfOldVersions and have nothing to do with these.
constexpr int UserGenderQuestionId = 10001;
constexpr int UserAgeQuestionId = 10002;
constexpr const char* BoundSurveyKey = "SurveyIdBindByBasicSurvey";  // the survey that shows the basic questions
constexpr const char* GenderKey = "UserSurveyKeyuser_gender";
constexpr const char* AgeKey = "UserSurveyKeyuser_age";

void LogSurvey(const std::string& message) {
  Foundation::LogManager::LogFatal(message, nullptr, "UserSurvey", Foundation::FatalLevel::P3);
}

// As documents name the languages.
std::string GetLanguage() {
  using Engine::SystemLanguage;
  // The codes must equal the "language" entries of the documents, and some differ from the usual
  // ISO ones, such as "idn" and "jp". All Chinese variants share one text, and an unlisted
  // language gets the default.
  switch (Engine::DeviceProfile::Current().Language) {
    case SystemLanguage::Chinese:
    case SystemLanguage::ChineseSimplified:
    case SystemLanguage::ChineseTraditional: return "zh-CN";
    case SystemLanguage::English: return "en";
    case SystemLanguage::French: return "fr";
    case SystemLanguage::German: return "de";
    case SystemLanguage::Indonesian: return "idn";
    case SystemLanguage::Italian: return "it";
    case SystemLanguage::Japanese: return "jp";
    case SystemLanguage::Portuguese: return "pt";
    case SystemLanguage::Russian: return "ru";
    case SystemLanguage::Spanish: return "es";
    case SystemLanguage::Thai: return "th";
    case SystemLanguage::Vietnamese: return "vi";
    default: return SurveyDocument::DefaultLanguage;
  }
}

UserSurveyDownloadHelper::Addresses GetAddresses() {
  const std::string build = Framework::InfrastructureConfigMgr::Instance().IsDebug() ? "debug" : "release";
  // In a debug build the key is "survey_json_debug_url". An unset address is empty, and Fetch then
  // fails for files that are not on the device yet.
  return {Player::ClientConfig::GameStringValue("survey_json_" + build + "_url", ""),
          Player::ClientConfig::GameStringValue("survey_image_" + build + "_url", "")};
}

}  // namespace

void UserSurveyMgr::Init() {
  // Comes before the check for the rules, so old progress is settled even when Init ends early.
  FinishSurveysOfOldVersions();
  const auto* rules = Player::Request::TryGetSystem<UserSurveySystem>(Player::ActivityType::UserSurvey);
  if (!rules) return;
  const auto report = [](const char* action) {
    // Captured by value, because the callbacks outlive this function; the pointer stays valid as
    // it refers to a string literal.
    return [action](int surveyId) { Ferrule::DoAction(action, surveyId); };
  };
  _downloads = std::make_unique<UserSurveyDownloadHelper>(
      GetAddresses(), GetLanguage(), report("user_survey_download_finished"), report("user_survey_error"));
  _downloads->Download(rules->GetNeedDownloadSurveys());
}

void UserSurveyMgr::FinishSurveysOfOldVersions() {
  for (int surveyId = 10001; surveyId <= 10006; ++surveyId) {
    const std::string key = "UserSurveyKeyStatus" + std::to_string(surveyId);
    if (!QVPreferences::HasKey(key)) continue;
    // An old survey counts as having included both basic questions, so these are finished along
    // with it.
    PostQuestionFinished(BasicSurveyId, 2, 2);
    PostQuestionFinished(surveyId, 1, 1);
    // Without the key the next start skips this survey and does not post it again.
    QVPreferences::DeleteKey(key);
    // Binding to a finished survey keeps the basic questions out of new ones. With keys for 10002
    // and 10005 the later one, 10005, stays bound.
    QVPreferences::SetInt(BoundSurveyKey, surveyId);
  }
}

std::optional<UserSurveyPopupParam> UserSurveyMgr::OpenSurvey(const SurveyMeta& survey, int finishedCount,
                                                              Engine::Action finishCb) {
  auto questions = GetDisplayQuestionMetas(survey);
  if (questions.empty()) {
    LogSurvey("No question surveyId: " + std::to_string(survey.SurveyId) + " surveyJsonId: " + survey.SurveyJsonId);
    return {};
  }
  return UserSurveyPopupParam{survey, std::move(questions), finishedCount, std::move(finishCb)};
}

std::vector<UserSurveyQuestionMeta> UserSurveyMgr::GetDisplayQuestionMetas(const SurveyMeta& survey) {
  // The first survey opened takes the basic questions for good. If that is 20003, then 20004 shows
  // only its own, while opening 20003 again shows the basic ones once more.
  if (QVPreferences::GetInt(BoundSurveyKey, -1) < 0) QVPreferences::SetInt(BoundSurveyKey, survey.SurveyId);
  std::vector<UserSurveyQuestionMeta> questions;
  if (QVPreferences::GetInt(BoundSurveyKey) == survey.SurveyId) {
    questions = GetSurveyQuestionMetas(BasicSurveyId, BasicSurveyJsonId);
    for (auto& question : questions) question.IsBasic = true;
  }
  std::ranges::move(GetSurveyQuestionMetas(survey.SurveyId, survey.SurveyJsonId), std::back_inserter(questions));
  return questions;
}

std::vector<UserSurveyQuestionMeta> UserSurveyMgr::GetSurveyQuestionMetas(int surveyId, const std::string& surveyJsonId,
                                                                          bool isDefaultLanguage) {
  const std::string language = isDefaultLanguage ? SurveyDocument::DefaultLanguage : GetLanguage();
  auto questions = SurveyDocument(surveyJsonId).GetQuestions(language);
  // Reported under the id that was asked for, so a fault in the basic document is reported for
  // 10000 and not for the survey that shows it.
  if (questions.empty()) Ferrule::DoAction("user_survey_error", surveyId);
  return questions;
}

bool UserSurveyMgr::PostQuestionFinished(int surveyId, int finishedCount, int totalCount, const std::string& reward) {
  // The answer tells whether the action succeeded; listeners are called either way and do not
  // affect it.
  const bool isSaved = Ferrule::DoAction("user_survey_question_finished", surveyId, finishedCount, totalCount, reward);
  _progress.CallGuarded("a listener to the progress of a survey", surveyId, finishedCount, totalCount);
  return isSaved;
}

// Kept in the default language. There the same answer has the same id, or at least the same place.
void UserSurveyMgr::SaveBasicUserProperty(const UserSurveyQuestionMeta& question, int answerIndex) {
  const bool isGender = question.QuestionId == UserGenderQuestionId;
  if (!isGender && question.QuestionId != UserAgeQuestionId) {
    return LogSurvey("No basic user property questionId: " + std::to_string(question.QuestionId));
  }
  // An index outside the answers throws here, before anything is stored.
  const SurveyAnswer& chosen = question.Answers.at(answerIndex);
  const auto questions = SurveyDocument(BasicSurveyJsonId).GetQuestions(SurveyDocument::DefaultLanguage);
  const auto same = std::ranges::find(questions, question.QuestionId, &UserSurveyQuestionMeta::QuestionId);
  if (same == questions.end()) return;
  auto answer = std::ranges::find(same->Answers, chosen.Id, &SurveyAnswer::Id);
  // Place is the position in the document before any mixing, so it can be compared between
  // languages. If the chosen answer has Place 1 and an id unknown to the default text, the default
  // answer with Place 1 is taken. If that is missing too, the stored value stays as it was.
  if (answer == same->Answers.end()) answer = std::ranges::find(same->Answers, chosen.Place, &SurveyAnswer::Place);
  if (answer != same->Answers.end()) QVPreferences::SetString(isGender ? GenderKey : AgeKey, answer->Text);
}
// "Unknown" stands for a player who has not answered yet.
std::string UserSurveyMgr::GetUserGender() { return QVPreferences::GetString(GenderKey, "Unknown"); }
std::string UserSurveyMgr::GetUserAge() { return QVPreferences::GetString(AgeKey, "Unknown"); }

}  // namespace Events
