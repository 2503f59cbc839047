/*
 * Steps through the questions of a survey in one popup. ShowQuestion clears the answer and fills
 * the view, ChooseAnswer records a tap, and NextButtonPressed reports and posts the answer before
 * it moves on or closes. A popup closed early leaves GoesOn false, so the flow ends without a
 * reward.
 */
#include "events/survey/UserSurveyQuestionPopup.h"

#include <algorithm>

#include "events/rules/survey/UserSurveyMgr.h"
#include "events/survey/SurveyReport.h"
#include "foundation/log/LogManager.h"
#include "framework/popup/PopupManager.h"
#include "player/reward/RewardHelper.h"
#include "remote/config/LanguageManager.h"

namespace Events {

using Framework::PopupManager;

void UserSurveyQuestionPopup::OnCreated() {
  contentTransform->SetLocalScale(GetContentScale());  // before its parts take their places
}

Engine::Vec2 UserSurveyQuestionPopup::GetContentScale() const {
  constexpr float lowestScreen = 22.6f;  // for a picture with three answers
  return ScaleFor(lowestScreen);
}

void UserSurveyQuestionPopup::OnInit() {
  const SurveyMeta& survey = Param()->Survey;
  // The count of finished questions is also the index of the next: 2 finished resume at index 2.
  // If 5 are finished and the document now has 4, the last one, index 3, is asked again. The clamp
  // needs at least one question.
  if (survey.SurveyChance == Player::SurveyChance::FixedEntrance) {
    // The document may have lost questions since.
    _question = std::clamp(Param()->FinishedCount, 0, QuestionCount() - 1);
  } else {
    // What comes by itself comes once, whether it is answered or not.
    UserSurveyMgr::Instance().PostQuestionFinished(survey.SurveyId, QuestionCount(), QuestionCount());
  }
  ShowQuestion();
}

void UserSurveyQuestionPopup::ShowQuestion() {
  // -1 drops the answer to the question before, so the button stays off until a new tap.
  ChooseAnswer(-1);
  const bool isLast = _question + 1 == QuestionCount();
  auto& texts = Remote::LanguageManager::Instance();
  const std::string label = isLast ? texts.GetTextWithId(142005, "Submit") : texts.GetTextWithId(142004, "Next");
  for (const auto& text : _buttonTexts) text->SetText(label);
  _surveyScrollView->ShowQuestion(Param()->Questions[_question], _question + 1, QuestionCount(),
                                  Bind(this, &UserSurveyQuestionPopup::ChooseAnswer));
}

void UserSurveyQuestionPopup::ChooseAnswer(int answer) {
  _answer = answer;
  _clickAbleBtn->SetActive(answer >= 0);
  _clickNotAbleBtn->SetActive(answer < 0);
}

void UserSurveyQuestionPopup::NextButtonPressed() {
  if (_answer < 0) {
    return Foundation::LogManager::LogFatal("answer select error", nullptr, "UserSurvey", Foundation::FatalLevel::P3);
  }
  const SurveyMeta& survey = Param()->Survey;
  const UserSurveyQuestionMeta& question = Param()->Questions[_question];
  SurveyReport::Send("survey_question_finish", survey,
                     {{"question_id", question.QuestionId},
                      {"survey_answer_id", question.Answers[_answer].Id},
                      {"survey_question_type", question.Type}});
  // Raised before posting, so a count goes out and not an index: the first answer posts 1.
  // question still refers to the one just answered.
  ++_question;
  const std::string reward = survey.Reward ? Player::RewardHelper::ConvertRewardToStr(*survey.Reward) : "";
  const bool isSaved =
      UserSurveyMgr::Instance().PostQuestionFinished(survey.SurveyId, _question, QuestionCount(), reward);
  if (question.IsBasic) UserSurveyMgr::SaveBasicUserProperty(question, _answer);
  if (_question < QuestionCount()) return ShowQuestion();
  SurveyReport::Send("survey_finish", survey);
  // Only the result of the last post counts here; if it was not saved, no reward is shown.
  Param()->GoesOn = isSaved;
  PopupManager::Instance().Pop(this);
}

void UserSurveyQuestionPopup::CloseButtonPressed() { PopupManager::Instance().Pop(this); }

void UserSurveyQuestionPopup::Describe(Engine::TypeBuilder<UserSurveyQuestionPopup>& type) {
  using T = UserSurveyQuestionPopup;
  type.Base<PopupBase>();
  type.Members<&T::_surveyScrollView, &T::_clickAbleBtn, &T::_clickNotAbleBtn, &T::_buttonTexts, &T::NextButtonPressed,
               &T::CloseButtonPressed>();
}

}  // namespace Events
