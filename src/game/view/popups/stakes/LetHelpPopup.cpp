/*
 * Sets three texts, starts the advert on a tap and ends in Close for both answers. Close writes
 * HasReward into the parameter before it pops the popup, so the answer is in place by the time the
 * popup goes.
 */
#include "game/view/popups/stakes/LetHelpPopup.h"

#include "foundation/threading/CoroutineUtil.h"
#include "framework/popup/PopupManager.h"
#include "kit/features/IAdverts.h"
#include "remote/config/LanguageManager.h"

namespace GameView {

void LetHelpPopup::OnInit() {
  auto& language = Remote::LanguageManager::Instance();
  _tileContent->SetText(language.GetTextWithId(100130, "Let us help!"));
  _descContent->SetText(language.GetTextWithId(100131, "Get an extra space in this level."));
  _btnContent->SetText("<sprite=0> " + language.GetTextWithId(100132, "Watch Ad"));
}

void LetHelpPopup::OnWatchAdPressed() {
  // Drops a second tap within half a second of the first, which would ask for another advert. The
  // timer frees the button whether or not a reward has come, so the player can try again.
  if (_isClickedReward) return;
  _isClickedReward = true;
  Foundation::CoroutineUtil::DispatchAfter(0.5f, Bind(this, &LetHelpPopup::TakeClicks));
  App::IAdverts::Current().ShowReward("reward_retry_extra_space", Bind(this, [this] { Close(true); }));
}

void LetHelpPopup::Close(bool hasReward) {
  Param()->HasReward = hasReward;
  Framework::PopupManager::Instance().Pop(this);
}

void LetHelpPopup::Describe(Engine::TypeBuilder<LetHelpPopup>& type) {
  using T = LetHelpPopup;
  type.Base<PopupBase>();
  type.Member("Title", &T::_tileContent);
  type.Member("Text", &T::_descContent);
  type.Member("ButtonText", &T::_btnContent);
  type.Members<&T::OnWatchAdPressed, &T::CloseButtonPressed>();
}

}  // namespace GameView
