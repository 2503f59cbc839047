/*
 * Turns a wish to load an advert into a load of one ad unit. LoadAdType looks up the session's
 * unit ids for a type and hands them one by one to LoadAdUnitID, which drops the load when the id
 * is empty, a finder is ready or an interceptor objects. What passes is reported, marked as
 * started and then loaded. The types are remembered, so LoadTypesAgain can repeat them when the
 * ids have changed.
 */
#include "ads/sdk/loading/QVAdLoadService.h"

#include <algorithm>

#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/reports/AdAnalysisReport.h"
#include "ads/sdk/units/QVAdUnitIdContext.h"

namespace Ads {

void QVAdLoadService::AddLoadInterceptor(const std::shared_ptr<IAdLoadInterceptor>& interceptor) {
  if (std::ranges::find(_loadInterceptors, interceptor) == _loadInterceptors.end()) {
    _loadInterceptors.push_back(interceptor);
  }
}

void QVAdLoadService::RemoveLoadInterceptor(const std::shared_ptr<IAdLoadInterceptor>& interceptor) {
  std::erase(_loadInterceptors, interceptor);
}

void QVAdLoadService::LoadAdUnitID(const std::string& adUnitId, AdType type, const std::string& source) {
  if (adUnitId.empty()) return;
  QVAdUnitIdContext& units = QVAdManager::AdUnitIdContext();
  // A banner skips this test, so a ready banner does not stop a new load.
  if (type != AdType::Banner && units.IsAdTypeFinderStrategyReady(type, adUnitId)) return;
  if (LoadInterceptorIntercept(type)) return;

  QVAd* ad = QVAdManager::RetrieveQVAd(adUnitId, type);
  // Must come before Load: ESAdReporter keeps the source from this call and adds it when
  // OnAdRequestStarted follows.
  QVAdManager::AdAnalysisReport().OnAdRequest(source, adUnitId, type);
  units.OnAdRequestStart(type, adUnitId);
  ad->Load();
}

void QVAdLoadService::LoadAdType(AdType type, const std::string& source) {
  _loadedTypes.insert(type);
  for (const std::string& id : QVAdManager::AdUnitIdContext().GetSessionStartLoadAdTypeUnitIds(type)) {
    LoadAdUnitID(id, type, source);
  }
}

void QVAdLoadService::LoadTypesAgain() {
  // LoadAdType inserts the type again during this walk. It is in the set already, so the insert
  // changes nothing and the iterator stays valid.
  for (const AdType type : _loadedTypes) LoadAdType(type, "empty_pool");
}

void QVAdLoadService::CreateBanner() {
  if (LoadInterceptorIntercept(AdType::Banner)) return;
  QVAdManager::RetrieveQVAd(QVAdManager::AdUnitIdContext().GetBannerId(), AdType::Banner);
}

bool QVAdLoadService::LoadInterceptorIntercept(AdType type) const {
  // Stops at the first interceptor that answers true; the later ones are not asked. With no
  // interceptors nothing is refused.
  return std::any_of(_loadInterceptors.begin(), _loadInterceptors.end(),
                     [type](const auto& interceptor) { return interceptor->OnAdLoadInterceptor(type); });
}

}  // namespace Ads
