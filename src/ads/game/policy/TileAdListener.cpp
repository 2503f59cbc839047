/*
 * When an interstitial or reward advert is displayed, takes down the current tip and passes the
 * news on: an interstitial to the offer and the key data report, a reward advert to the report
 * alone.
 */
#include "ads/game/policy/TileAdListener.h"

#include "events/rules/offers/RemoveAdInterstitialShowListener.h"
#include "framework/tips/TipsManager.h"
#include "kit/features/IKeyDataReport.h"

namespace Ads {

void TileAdListener::OnAdDisplayed(const QVAdInfo& info) {
  if (info.AdType == AdType::Banner) return;
  Framework::TipsManager::Instance()->HideTips();  // "AD is not available" is no longer true
  if (info.AdType == AdType::Interstitial) {
    Events::RemoveAdInterstitialShowListener::OnInterstitialShown();
    App::IKeyDataReport::Current().CheckToReportInterstitial();
  } else if (info.AdType == AdType::Reward) {
    App::IKeyDataReport::Current().CheckToReportRewardClick();
  }
}

}  // namespace Ads
