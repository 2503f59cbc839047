/*
 * Hooks the pass popup into the flow of things that open by themselves. The registered action must
 * hand on finished whatever happens: it calls it at once when the popup is not due, and otherwise
 * gives it to the PopupManager along with the popup.
 */
#include "events/pass/TilePassPopupFlow.h"

#include "events/pass/TilePassPopup.h"
#include "events/rules/track/TilePassSystem.h"
#include "foundation/threading/CoroutineUtil.h"
#include "framework/popup/FullScreenClickMask.h"
#include "framework/popup/PopupManager.h"
#include "kit/flow/FlowChanceConst.h"
#include "kit/flow/FlowChanceManager.h"
#include "player/Request.h"

namespace Events {

using Framework::FullScreenClickMask;
using Player::ActivityType;

void TilePassPopupFlow::Register() {
  App::FlowChanceManager::Instance().RegisterItemAction(App::FlowChanceConst::ShowActivityTilePassPopup,
                                                        &ShowActivityTilePassPopup, true);
}

void TilePassPopupFlow::ShowActivityTilePassPopup(Engine::Action finished) {
  const auto* info = Player::Request::GetInfo<Player::IInfo>(ActivityType::TilePass);
  // The check of info comes first, so the system is asked only for a pass that exists and is
  // active.
  const bool isDue = info && info->GetState() == Player::ActivityState::Active &&
                     !Player::Request::GetSystem<TilePassSystem>(ActivityType::TilePass).ListPopupHasAutoShowed();
  if (!isDue) return finished();
  constexpr float SecondsToLook = 0.35f;
  FullScreenClickMask::Instance()->Show();
  Foundation::CoroutineUtil::DispatchAfter(SecondsToLook, [finished] {
    // The mask goes before the popup comes, so it does not lie over it.
    FullScreenClickMask::Instance()->Hide();
    Framework::PopupManager::Instance().Push<TilePassPopup>({}, finished);
  });
}

}  // namespace Events
