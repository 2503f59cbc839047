#pragma once

#include <string>

#include "player/config/ConfigServerAssetRawMeta.h"
#include "player/reward/Reward2.h"

namespace Player {

// What the asset table and the player's inventory say of an asset.
class AssetHelper {
 public:
  // These throw for an asset without a row.
  static const ConfigServerAssetRawMeta& GetRawMeta(int assetId);
  static Asset2 GetAssetById(int assetId);
  static const std::string& GetAssetName(int assetId) { return GetRawMeta(assetId).Name; }

  static bool IsCoin(const Asset2& asset);

  // 0 for an asset without a row.
  static int GetUnlockLevel(int assetId);
  static int GetTargetCount(int assetId);
  static int GetInitialValue(int assetId);

  // The player's count; of an asset that is not counted, the seconds that are left of it.
  static int GetPropLeftCount(int assetId);
  static int GetUnlimitedAssetRemainingTime(int assetId);   // seconds; negative once they have passed
  static int64_t GetUnlimitedAssetCutOffTime(int assetId);  // seconds since 1970, 0 when it never was unlimited

  // Both together. A count that can hold no more stays at its limit.
  static int Sum(int owned, int more);
};

}  // namespace Player
