/*
 * Registers one fixed unit each for banners, interstitials and rewarded adverts; AddFinder builds
 * the finder and decides whether it gets a retry.
 */
#include "ads/sdk/units/QVAdUnitIdCommonFinderStrategy.h"

#include "ads/sdk/units/QVAdTypeCommonFinderStrategy.h"

namespace Ads {

QVAdUnitIdCommonFinderStrategy::QVAdUnitIdCommonFinderStrategy(const QVAllAdTypeUnitIds& ids) {
  AddFinder<QVAdTypeCommonFinderStrategy>(AdType::Banner, ids.BannerId);
  AddFinder<QVAdTypeCommonFinderStrategy>(AdType::Interstitial, ids.InterstitialId);
  AddFinder<QVAdTypeCommonFinderStrategy>(AdType::Reward, ids.RewardId);
}

}  // namespace Ads
