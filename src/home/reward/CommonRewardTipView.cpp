/*
 * Sets the text of the tip and plays its show and hide animations, both through Play.
 */
#include "home/reward/CommonRewardTipView.h"

#include "engine/scene/Node.h"
#include "remote/config/LanguageManager.h"

namespace Home {

void CommonRewardTipView::UpdateText(int languageId) {
  _tipText->SetText(Remote::LanguageManager::Instance().GetTextWithId(languageId, "Tap to Claim"));
}

void CommonRewardTipView::Play(const Engine::Ref<Engine::TweenComponent>& ani, Engine::Action onFinish) {
  // onFinish is dropped here, neither kept nor called, so a caller must not wait for it.
  if (!Owner()->ActiveInTree()) return;
  ani->ReplaceCompleted(std::move(onFinish));
  ani->Play();
}

void CommonRewardTipView::Describe(Engine::TypeBuilder<CommonRewardTipView>& type) {
  using T = CommonRewardTipView;
  type.Members<&T::_tipText, &T::_showAni, &T::_hideAni>();
}

}  // namespace Home
