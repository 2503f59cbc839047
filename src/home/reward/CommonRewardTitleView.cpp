/*
 * Keeps the title below the top edge of the screen and plays its arrival and its leaving. The
 * place from the design is noted once in OnCreated, and FitScreen starts from it whenever the
 * height of the screen changes. Both ways of arising share PlayArise and differ only in the
 * animation that they pass as letters.
 */
#include "home/reward/CommonRewardTitleView.h"

#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"
#include "remote/config/LanguageManager.h"

namespace Home {

void CommonRewardTitleView::OnCreated() {
  _place = _posGo->LocalPosition();
  FitScreen();
}

void CommonRewardTitleView::OnLateUpdate() {
  if (_screenHeight != Framework::LayoutControl::GetScreenSize().Y) FitScreen();
}

void CommonRewardTitleView::FitScreen() {
  _screenHeight = Framework::LayoutControl::GetScreenSize().Y;
  // A height of 20 with a _topSize of 2.4 gives 10 - 2.4 = 7.6, so a title at 9 comes down to 7.6.
  const float highest = _screenHeight / 2 - _topSize;
  // Without the return to the design's place, a title once lowered would stay low on a taller
  // screen.
  _posGo->SetLocalPosition(_place);
  const Engine::Vec2 place = _posGo->WorldPosition();
  if (place.Y > highest) _posGo->SetWorldPosition({place.X, highest});
}

void CommonRewardTitleView::UpdateText(int languageId) {
  _titleText->textLabel->SetText(Remote::LanguageManager::Instance().GetTextWithId(languageId, "Congratulations!"));
}

void CommonRewardTitleView::PlayArise(App::AnimationScriptText& letters, Engine::Action onFinish) {
  // The hide animation must not run on while the title arises, and the scale starts from 1 again.
  _hideAni->Stop();
  _posGo->SetLocalScale(1);
  _titleText->ariseAni->ResetAniToStart();
  letters.Ended = std::move(onFinish);
  letters.PlayNow();
}

void CommonRewardTitleView::PlayHideAni(Engine::Action onFinish) {
  _hideAni->ReplaceCompleted(std::move(onFinish));
  _hideAni->Play();
}

void CommonRewardTitleView::Describe(Engine::TypeBuilder<CommonRewardTitleView>& type) {
  using T = CommonRewardTitleView;
  type.Members<&T::_titleText, &T::_hideAni, &T::_posGo, &T::_topSize>();
}

}  // namespace Home
