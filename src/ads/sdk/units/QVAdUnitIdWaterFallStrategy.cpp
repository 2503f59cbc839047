/*
 * Offers one fixed unit for banners and, for interstitials and rewarded adverts, a waterfall with
 * an optional alternate unit as its rival. Asked for a ready unit, it lets both rivals answer and
 * picks by eCPM. A loaded alternate is also passed on to the waterfall. The constructor alone
 * fills _rivals, with pointers to the finders that AddFinder returned.
 */
#include "ads/sdk/units/QVAdUnitIdWaterFallStrategy.h"

#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/QVAdRepository.h"
#include "ads/sdk/ads/QVAdExtened.h"

namespace Ads {

QVAdUnitIdWaterFallStrategy::QVAdUnitIdWaterFallStrategy(const std::string& bannerUnitId) {
  AddFinder<QVAdTypeCommonFinderStrategy>(AdType::Banner, bannerUnitId);
  const QVAdRepository& settings = QVAdManager::AdRepository();
  for (const AdType type : {AdType::Interstitial, AdType::Reward}) {
    Rivals& rivals = _rivals[type];
    rivals.Layer = &AddFinder<QVAdUnitIdAdTypeWaterFallStrategy>(type);
    // The new map entry starts out zeroed, so Alternate stays null here and GetReadyUnitID takes
    // the layer's answer as it is.
    if (!settings.IsOpenAlternate(type)) continue;
    rivals.Alternate = &AddFinder<QVAdTypeCommonFinderStrategy>(type, settings.GetAlternateUnitId(type));
  }
}

std::optional<std::string> QVAdUnitIdWaterFallStrategy::GetReadyUnitID(AdType type) const {
  const auto found = _rivals.find(type);
  if (found == _rivals.end()) return std::nullopt;
  const Rivals& rivals = found->second;
  const auto layer = rivals.Layer->GetReadyUnitID();
  if (!rivals.Alternate) return layer;

  const auto alternate = rivals.Alternate->GetReadyUnitID();
  if (!layer && !alternate) return std::nullopt;
  // Between two ready units a tie or an unknown price keeps the layer: at 2.0 against 2.0 PaysMore
  // is false.
  const bool isAlternate = alternate && (!layer || PaysMore(*alternate, *layer));
  const auto& winner = isAlternate ? alternate : layer;
  const std::string name = isAlternate ? "alternate" : "layer";
  // After a contest this is "layer" or "alternate"; when one rival had nothing it is "only_layer"
  // or "only_alternate".
  QVAdManager::RetrieveQVAd(*winner, type)->ExternalParams.Set("winner", layer && alternate ? name : "only_" + name);
  return winner;
}

bool QVAdUnitIdWaterFallStrategy::PaysMore(const std::string& adUnitId, const std::string& thanAdUnitId) {
  const QVAd* ad = QVAdManager::FindQVAd(adUnitId);
  const QVAd* than = QVAdManager::FindQVAd(thanAdUnitId);
  if (!ad || !than || !ad->GetLoadedQVAdInfo() || !than->GetLoadedQVAdInfo()) return false;
  return QVAdExtened::Ecpm(*ad->GetLoadedQVAdInfo()) > QVAdExtened::Ecpm(*than->GetLoadedQVAdInfo());
}

void QVAdUnitIdWaterFallStrategy::OnAdLoaded(const QVAdInfo& info) {
  QVAdUnitIdFinderStrategy::OnAdLoaded(info);
  const auto found = _rivals.find(info.AdType);
  if (found == _rivals.end()) return;
  const Rivals& rivals = found->second;
  if (rivals.Alternate && rivals.Alternate->Owns(info.AdUnitId)) rivals.Layer->AlternateUploadBaseTier(info);
}

}  // namespace Ads
