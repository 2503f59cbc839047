/*
 * Brings booster tiles into a level and answers the record of their arrival. Rewards are first
 * summed into counts by tile id, then the second overload places them according to the area. Stage
 * tiles are made one by one and given to the stage service, while board tiles are left to the tile
 * service, which picks their places.
 */
#include "game/core/booster/BoosterRewardHandler.h"

#include "foundation/log/LogManager.h"
#include "game/core/record/ActionModels.h"
#include "game/core/service/IStageDataService.h"
#include "player/AssetEnum.h"

namespace GameCore {

using Player::AssetEnum;

ActionList BoosterRewardHandler::DoIssueTileRewards(const std::vector<Player::Reward2>& rewards, AreaEnum area) {
  TileCounts counts;
  for (const Player::Reward2& reward : rewards) {
    for (const Player::Asset2& asset : reward.Content) {
      const int tileId = GetAssociatedTileId(asset.AssetId);
      // Different assets may stand for one tile, so values add up: magic_hat with 1 and
      // unlimited_magic_hat with 2 give 3 magic tiles. The negative id of an unknown asset is
      // skipped.
      if (tileId >= 0) counts[tileId] += asset.Value;
    }
  }
  return DoIssueTileRewards(counts, area);
}

ActionList BoosterRewardHandler::DoIssueTileRewards(const TileCounts& counts, AreaEnum area) {
  ActionList actions;
  // The record is in the list before any tile is made and is filled through this reference; for an
  // area other than the two below it stays without tiles.
  auto& record = AppendAction<AddTileActionModel>(actions, AddTileSource::WinningStreak, area,
                                                  AddTileAnimationType::WinningStreak);
  if (area == AreaEnum::StageArea) {
    for (const auto& [tileId, count] : counts) {
      for (int i = 0; i < count; ++i) {
        LevelPlayData& board = _services.Tile.GetLevelPlayData();
        TileData& tile = board.NewTile(0, 0, 0, tileId);
        // These tiles never pass through AddTileData, which would number them, so they get their
        // number here. The position 0, 0, 0 is no place on the board.
        board.NumberTile(tile);
        _services.Stage.AddTile(tile);
        record.AddedTiles.push_back(&tile);
      }
    }
  } else if (area == AreaEnum::CoreArea) {
    TileAddition added = _services.Tile.AddTilesToLevelPlayDataOnHighlightTiles(counts);
    record.AddedTiles = std::move(added.Added);
    record.UpdatedTiles = std::move(added.Updated);
  }
  return actions;
}

int BoosterRewardHandler::GetAssociatedTileId(int assetId) {
  switch (static_cast<AssetEnum>(assetId)) {
    case AssetEnum::magic_hat:
    case AssetEnum::unlimited_magic_hat: return TileTypeValues::MagicTileId;
    case AssetEnum::super_magneto:
    case AssetEnum::unlimited_super_magneto: return TileTypeValues::MagnetoTile;
    default:
      Foundation::LogManager::LogFatal("unrecognized assetId: " + std::to_string(assetId), nullptr, "AssetShow",
                                       Foundation::FatalLevel::P1);
      return -1;
  }
}

}  // namespace GameCore
