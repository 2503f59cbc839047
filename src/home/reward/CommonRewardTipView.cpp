#include "home/reward/CommonRewardTipView.h"

#include "engine/scene/Node.h"
#include "remote/config/LanguageManager.h"

namespace Home {

void CommonRewardTipView::UpdateText(int languageId) {
  tipText->SetText(Remote::LanguageManager::Instance().GetTextWithId(languageId, "Tap to Claim"));
}

void CommonRewardTipView::Play(const Engine::Ref<Engine::TweenComponent>& ani, Engine::Action onFinish) {
  if (!Owner()->ActiveInTree()) return;
  ani->ReplaceCompleted(std::move(onFinish));
  ani->Play();
}

void CommonRewardTipView::Describe(Engine::TypeBuilder<CommonRewardTipView>& type) {
  using T = CommonRewardTipView;
  type.Members<&T::tipText, &T::showAni, &T::hideAni>();
}

}  // namespace Home
