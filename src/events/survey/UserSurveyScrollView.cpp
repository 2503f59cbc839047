#include "events/survey/UserSurveyScrollView.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"

namespace Events {

using Question = UserSurveyQuestionMeta;

void UserSurveyScrollView::OnCreated() {
  _topHeight = Framework::LayoutControl::StandardHeight / 2 - page->LocalPosition().Y;
  const float screenHeight = Framework::LayoutControl::GetScreenSize().Y / Owner()->WorldScale().Y;
  scrollView->SetViewSize({scrollView->GetViewSize().X, screenHeight});
}

void UserSurveyScrollView::ShowQuestion(const Question& question, int number, int count,
                                        UserSurveyCell::Selected selected) {
  progressCell->SetProgress(number, count);
  title->SetText(question.Title);
  const float titleHeight = title->PreferredSize(title->Box().X).Y + 4 * titlePadding;
  title->Owner()->SetLocalPosition({0, -titleHeight / 2});
  UserSurveyCell& cell = ChooseCell(question.Type);
  cell.Owner()->SetLocalPosition({0, -titleHeight});
  LayOut(titleHeight + cell.ShowAnswers(question, std::move(selected)));
}

UserSurveyCell& UserSurveyScrollView::ChooseCell(const std::string& questionType) const {
  const auto& chosen = questionType == Question::ImageSingle   ? onlyImageTemp
                       : questionType == Question::AttachImage ? singleImageTemp
                                                               : onlyTextTemp;
  for (const auto& cell : {onlyTextTemp, singleImageTemp, onlyImageTemp}) cell->Owner()->SetActive(cell == chosen);
  return *chosen;
}

void UserSurveyScrollView::LayOut(float cardHeight) {
  card->SetSize({card->Size().X, cardHeight});
  card->Owner()->SetLocalPosition({0, -cardHeight / 2});
  const Engine::Vec2 view = scrollView->GetViewSize();
  const float height = std::max(view.Y, _topHeight + cardHeight + bottomHeight);
  scrollView->SetContentSize({view.X, height});
  const float unused = height - _topHeight - cardHeight - bottomHeight;
  page->SetLocalPosition({0, height / 2 - _topHeight - unused / 2});
}

void UserSurveyScrollView::Describe(Engine::TypeBuilder<UserSurveyScrollView>& type) {
  using T = UserSurveyScrollView;
  type.Members<&T::scrollView, &T::page, &T::progressCell, &T::card, &T::title, &T::titlePadding, &T::onlyTextTemp,
               &T::singleImageTemp, &T::onlyImageTemp, &T::bottomHeight>();
}

}  // namespace Events
