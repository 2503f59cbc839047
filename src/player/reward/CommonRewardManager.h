#pragma once

#include <unordered_map>

#include "foundation/pattern/Singleton.h"
#include "player/config/ConfigClientAssetShowRawMeta.h"
#include "player/reward/CommonRewardData.h"

namespace Player {

// Makes the display form of rewards, with the bubble that the asset table sets for their box.
class CommonRewardManager : public Foundation::Singleton<CommonRewardManager> {
 public:
  CommonRewardManager();

  // Throws for a box without display settings. A box that only an extra reward brings has no bubble.
  CommonRewardData TransRewardData(const Reward2& reward, const std::vector<Reward2>& extraRewards = {}) const;

 private:
  std::unordered_map<int, const ConfigClientAssetShowRawMeta*> _assetShows;  // as they were at the first reward
};

}  // namespace Player
