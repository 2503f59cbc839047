/*
 * Refuses an empty board, then any normal tile id whose count is not a multiple of 3.
 */
#include "tools/editor/data/DemoPlayChecker.h"

#include "game/core/catalogue/TileConfigManager.h"
#include "tools/editor/data/TileCounter.h"

namespace Tools {

std::pair<bool, std::string> DemoPlayChecker::CanPlay(const TileCounter& counter) {
  if (counter.GetAllCount() == 0) return {false, "关卡数据为空"};
  for (const auto& [tileId, count] : counter.GetCountDictionary()) {
    // A count of 0 passes, as for an id whose tiles were all removed; 4 leaves 1 over and is
    // refused.
    if (!GameCore::TileTypeValues::IsNormalType(tileId) || count % 3 == 0) continue;
    return {false, GameCore::TileConfigManager::Instance().GetTileModel(tileId).Des + " 数量不是3的倍数"};
  }
  return {true, "成功试玩"};
}

}  // namespace Tools
