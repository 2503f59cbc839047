/*
 * Keeps a running count for each tile id and compares it with what a blocker asks for. Clearing a
 * tile and transforming it both feed the same count, a transformed tile under its former id.
 */
#include "game/core/service/BlockerService.h"

#include <algorithm>

#include "game/core/board/TileData.h"
#include "game/core/catalogue/TileConfigManager.h"

namespace GameCore {

bool BlockerService::CanMatch(const TileData& tile) const {
  if (tile.HasCover) return false;
  const MatchCondition& condition = tile.GetModel().MatchCondition;
  // Without a condition to check, the match type alone decides.
  if (condition.MatchType != MatchType::Conditional) return condition.MatchType == MatchType::Auto;
  return std::all_of(condition.ConditionTiles.begin(), condition.ConditionTiles.end(),
                     [&](const ConditionTile& wanted) {
                       const auto progress = _preconditionTileProgress.find(wanted.TileId);
                       // An id not counted yet fails the condition.
                       return progress != _preconditionTileProgress.end() && progress->second >= wanted.TileCount;
                     });
}

void BlockerService::OnTileEliminated(const TileData& tile) { Count(tile.GetTileId()); }

void BlockerService::OnTileTransformed(const TileData&, int previousTileId) { Count(previousTileId); }

void BlockerService::Count(int tileId) {
  ++_preconditionTileProgress[tileId];
  if (!TileTypeValues::IsBlockerType(tileId)) return;
  for (const ConditionTile& used : TileConfigManager::Instance().GetTileModel(tileId).MatchCondition.ConditionTiles) {
    // If a blocker waits for three tiles and five were counted, two remain for the next.
    _preconditionTileProgress[used.TileId] -= used.TileCount;
  }
}

}  // namespace GameCore
