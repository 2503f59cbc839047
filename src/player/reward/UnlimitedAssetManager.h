#pragma once

#include <utility>

#include "player/AssetEnum.h"

namespace Player {

// Assets that also exist in a form that is unlimited for a time.
class UnlimitedAssetManager {
 public:
  // none where there is no such form.
  static AssetEnum GetUnlimitedAsset(AssetEnum asset) {
    for (const auto& [normal, unlimited] : Forms) {
      if (normal == asset) return unlimited;
    }
    return AssetEnum::none;
  }
  static bool HasUnlimitedAsset(AssetEnum asset) { return GetUnlimitedAsset(asset) != AssetEnum::none; }
  static AssetEnum GetNormalAsset(AssetEnum unlimitedAsset) {
    for (const auto& [normal, unlimited] : Forms) {
      if (unlimited == unlimitedAsset) return normal;
    }
    return AssetEnum::none;
  }

 private:
  static constexpr std::pair<AssetEnum, AssetEnum> Forms[] = {
      {AssetEnum::life, AssetEnum::unlimited_life},
      {AssetEnum::extra_space, AssetEnum::unlimited_extra_space},
      {AssetEnum::extra_space_booster, AssetEnum::unlimited_extra_space_booster},
  };
};

}  // namespace Player
