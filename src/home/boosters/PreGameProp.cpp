/*
 * Shows one booster in the popup and lets the player choose it. Init draws it as locked, unlimited
 * or countable; a click then toggles the choice, or opens the purchase when none is left. Select
 * keeps the manager's choice, the background and the status in step, so changes should go through
 * it. An unlimited booster is chosen by itself and falls back to unchosen when its time is over.
 * Release ends the timer and the foreground callback.
 */
#include "home/boosters/PreGameProp.h"

#include "engine/scene/Node.h"
#include "foundation/data/DateTimeUtils.h"
#include "foundation/system/QVLifecycleManager.h"
#include "framework/popup/PopupManager.h"
#include "game/view/popups/BuyPropPopup.h"
#include "home/boosters/PreGamePopupManager.h"
#include "kit/assets/LoadAssetPath.h"
#include "remote/config/LanguageManager.h"

using Foundation::QVLifecycleManager;

namespace Home {

void PreGameProp::Init(PreGamePropMeta& meta) {
  // Init runs again each time the popup appears, so the timer and callback of the last round go
  // first.
  Release();
  _meta = &meta;
  const bool isUnlocked = meta.IsUnlock();
  _unlock->SetActive(!isUnlocked);
  _icon->Owner()->SetActive(isUnlocked);
  _gamePropStatus->Owner()->SetActive(isUnlocked);
  _countDownBg->SetActive(isUnlocked && meta.IsUnLimit());
  ShowChosen(false);
  if (!isUnlocked) {
    _unlockLevel->SetText(
        Remote::LanguageManager::Instance().GetTextWithId(103014, "", {std::to_string(meta.UnlockLevel())}));
    // A locked booster gets no timer, no choice and no foreground callback; its click is refused
    // too.
    return;
  }

  _icon->SetSprite("Common/" + App::LoadAssetPath::GetAssetMainSpriteName(meta.GetAssetEnum()));
  if (meta.IsUnLimit()) {
    _preGameTimer.Start(meta.CountDownTime());
    // Draws the time at once, without waiting for a tick of the timer.
    ShowTime();
  }
  // A countable booster takes its state from the manager, so a choice survives the way to the shop
  // and back.
  Select(meta.IsUnLimit() || meta.IsSelected());
  QVLifecycleManager::Instance().AddApplicationToForegroundOnMainThreadAction(Bind(this, &PreGameProp::OnForeground));
}

void PreGameProp::Release() {
  _preGameTimer.Stop();
  // May run before the reference is set, hence the check.
  if (_gamePropStatus) _gamePropStatus->Release();
  QVLifecycleManager::Instance().RemoveApplicationToForegroundOnMainThreadAction(
      Bind(this, &PreGameProp::OnForeground));
}

void PreGameProp::OnClick() {
  // An unlimited booster stays chosen, as its click does nothing.
  if (!_meta || _meta->IsUnLimit() || !_meta->IsUnlock()) return;
  if (_meta->GetPropNumber() <= 0) return Buy();
  Select(!_isSelected);
}

void PreGameProp::Buy() {
  const auto param = std::make_shared<GameView::BuyPropPopupParam>();
  param->ShowType = _meta->GetAssetEnum();
  param->Source = "pregame_popup";
  // Asks anew at each call, so it sees pieces that came in while the purchase was open.
  param->HasSome = Bind(this, [this] { return _meta->CanBeUsed(); });
  Framework::PopupManager::Instance().Push<GameView::BuyPropPopup>(param, Bind(this, [this] {
                                                                     // Closing the purchase with nothing bought leaves
                                                                     // the booster unchosen.
                                                                     if (_meta->GetPropNumber() > 0) Select(true);
                                                                   }));
}

void PreGameProp::Select(bool isSelected) {
  _isSelected = isSelected;
  auto& choice = PreGamePopupManager::Instance();
  // The manager looks the booster up by the id it has now, so this is asked for at each call and
  // not kept.
  isSelected ? choice.SetSelectedPreGameType(_meta->GetAssetEnum())
             : choice.RemoveSelectedPreGameType(_meta->GetAssetEnum());
  ShowChosen(isSelected);
  _gamePropStatus->UpdateUi(isSelected, *_meta);
}

void PreGameProp::ShowChosen(bool isChosen) {
  _bgSelected->SetActive(isChosen);
  _bgUnselected->SetActive(!isChosen);
}

void PreGameProp::ShowTime() {
  _countDown->SetText(Foundation::DateTimeUtils::SecToTime(_preGameTimer.RemainSeconds()));
}

void PreGameProp::UnLimitToLimit() {
  _preGameTimer.Stop();  // its next tick would undo what the player chooses until then
  _countDownBg->SetActive(false);
  // Unchosen, so that pieces the player owns are not spent without a new click.
  Select(false);
}

void PreGameProp::OnForeground() {
  // The time can run out while the app is in the background, so it is checked on return. The
  // countdown still showing means the change has not been made yet, and hiding it keeps a second
  // return from undoing a later choice.
  if (_countDownBg->IsActive() && !_meta->IsUnLimit()) UnLimitToLimit();
}

void PreGameProp::Describe(Engine::TypeBuilder<PreGameProp>& type) {
  using T = PreGameProp;
  type.Members<&T::_bgSelected, &T::_bgUnselected, &T::_gamePropStatus, &T::_countDownBg, &T::_countDown, &T::_unlock,
               &T::_unlockLevel, &T::_icon, &T::OnClick>();
}

}  // namespace Home
