#include "home/reward/CommonRewardTitleView.h"

#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"
#include "remote/config/LanguageManager.h"

namespace Home {

void CommonRewardTitleView::OnCreated() {
  const float highest = Framework::LayoutControl::GetScreenSize().Y / 2 - topSize;
  const Engine::Vec2 place = posGo->WorldPosition();
  if (place.Y > highest) posGo->SetWorldPosition({place.X, highest});
}

void CommonRewardTitleView::UpdateText(int languageId) {
  titleText->textLabel->SetText(Remote::LanguageManager::Instance().GetTextWithId(languageId, "Congratulations!"));
}

void CommonRewardTitleView::PlayArise(App::AnimationScriptText& letters, Engine::Action onFinish) {
  hideAni->Stop();
  posGo->SetLocalScale(1);
  titleText->ariseAni->ResetAniToStart();
  letters.Ended = std::move(onFinish);
  letters.PlayNow();
}

void CommonRewardTitleView::PlayHideAni(Engine::Action onFinish) {
  hideAni->ReplaceCompleted(std::move(onFinish));
  hideAni->Play();
}

void CommonRewardTitleView::Describe(Engine::TypeBuilder<CommonRewardTitleView>& type) {
  using T = CommonRewardTitleView;
  type.Members<&T::titleText, &T::hideAni, &T::posGo, &T::topSize>();
}

}  // namespace Home
