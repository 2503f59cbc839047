/*
 * Keeps a list of finders, each with an optional retry, and leads every notice to the one that
 * owns the unit. A success resets the retry; a failure either loads the finder's next unit at once
 * or starts the retry. A hidden or failed display asks for the next load directly. Units that no
 * finder owns are ignored.
 */
#include "ads/sdk/units/QVAdUnitIdFinderStrategy.h"

#include <algorithm>

#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/QVAdRepository.h"
#include "ads/sdk/ads/QVBannerManualRefreshAd.h"
#include "ads/sdk/loading/QVAdLoadService.h"

namespace Ads {

void QVAdUnitIdFinderStrategy::Add(std::unique_ptr<QVAdTypeFindStrategy> finder) {
  const bool loadsAgain = finder->Type() != AdType::Banner || QVAdManager::AdRepository().IsBannerManualRefresh();
  // The retry is built on the finder itself, which stays where it is when its pointer is moved
  // into the list. It must be made before that move, since the pointer is null afterwards.
  auto retry = loadsAgain ? std::make_unique<RetryPolicy>(*finder) : nullptr;
  _lines.push_back({std::move(finder), std::move(retry)});
}

std::string QVAdUnitIdFinderStrategy::GetBannerId() const {
  // Needs at least one banner finder, as front on an empty list is undefined.
  return GetSessionStartLoadAdTypeUnitId(AdType::Banner).front();
}

std::vector<std::string> QVAdUnitIdFinderStrategy::GetSessionStartLoadAdTypeUnitId(AdType type) const {
  std::vector<std::string> ids;
  for (const Line& line : _lines) {
    // A finder with nothing to load still adds its empty id.
    if (line.Finder->Type() == type) ids.push_back(line.Finder->GetUnitId());
  }
  return ids;
}

std::optional<std::string> QVAdUnitIdFinderStrategy::GetReadyUnitID(AdType type) const {
  // Finders added earlier take precedence when several of one type are ready.
  for (const Line& line : _lines) {
    if (line.Finder->Type() != type) continue;
    if (auto id = line.Finder->GetReadyUnitID()) return id;
  }
  return std::nullopt;
}

bool QVAdUnitIdFinderStrategy::IsReady(AdType type) const {
  return std::any_of(_lines.begin(), _lines.end(),
                     [type](const Line& line) { return line.Finder->Type() == type && line.Finder->IsReady(); });
}

bool QVAdUnitIdFinderStrategy::IsAdTypeFinderStrategyReady(AdType type, const std::string& adUnitId) const {
  const Line* line = LineOf(type, adUnitId);
  return line && line->Finder->IsReady();
}

// The pointer leads into the list, so it holds only until another finder is added.
const QVAdUnitIdFinderStrategy::Line* QVAdUnitIdFinderStrategy::LineOf(AdType type, const std::string& adUnitId) const {
  const auto found = std::find_if(_lines.begin(), _lines.end(), [&](const Line& line) {
    return line.Finder->Type() == type && line.Finder->Owns(adUnitId);
  });
  return found == _lines.end() ? nullptr : &*found;
}

void QVAdUnitIdFinderStrategy::OnAdRequestStart(AdType type, const std::string& adUnitId) {
  const Line* line = LineOf(type, adUnitId);
  if (line && line->Retry) line->Retry->SetLoadStartTime();
}

void QVAdUnitIdFinderStrategy::Enable() {
  for (const Line& line : _lines) {
    if (line.Retry) line.Retry->StartLookCheckAction();
  }
}

void QVAdUnitIdFinderStrategy::Disable() {
  for (const Line& line : _lines) {
    if (line.Retry) line.Retry->Destroy();
  }
}

void QVAdUnitIdFinderStrategy::OnAdLoaded(const QVAdInfo& info) {
  const Line* line = LineOf(info.AdType, info.AdUnitId);
  if (!line) return;
  if (QVAd* ad = QVAdManager::FindQVAd(info.AdUnitId)) {  // the banner may have been destroyed since
    ad->SetLoadedQVAdInfo(info);
    if (auto* banner = dynamic_cast<QVBannerManualRefreshAd*>(ad)) banner->OnLoaded(info);
  }
  line->Finder->OnAdLoaded(info);
  if (line->Retry) line->Retry->Reset();
}

void QVAdUnitIdFinderStrategy::OnAdLoadFailed(const std::string&, const QVAdError& error) {
  const Line* line = LineOf(error.AdType, error.AdUnitId);
  if (!line) return;
  // The finder must hear of the failure before GetUnitId is asked: a waterfall that failed on tier
  // 3 has by then moved to tier 2, which is loaded without a pause.
  if (line->Finder->OnAdLoadFailed(error)) {
    QVAdManager::LoadService().LoadAdUnitID(line->Finder->GetUnitId(), error.AdType, "request_fail");
  } else if (line->Retry) {
    line->Retry->Retry();
  }
}

void QVAdUnitIdFinderStrategy::LoadNext(const QVAdInfo& info, const std::string& source) {
  const Line* line = LineOf(info.AdType, info.AdUnitId);
  // Asks the finder afresh rather than reloading the same unit, as a waterfall may now stand on
  // another tier.
  if (line) QVAdManager::LoadService().LoadAdUnitID(line->Finder->GetUnitId(), info.AdType, source);
}

}  // namespace Ads
