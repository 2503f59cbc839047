#pragma once

#include <memory>
#include <optional>

#include "engine/base/Event.h"
#include "engine/base/Tracked.h"
#include "events/rules/survey/UserSurveyDownloadHelper.h"
#include "events/rules/survey/UserSurveyPopupParam.h"
#include "foundation/pattern/Singleton.h"

namespace Events {

// Brings the surveys to the device and to their screens, and keeps what players tell of themselves.
class UserSurveyMgr : public Foundation::Singleton<UserSurveyMgr>, public Engine::Tracked {
 public:
  using ProgressListener = Engine::Delegate<void(int surveyId, int finishedCount, int totalCount)>;

  void Init();  // once, when the game has started: fetches what is missing

  // For the popup; nothing when the survey has no questions. The first survey that is ever shown begins with the
  // questions for gender and age.
  std::optional<UserSurveyPopupParam> OpenSurvey(const SurveyMeta& survey, int finishedCount, Engine::Action finishCb);
  std::vector<UserSurveyQuestionMeta> GetDisplayQuestionMetas(const SurveyMeta& survey);
  // Of one document, in the player's language unless the default one is wanted.
  std::vector<UserSurveyQuestionMeta> GetSurveyQuestionMetas(int surveyId, const std::string& surveyJsonId,
                                                             bool isDefaultLanguage = false);

  // reward: for the last answer. False: nothing was saved.
  bool PostQuestionFinished(int surveyId, int finishedCount, int totalCount, const std::string& reward = "");
  void AddSurveyProgressListener(ProgressListener listener) { _progress.Add(std::move(listener)); }
  void RemoveSurveyProgressListener(const ProgressListener& listener) { _progress.Remove(listener); }

  // answerIndex: among the answers as they were shown.
  static void SaveBasicUserProperty(const UserSurveyQuestionMeta& question, int answerIndex);
  static std::string GetUserGender();  // "Unknown" until it was asked, as is the age
  static std::string GetUserAge();

 private:
  void FinishSurveysOfOldVersions();

  std::unique_ptr<UserSurveyDownloadHelper> _downloads;
  Engine::Event<int, int, int> _progress;
};

}  // namespace Events
