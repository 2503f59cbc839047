/*
 * Holds back loading and showing for all types but rewards once the removal is bought. Without the
 * offer system, or when asking it throws, the answer stays false and adverts go on.
 */
#include "ads/game/policy/QVAdIAPInterceptor.h"

#include "foundation/log/LogManager.h"
#include "player/Request.h"
#include "player/events/IOfferSystems.h"

namespace Ads {

bool QVAdIAPInterceptor::OnAdLoadInterceptor(AdType type) {
  if (type == AdType::Reward) return false;
  bool hasRemovedAd = false;
  Foundation::LogManager::Guard("No RemoveAdTypeSystem", "AD", Foundation::FatalLevel::P2, [&] {
    const auto* offer = Player::Request::TryGetSystem<Player::IRemoveAdSystem>(Player::ActivityType::RemoveAd);
    hasRemovedAd = offer && offer->HasRemovedAd();
  });
  return hasRemovedAd;
}

}  // namespace Ads
