/*
 * Shuffles the running part and may then help the player once. DoHandle counts the use, lets
 * ShuffleDeck deal, and works out a chance from progress, bar, cost and use count. A draw against
 * that chance decides whether Help runs. Stage locks are removed after it and the report comes
 * last, so both see the tiles where the help has left them.
 */
#include "game/core/prop/PropShuffleClickHandler.h"

#include <algorithm>

#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/host/Host.h"
#include "game/core/prop/ShuffleDeck.h"
#include "game/core/rule/DebuffHelper.h"
#include "game/core/rule/HelpFactors.h"
#include "game/core/rule/LevelProgress.h"
#include "game/core/rule/RuleContext.h"
#include "game/core/service/IBagDataService.h"
#include "game/core/service/IStageDataService.h"
#include "game/core/service/ITileDataService.h"
#include "game/core/variant/CustomRandom.h"
#include "player/config/ClientConfig.h"

namespace GameCore {

using Player::ClientConfig;

namespace {

// How often the player has shuffled, in all levels, with this time.
int IncreaseUseTimes() {
  const int times = Foundation::QVPreferences::GetInt(PropShuffleClickHandler::ShuffleUseTimesKey, 0) + 1;
  Foundation::QVPreferences::SetInt(PropShuffleClickHandler::ShuffleUseTimesKey, times);
  return times;
}

std::vector<int32_t> ReadFactors(const std::string& key, size_t count) {
  auto factors = ClientConfig::GameIntArrayValue(key);
  // A short list is logged and replaced as a whole, so its own entries are dropped too: two
  // entries where three are needed give 100, 100, 100.
  if (factors.size() >= count) return factors;
  Foundation::LogManager::LogFatal(key + " is wrong", nullptr, "PropShuffleActionHandler", Foundation::FatalLevel::P3);
  return std::vector<int32_t>(count, 100);
}

// The chance of help in per cent; it may be negative.
int GetLuckyValue(const RuleContext& context, int useTimes) {
  // The four factors are per cents that are multiplied. Progress 50, bar 150, a level cost of 500
  // with a param of 5 (100 + 100) and use 50 give 0.5 * 1.5 * 2 * 0.5, a value of 75.
  const int progress = GetProgressFactor(ReadFactors("shuffle_game_progress_param", 3), GetLevelProgress(context));
  const int bag = GetBagFactor(ReadFactors("shuffle_bag_tile_param", 9), context.Bag.GetBagTilesCount());
  const int costParam = ClientConfig::GameIntValue("shuffle_cost_param", 0);
  const int levelCost = HostPlayer::Current().GetLevelCosts().GetOr(HostPlayer::Current().GetCurrentLevel(), 0);
  // A param of 0 turns the cost off and must not reach the division, which drops the remainder:
  // 250 by 100 adds 2 per cent.
  const int cost = costParam == 0 ? 0 : levelCost / costParam;
  const auto firstUses = ClientConfig::GameIntArrayValue("shuffle_first_n_use_param");
  // Uses count from 1: with two entries, the first and second use take them and the third gets
  // 100.
  const bool isFirstUse = useTimes >= 1 && useTimes <= static_cast<int>(firstUses.size());
  const int use = isFirstUse ? firstUses[useTimes - 1] : 100;

  // From left to right, each step a float.
  const float value = static_cast<float>(progress) / 100.0f * static_cast<float>(bag) / 100.0f *
                      static_cast<float>(cost + 100) / 100.0f * static_cast<float>(use) / 100.0f * 100.0f;
  // Clamped before the cast, because a float outside the range of int has no defined conversion.
  return static_cast<int>(std::clamp(value, -1e9f, 100.0f));
}

// The first pair in the bar, or else its first tile.
int GetWantedTileId(const RuleContext& context) {
  const auto counts = context.Bag.GetTileCountInfo();
  if (counts.begin() == counts.end()) return 0;
  const auto pair = std::find_if(counts.begin(), counts.end(), [](const auto& entry) { return entry.second == 2; });
  // A pair with a negative id is given up for the first entry, and Help does nothing for an id
  // that is not positive.
  return pair != counts.end() && pair->first >= 0 ? pair->first : counts.begin()->first;
}

// Brings a tile that the bar waits for to the surface, or to the stage when no tile of the surface can go.
void Help(RuleContext& context) {
  const int tileId = GetWantedTileId(context);
  if (tileId <= 0) return;
  TileList& board = context.Tile.GetLevelPlayData().TileDatas;
  const auto target = std::find_if(board.rbegin(), board.rend(),
                                   [tileId](const TileData* tile) { return tile->GetTileId() == tileId; });
  if (target == board.rend()) return;

  const TileList surface = context.Tile.GetHighlightNormalTiles();
  if (!surface.empty()) {
    context.Tile.ExchangeTilePosAndTower(**target, *surface.front());
    return;
  }
  auto columns = context.Stage.GetStagingTiles();
  // Not a hammer: it may come to lie below its stone.
  const auto column = std::ranges::find_if(
      columns, [](const TileList& tiles) { return !tiles.empty() && !tiles.back()->IsBlockerTile(); });
  if (column == columns.end()) return;
  context.Tile.ExchangeTilePosAndTower(**target, *column->back());
  // The lists have to follow the exchange: the wanted tile enters the column and the stage tile
  // enters the board's live list. The columns are a copy, so they are handed back afterwards.
  std::swap(*target, column->back());
  context.Stage.UpdateTileDatas(std::move(columns));
}

void Report(const RuleContext& context, int luckyValue, bool isHelped) {
  const TileList surface = context.Tile.GetHighlightNormalTiles();
  const auto bag = context.Bag.GetTileCountInfo();
  const auto wanted = std::count_if(surface.begin(), surface.end(),
                                    [&](const TileData* tile) { return bag.Contains(tile->GetTileId()); });
  HostReports::Current().Log("use_shuffle", {{"surface_normal_tile_count", static_cast<int>(surface.size())},
                                             {"shuffle_help_result", static_cast<int>(wanted)},
                                             {"shuffle_lucky_value", luckyValue},
                                             {"shuffle_help_status", isHelped ? 1 : 0}});
}

}  // namespace

void PropShuffleClickHandler::DoHandle(RuleContext& context) {
  const int useTimes = IncreaseUseTimes();
  ShuffleDeck(context).Deal();
  const int luckyValue = GetLuckyValue(context, useTimes);
  // Drawn on every shuffle, even at 100 per cent; a draw equal to the value counts as a hit.
  const bool isHelped = luckyValue >= context.Random.GetRandom(100);
  if (isHelped) Help(context);
  for (const TileList& column : context.Stage.GetStagingTiles()) {
    for (TileData* tile : column) DebuffHelper::RemoveLockOfStageTile(context, *tile);
  }
  Report(context, luckyValue, isHelped);
}

}  // namespace GameCore
