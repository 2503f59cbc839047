/*
 * Sets the game status to ongoing before the prop is clicked, and counts the revive afterwards.
 */
#include "game/core/service/ReviveService.h"

#include "game/core/GameManager.h"

namespace GameCore {

ReviveResult ReviveService::TryRevive(Player::AssetEnum prop) {
  _game.ForceSetGameStatusOngoing();
  ReviveResult result{true, prop, _game.OnPropClick(prop).Actions};
  ++_reviveCount;
  return result;
}

}  // namespace GameCore
