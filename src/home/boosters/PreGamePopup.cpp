/*
 * Runs the popup in which boosters are chosen before a level. The choice is reset once at the
 * start, while the view is filled on each appearance from the boosters the manager holds. Playing
 * records the choice and closes; the answer goes back to the caller through the param.
 */
#include "home/boosters/PreGamePopup.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "framework/popup/PopupManager.h"
#include "game/view/popups/LevelTip.h"
#include "home/boosters/PreGamePopupManager.h"
#include "player/Ferrule.h"
#include "remote/config/LanguageManager.h"

namespace Home {

// Done here and not in WillAppear, which runs again after a purchase and would wipe what the
// player has chosen.
void PreGamePopup::OnInit() { PreGamePopupManager::Instance().InitSelectedPreGameTypes(); }

// Also when the player comes back from buying boosters.
void PreGamePopup::WillAppear() {
  const bool isRetry = Param()->Source == App::PreGamePopupSource::Level_failed;
  _play->SetActive(!isRetry);
  _tryAgain->SetActive(isRetry);
  _preGameSelector->Init(PreGamePopupManager::Instance().GetPreGamePropMetas());
  const int level = Player::Ferrule::RootAttr().level.current_level;
  _title->SetText(Remote::LanguageManager::Instance().GetTextWithId(103014, "", {std::to_string(level)}));
  // A new booster is explained while it can still be chosen.
  const auto& boosters = PreGamePopupManager::Instance().GetPreGamePropMetas();
  // A booster that unlocks at level 9 brings the tip at level 9 only, not at 8 or 10.
  if (std::ranges::count(boosters, level, &PreGamePropMeta::UnlockLevel) > 0) GameView::LevelTip::Push();
}

void PreGamePopup::PlayButtonPressed() {
  PreGamePopupManager::Instance().UseBoosters();
  Close(false);
}

void PreGamePopup::Close(bool hasDeclined) {
  // Must be set before the pop, as the caller's closing callback reads its answer from it.
  Param()->PopWithCloseBtnClicked = hasDeclined;
  Framework::PopupManager::Instance().Pop(this);
}

void PreGamePopup::Describe(Engine::TypeBuilder<PreGamePopup>& type) {
  using T = PreGamePopup;
  type.Base<PopupBase>();
  type.Members<&T::_preGameSelector, &T::_play, &T::_tryAgain, &T::_title, &T::PlayButtonPressed,
               &T::CloseButtonPressed>();
}

}  // namespace Home
