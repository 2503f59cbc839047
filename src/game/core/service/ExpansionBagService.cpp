#include "game/core/service/ExpansionBagService.h"

#include "game/core/host/Host.h"

namespace GameCore {

ExpansionBagService::ExpansionBagService(int partIndex) {
  if (partIndex == 0) _usePropExpansionCount = 0;
  CheckExpansionMaxNum();
}

bool ExpansionBagService::IsPropSwitchOpen() {
  return HostConfig::Current().Bool("prop_ingame_extraspace_switch", false);
}

void ExpansionBagService::UsePropForExpansionBag(int count, Player::AssetEnum prop) {
  _usePropExpansionCount = count;
  _onUsePropForExpansionBag(prop);
}

}  // namespace GameCore
