/*
 * Puts a question's progress, title and answers on the page and sizes the scroll content to it.
 * Heights build downwards: the title, then the cell's answers, then the card around both, and
 * PlacePage turns them into the page's position.
 */
#include "events/survey/UserSurveyScrollView.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"

namespace Events {

using Question = UserSurveyQuestionMeta;

void UserSurveyScrollView::OnCreated() {
  // Read from the layout before FitScreen, because PlacePage moves the page.
  _topHeight = Framework::LayoutControl::StandardHeight / 2 - _page->LocalPosition().Y;
  FitScreen();
}

void UserSurveyScrollView::FitScreen() {
  // Divided by the world scale to get local units, so the popup's scale has to be set before.
  const float screenHeight = Framework::LayoutControl::GetScreenSize().Y / Owner()->WorldScale().Y;
  _scrollView->SetViewSize({_scrollView->GetViewSize().X, screenHeight});
  _scrollView->FitContentHeight(PlacePage());
}

void UserSurveyScrollView::ShowQuestion(const Question& question, int number, int count,
                                        UserSurveyCell::Selected selected) {
  _progressCell->SetProgress(number, count);
  _title->SetText(question.Title);
  const float titleHeight = _title->PreferredSize(_title->Box().X).Y + 4 * _titlePadding;
  _title->Owner()->SetLocalPosition({0, -titleHeight / 2});
  UserSurveyCell& cell = ChooseCell(question.Type);
  cell.Owner()->SetLocalPosition({0, -titleHeight});
  const float cardHeight = titleHeight + cell.ShowAnswers(question, std::move(selected));
  _card->SetSize({_card->Size().X, cardHeight});
  _card->Owner()->SetLocalPosition({0, -cardHeight / 2});
  // PlacePage reads the card's size, so the card is sized first.
  _scrollView->SetContentSize({_scrollView->GetViewSize().X, PlacePage()});
}

UserSurveyCell& UserSurveyScrollView::ChooseCell(const std::string& questionType) const {
  // A type that matches neither picture kind gets the text answers.
  const auto& chosen = questionType == Question::ImageSingle   ? _onlyImageTemp
                       : questionType == Question::AttachImage ? _singleImageTemp
                                                               : _onlyTextTemp;
  for (const auto& cell : {_onlyTextTemp, _singleImageTemp, _onlyImageTemp}) cell->Owner()->SetActive(cell == chosen);
  return *chosen;
}

float UserSurveyScrollView::PlacePage() {
  const float height = std::max(_scrollView->GetViewSize().Y, _topHeight + _card->Size().Y + _bottomHeight);
  // y counts from the middle of the content: with view 20, top 3, card 10 and bottom 2 the height
  // is 20 and y is 7; a card of 18 gives 23 and 8.5.
  _page->SetLocalPosition({0, height / 2 - _topHeight});
  return height;
}

void UserSurveyScrollView::Describe(Engine::TypeBuilder<UserSurveyScrollView>& type) {
  using T = UserSurveyScrollView;
  type.Members<&T::_scrollView, &T::_page, &T::_progressCell, &T::_card, &T::_title, &T::_titlePadding,
               &T::_onlyTextTemp, &T::_singleImageTemp, &T::_onlyImageTemp, &T::_bottomHeight>();
}

}  // namespace Events
