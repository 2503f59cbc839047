#include "home/popups/NoMoreSpaceElementView.h"

#include "home/lives/LifeRecoverMananger.h"
#include "player/Request.h"
#include "remote/config/LanguageManager.h"

namespace Home {

void NoMoreSpaceElementView::Show(NoMoreSpacePopupTitleType titleType) {
  _titleType = titleType;
  LifeRecoverMananger::Instance()->OnRefresh.Add(Bind(this, &NoMoreSpaceElementView::RefreshUi));
  RefreshUi();
}

void NoMoreSpaceElementView::Hide() {
  LifeRecoverMananger::Instance()->OnRefresh.Remove(Bind(this, &NoMoreSpaceElementView::RefreshUi));
}

void NoMoreSpaceElementView::RefreshUi() {
  auto& texts = Remote::LanguageManager::Instance();
  title->SetText(_titleType == NoMoreSpacePopupTitleType::NoMoreLife ? texts.GetTextWithId(102002, "No More Lives!")
                                                                     : texts.GetTextWithId(102001, "补充生命！"));
  heartText->SetText(std::to_string(LifeRecoverMananger::Instance()->GetRemainLifeCount()));
  countDownText->SetText(LifeRecoverMananger::GetLifeShowString());
  refillCoinText->SetText("<sprite=0> " + std::to_string(Player::Request::GetLifeRefillCoinCount()));
}

void NoMoreSpaceElementView::Describe(Engine::TypeBuilder<NoMoreSpaceElementView>& type) {
  type.Member("title", &NoMoreSpaceElementView::title);
  type.Member("heartText", &NoMoreSpaceElementView::heartText);
  type.Member("countDownText", &NoMoreSpaceElementView::countDownText);
  type.Member("refillCoinText", &NoMoreSpaceElementView::refillCoinText);
}

}  // namespace Home
