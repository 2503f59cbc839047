/*
 * Shows the progress and countdown of the fixed entrance survey and opens it on a tap.
 * ShowProgress writes the text both for Refresh and for the listener that OnInit adds, so it can
 * change between two refreshes.
 */
#include "events/survey/UserSurveyIconView.h"

#include "events/rules/survey/UserSurveyMgr.h"
#include "events/rules/survey/UserSurveySystem.h"
#include "events/survey/UserSurveyFlow.h"
#include "player/Request.h"

namespace Events {

namespace {
const UserSurveySystem& SurveyRules() {
  return Player::Request::GetSystem<UserSurveySystem>(Player::ActivityType::UserSurvey);
}
}  // namespace

void UserSurveyIconView::OnInit() {
  UserSurveyMgr::Instance().AddSurveyProgressListener(Bind(this, &UserSurveyIconView::ShowProgress));
}

bool UserSurveyIconView::IconEnabled() { return SurveyRules().GetFixedEntranceSurvey().has_value(); }

void UserSurveyIconView::Refresh() {
  // Nobody counts the days of a survey that is there for years.
  constexpr double mostDays = 100;
  const auto end = Player::Request::GetInfo<Player::IInfo>(GetActivityType())->GetActivityEndTime();
  // The comparison is strict: 99.5 days left show the countdown, 100 hide it.
  _countdown->SetActive((end - Foundation::DateTime::Now()).TotalDays() < mostDays);

  // Refresh needs a fixed entrance survey to exist, which is what IconEnabled tells.
  const SurveyMeta survey = *SurveyRules().GetFixedEntranceSurvey();
  const auto questions = UserSurveyMgr::Instance().GetDisplayQuestionMetas(survey);
  ShowProgress(survey.SurveyId, SurveyRules().GetFinishedQuestionCount(survey.SurveyId),
               static_cast<int>(questions.size()));
}

void UserSurveyIconView::ShowProgress(int surveyId, int finishedCount, int totalCount) {
  const auto& survey = SurveyRules().GetFixedEntranceSurvey();
  // Progress comes with a survey id, and one that is not the icon's own leaves the text alone.
  if (!survey || survey->SurveyId != surveyId) return;
  _progressText->SetText(std::to_string(finishedCount) + "/" + std::to_string(totalCount));
}

void UserSurveyIconView::IconPressed() {
  constexpr int offlineTip = 151312;
  // The survey is looked up again, as it may be gone since the icon was drawn; the network is
  // checked only if it is there.
  if (!IconEnabled() || !CheckNetwork(offlineTip)) return;
  const SurveyMeta survey = *SurveyRules().GetFixedEntranceSurvey();
  UserSurveyFlow::ShowUserSurveyPopup(survey, SurveyRules().GetFinishedQuestionCount(survey.SurveyId), {});
}

void UserSurveyIconView::Describe(Engine::TypeBuilder<UserSurveyIconView>& type) {
  type.Base<BaseActivityIconView>();
  type.Members<&UserSurveyIconView::_progressText, &UserSurveyIconView::_countdown>();
}

}  // namespace Events
