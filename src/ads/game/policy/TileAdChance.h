#pragma once

#include <string_view>

#include "player/AssetEnum.h"

namespace Ads {

// The places of the game where an advert may come. The name of each is also the setting that switches it on.
struct TileAdChance {
  static constexpr const char* BannerChance = "banner";
  static constexpr const char* PassLevelInterstitialChance = "interstitial_level_pass";
  static constexpr const char* TryAgainInterstitialChance = "interstitial_level_try_again";
  static constexpr const char* ExitLevelInterstitialChance = "interstitial_level_quit";
  static constexpr const char* FinishedLevelInterstitialChance = "interstitial_level_finished";
  static constexpr const char* RewardBuyLife = "reward_buy_life";
  static constexpr const char* RewardBuyAdBagSpring = "reward_buy_ad_bag_spring";
  static constexpr const char* RewardMoreLevelCoin = "reward_more_level_coin";
  static constexpr const char* RewardRetryExtraSpace = "reward_retry_extra_space";

  // What the player earns there; none for adverts without a reward.
  static constexpr Player::AssetEnum AssetOf(std::string_view chance) {
    using Player::AssetEnum;
    return chance == RewardBuyLife           ? AssetEnum::life
           : chance == RewardBuyAdBagSpring  ? AssetEnum::bag_spring_ad
           : chance == RewardMoreLevelCoin   ? AssetEnum::coin
           : chance == RewardRetryExtraSpace ? AssetEnum::extra_space
                                             : AssetEnum::none;
  }
};

}  // namespace Ads
