/*
 * Answers questions about an asset from its row in the server's table and from the player's tree.
 * Getters for single columns share one lookup that falls back to 0, while GetRawMeta throws. The
 * amount left comes from the counts first and from the cut-off time otherwise.
 */
#include "player/reward/AssetHelper.h"

#include <algorithm>
#include <limits>
#include <stdexcept>

#include "player/AssetEnum.h"
#include "player/Ferrule.h"
#include "player/TimeHelper.h"
#include "player/config/ServerConfig.h"

namespace Player {

namespace {
// The pointer to a member names the column to read, so one lookup serves several getters.
int Column(int assetId, int ConfigServerAssetRawMeta::*column) {
  const auto* row = ServerConfig::GetRawMeta<ConfigServerAssetRawMeta>(assetId);
  return row ? row->*column : 0;
}
}  // namespace

const ConfigServerAssetRawMeta& AssetHelper::GetRawMeta(int assetId) {
  const auto* row = ServerConfig::GetRawMeta<ConfigServerAssetRawMeta>(assetId);
  if (!row) throw std::out_of_range("asset not found with id : " + std::to_string(assetId));
  return *row;
}

Asset2 AssetHelper::GetAssetById(int assetId) {
  const ConfigServerAssetRawMeta& row = GetRawMeta(assetId);
  return {row.Type, row.AssetId, 0};
}

bool AssetHelper::IsCoin(const Asset2& asset) { return asset.AssetId == static_cast<int>(AssetEnum::coin); }

int AssetHelper::GetUnlockLevel(int assetId) { return Column(assetId, &ConfigServerAssetRawMeta::UnlockLevel); }
int AssetHelper::GetTargetCount(int assetId) { return Column(assetId, &ConfigServerAssetRawMeta::TargetCount); }
int AssetHelper::GetInitialValue(int assetId) { return Column(assetId, &ConfigServerAssetRawMeta::InitialValue); }

int AssetHelper::GetPropLeftCount(int assetId) {
  const int* count = Ferrule::RootAttr().asset.current_assets->Find(assetId);
  // A stored count of 0 is returned as it is; the time is asked for only when there is no entry.
  return count ? *count : GetUnlimitedAssetRemainingTime(assetId);
}

int AssetHelper::GetUnlimitedAssetRemainingTime(int assetId) {
  const int64_t end = GetUnlimitedAssetCutOffTime(assetId);
  // Without this test, an asset that never was unlimited would seem to have run out in 1970.
  return end == 0 ? 0 : TimeHelper::SecondsUntil(end);
}

int64_t AssetHelper::GetUnlimitedAssetCutOffTime(int assetId) {
  return Ferrule::RootAttr().asset.end_timestamps->GetOr(assetId, 0);
}

int AssetHelper::Sum(int owned, int more) {
  // Adds in 64 bits, since the int sum could overflow before it is compared: 2147483647 and 5 give
  // 2147483647.
  return static_cast<int>(std::min<int64_t>(int64_t{owned} + more, std::numeric_limits<int>::max()));
}

}  // namespace Player
