/*
 * Turns rewards into their display form, using the client's display rows, which the constructor
 * indexes by asset id.
 */
#include "player/reward/CommonRewardManager.h"

#include "player/config/ClientConfig.h"

namespace Player {

CommonRewardManager::CommonRewardManager() {
  for (const auto* row : ClientConfig::GetRawMetas<ConfigClientAssetShowRawMeta>()) _assetShows[row->AssetId] = row;
}

CommonRewardData CommonRewardManager::TransRewardData(const Reward2& reward,
                                                      const std::vector<Reward2>& extraRewards) const {
  CommonRewardData data(reward);
  if (data.IsBoxReward()) {
    const ConfigClientAssetShowRawMeta& show = *_assetShows.at(data.BoxId);
    data.BubbleShowType = static_cast<BoxBubbleShowType>(show.ShowType);
    data.BubbleDescLanguageId = show.ShowSummary;
  }
  // Extra rewards join after the bubble is set; earlier, a box of theirs would be looked up as
  // well and could throw.
  data.AddRewards(extraRewards);
  return data;
}

}  // namespace Player
