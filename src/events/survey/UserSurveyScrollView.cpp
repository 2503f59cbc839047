#include "events/survey/UserSurveyScrollView.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"

namespace Events {

using Question = UserSurveyQuestionMeta;

void UserSurveyScrollView::OnCreated() {
  _topHeight = Framework::LayoutControl::StandardHeight / 2 - _page->LocalPosition().Y;
  const float screenHeight = Framework::LayoutControl::GetScreenSize().Y / Owner()->WorldScale().Y;
  _scrollView->SetViewSize({_scrollView->GetViewSize().X, screenHeight});
}

void UserSurveyScrollView::ShowQuestion(const Question& question, int number, int count,
                                        UserSurveyCell::Selected selected) {
  _progressCell->SetProgress(number, count);
  _title->SetText(question.Title);
  const float titleHeight = _title->PreferredSize(_title->Box().X).Y + 4 * _titlePadding;
  _title->Owner()->SetLocalPosition({0, -titleHeight / 2});
  UserSurveyCell& cell = ChooseCell(question.Type);
  cell.Owner()->SetLocalPosition({0, -titleHeight});
  LayOut(titleHeight + cell.ShowAnswers(question, std::move(selected)));
}

UserSurveyCell& UserSurveyScrollView::ChooseCell(const std::string& questionType) const {
  const auto& chosen = questionType == Question::ImageSingle   ? _onlyImageTemp
                       : questionType == Question::AttachImage ? _singleImageTemp
                                                               : _onlyTextTemp;
  for (const auto& cell : {_onlyTextTemp, _singleImageTemp, _onlyImageTemp}) cell->Owner()->SetActive(cell == chosen);
  return *chosen;
}

void UserSurveyScrollView::LayOut(float cardHeight) {
  _card->SetSize({_card->Size().X, cardHeight});
  _card->Owner()->SetLocalPosition({0, -cardHeight / 2});
  const Engine::Vec2 view = _scrollView->GetViewSize();
  const float height = std::max(view.Y, _topHeight + cardHeight + _bottomHeight);
  _scrollView->SetContentSize({view.X, height});
  _page->SetLocalPosition({0, height / 2 - _topHeight});
}

void UserSurveyScrollView::Describe(Engine::TypeBuilder<UserSurveyScrollView>& type) {
  using T = UserSurveyScrollView;
  type.Members<&T::_scrollView, &T::_page, &T::_progressCell, &T::_card, &T::_title, &T::_titlePadding,
               &T::_onlyTextTemp, &T::_singleImageTemp, &T::_onlyImageTemp, &T::_bottomHeight>();
}

}  // namespace Events
