/*
 * Clears the taken slots when a level's first part starts, and leaves them alone for later parts.
 * Taking a slot stores the count before the listeners are called, so they already read the new
 * value.
 */
#include "game/core/service/ExpansionBagService.h"

#include "player/config/ClientConfig.h"

namespace GameCore {

using Player::ClientConfig;

ExpansionBagService::ExpansionBagService(int partIndex) {
  if (partIndex == 0) _usePropExpansionCount = 0;
  CheckExpansionMaxNum();
}

bool ExpansionBagService::IsPropSwitchOpen() {
  return ClientConfig::GameBoolValue("prop_ingame_extraspace_switch", false);
}

void ExpansionBagService::UsePropForExpansionBag(int count, Player::AssetEnum prop) {
  _usePropExpansionCount = count;
  _onUsePropForExpansionBag(prop);
}

}  // namespace GameCore
