#pragma once

#include "events/survey/UserSurveyCell.h"
#include "framework/list/UiScrollView.h"
#include "home/bars/ProgressView.h"

namespace Events {

// The page of a question: the progress above a card with the question and its answers. What is higher than the screen
// scrolls.
class UserSurveyScrollView : public Engine::Component {
 public:
  // number: from 1, of count questions.
  void ShowQuestion(const UserSurveyQuestionMeta& question, int number, int count, UserSurveyCell::Selected selected);

  void FitScreen();  // that has become higher or lower

  void OnCreated() override;
  static void Describe(Engine::TypeBuilder<UserSurveyScrollView>& type);

 private:
  UserSurveyCell& ChooseCell(const std::string& questionType) const;
  float PlacePage();  // answers the height of the content

  Engine::Ref<Framework::UiScrollView> _scrollView;
  Engine::Ref<Engine::Node> _page;  // begins at the upper edge of the card
  Engine::Ref<Home::ProgressView> _progressCell;
  Engine::Ref<Engine::SpriteView> _card;
  Engine::Ref<Engine::TextView> _title;
  float _titlePadding = 0.125f;  // a quarter of the space above and below the title
  // One for each kind of question.
  Engine::Ref<UserSurveyCell> _onlyTextTemp, _singleImageTemp, _onlyImageTemp;
  float _bottomHeight = 0;  // the space below the card that the button needs

  float _topHeight = 0;  // above the card
};

}  // namespace Events
