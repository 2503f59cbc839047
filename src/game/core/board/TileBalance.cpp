/*
 * Checks from the catalogue whether the tiles of a level file can all be cleared. The constructor
 * counts the tiles by kind and adds those that blockers pay out; FindStuck then compares these
 * counts with groups of three and with what conditional blockers ask for. The counts do not change
 * after construction.
 */
#include "game/core/board/TileBalance.h"

#include <algorithm>

#include "game/core/board/LevelSaveData.h"
#include "game/core/catalogue/TileConfigManager.h"
#include "game/core/catalogue/TileTypeValues.h"

namespace GameCore {

namespace {

constexpr int SameToMatch = 3;

const TileModel& ModelOf(int tileId) { return TileConfigManager::Instance().GetTileModel(tileId); }

// One with statuses is hit once for each.
int CountHits(const TileModel& model) { return std::max(1, static_cast<int>(model.StatusList.size())); }

bool WaitsForOthers(const TileModel& model) { return model.MatchCondition.MatchType == MatchType::Conditional; }

bool LeavesByThrees(const TileModel& model) {
  return model.MatchCondition.MatchType == MatchType::Normal && !TileTypeValues::IsSkillType(model.TileId);
}

}  // namespace

TileBalance::TileBalance(const LevelSaveData& board) {
  for (const LevelSaveData::Tile& tile : board.LevelData) {
    ++_counts[tile.TileId];
    const TileModel& model = ModelOf(tile.TileId);
    for (const AcquireTile& prize : model.MatchOutput.PrizeTiles) {
      // A blocker with 2 statuses that pays 3 tiles adds 6 here. The paid tiles are only counted;
      // what they would pay in turn is not followed.
      _counts[prize.TileId] += prize.TileCount * CountHits(model);
    }
  }
}

int TileBalance::CountOf(int tileId) const {
  const auto found = _counts.find(tileId);
  return found == _counts.end() ? 0 : found->second;
}

int TileBalance::CountNeeded(int tileId) const {
  int needed = 0;
  for (const auto& [waitingId, count] : _counts) {
    const TileModel& model = ModelOf(waitingId);
    const ConditionTile* wanted = model.MatchCondition.GetConditionTile();
    if (WaitsForOthers(model) && wanted && wanted->TileId == tileId) {
      // Sums over all waiting kinds, since they draw on the same tiles: 2 blockers of 2 statuses
      // that want 3 tiles a hit need 12.
      needed += count * wanted->TileCount * CountHits(model);
    }
  }
  return needed;
}

std::vector<const TileModel*> TileBalance::FindStuck() const {
  std::vector<const TileModel*> odd, waiting;
  int missing = 0;
  for (const auto& [tileId, count] : _counts) {
    const TileModel& model = ModelOf(tileId);
    const ConditionTile* wanted = model.MatchCondition.GetConditionTile();
    if (LeavesByThrees(model) && count % SameToMatch != 0) {
      odd.push_back(&model);
      // Tiles short of the next full three: a count of 4 lacks 2, a count of 5 lacks 1.
      missing += SameToMatch - count % SameToMatch;
    } else if (WaitsForOthers(model) && (!wanted || CountOf(wanted->TileId) < CountNeeded(wanted->TileId))) {
      waiting.push_back(&model);
    }
  }
  // Magic tiles are weighed against the shortage of all kinds together: with 3 missing, 3 magic
  // tiles empty the list, while 2 leave every odd kind in it.
  if (missing <= CountOf(TileTypeValues::MagicTileId)) odd.clear();
  odd.insert(odd.end(), waiting.begin(), waiting.end());
  return odd;
}

}  // namespace GameCore
