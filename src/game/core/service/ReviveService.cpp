#include "game/core/service/ReviveService.h"

#include "game/core/GameManager.h"

namespace GameCore {

ReviveResult ReviveService::TryRevive(int assetId) {
  _game.ForceSetGameStatusOngoing();
  ReviveResult result{true, assetId, _game.OnPropClick(assetId).Actions};
  ++_reviveCount;
  return result;
}

}  // namespace GameCore
