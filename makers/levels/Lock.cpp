/*
 * Derives locks from the blocker models of the tile catalogue: what waits for which opener, and
 * how many of them. The list is built anew on each call, so that Of and IsOpener go by the
 * catalogue as it is at that moment.
 */
#include "makers/levels/Lock.h"

#include <algorithm>

#include "game/core/catalogue/TileConfigManager.h"

namespace LevelMaker {

using GameCore::TileConfigManager;

std::vector<Lock> Lock::All() {
  std::vector<Lock> locks;
  for (const GameCore::TileModel* model : TileConfigManager::Instance().GetBlockerModels()) {
    const GameCore::ConditionTile* opener = model->MatchCondition.GetConditionTile();
    if (!opener) continue;
    // A model without statuses counts as one step. With an opener count of 3 and two statuses, a
    // lock needs 3 * 2 = 6.
    const int steps = std::max(1, static_cast<int>(model->StatusList.size()));
    locks.push_back({model->TileId, opener->TileId, opener->TileCount * steps});
  }
  return locks;
}

std::optional<Lock> Lock::Of(int tileId) {
  const auto locks = All();
  const auto found = std::ranges::find(locks, tileId, &Lock::Id);
  return found == locks.end() ? std::nullopt : std::optional(*found);
}

bool IsOpener(int tileId) { return std::ranges::count(Lock::All(), tileId, &Lock::OpenerId) > 0; }

bool ActsAtOnce(int tileId) {
  return std::ranges::any_of(TileConfigManager::Instance().GetBlockerModels(), [=](const auto* model) {
    return model->TileId == tileId && model->MatchCondition.MatchType == GameCore::MatchType::Auto;
  });
}

}  // namespace LevelMaker
