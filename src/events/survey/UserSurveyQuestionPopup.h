#pragma once

#include "events/rules/survey/UserSurveyPopupParam.h"
#include "events/survey/UserSurveyScrollView.h"
#include "framework/popup/PopupBaseV2.h"

namespace Events {

// Asks one question after another. Each answer counts as soon as it is confirmed.
class UserSurveyQuestionPopup : public Framework::PopupBaseV2<UserSurveyPopupParam> {
 public:
  bool CanBeReusable() const override { return false; }
  void OnCreated() override;
  static void Describe(Engine::TypeBuilder<UserSurveyQuestionPopup>& type);

 protected:
  void OnInit() override;
  Engine::Vec2 GetContentScale() const override;  // low screens have it smaller
  void FitScreen() override { _surveyScrollView->FitScreen(); }

 private:
  void ShowQuestion();
  void ChooseAnswer(int answer);
  void NextButtonPressed();
  void CloseButtonPressed();
  int QuestionCount() const { return static_cast<int>(Param()->Questions.size()); }

  Engine::Ref<UserSurveyScrollView> _surveyScrollView;
  Engine::Ref<Engine::Node> _clickAbleBtn;
  Engine::Ref<Engine::Node> _clickNotAbleBtn;  // in its place until an answer is chosen
  std::vector<Engine::Ref<Engine::TextView>> _buttonTexts;

  int _question = 0;
  int _answer = -1;  // none
};

}  // namespace Events
