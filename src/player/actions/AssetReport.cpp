/*
 * Passes gains and uses of assets on to the current reporter, with the asset's name looked up by
 * its id.
 */
#include "player/actions/AssetReport.h"

#include <stdexcept>

#include "player/IReporter.h"
#include "player/reward/AssetHelper.h"

namespace Player {

namespace {
IReporter& Reporter() {
  if (!IReporter::IsProvided()) throw std::logic_error("nobody takes the reports of assets yet");
  return IReporter::Current();
}
}  // namespace

void AssetReport::Get(int assetId, int count, const std::string& source, int rewardId) {
  Reporter().asset_get(assetId, AssetHelper::GetAssetName(assetId), rewardId, count, source);
}

void AssetReport::Use(int assetId, int count, const std::string& source) {
  Reporter().asset_use(assetId, AssetHelper::GetAssetName(assetId), count, source);
}

void AssetReport::Check(int assetId) {
  // Both calls are made for their throws alone, and their results are dropped: first the missing
  // reporter, then the id.
  Reporter();
  AssetHelper::GetRawMeta(assetId);
}

}  // namespace Player
