/*
 * Counts the seconds that a banner is on show and requests the next advert when the network's
 * limit is reached. Show and Hide start and stop the counting, and OnLoaded begins a new count
 * with the limit of the network that filled the banner.
 */
#include "ads/sdk/ads/QVBannerManualRefreshAd.h"

#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/QVAdRepository.h"
#include "ads/sdk/ads/QVAdExtened.h"
#include "ads/sdk/loading/QVAdLoadService.h"

namespace Ads {

QVBannerManualRefreshAd::QVBannerManualRefreshAd(const std::string& adUnitID) : QVBannerAd(adUnitID) {
  Engine::AdMediation::Current().StopBannerRefresh(adUnitID);
}

void QVBannerManualRefreshAd::Show() {
  QVBannerAd::Show();
  _isShowing = true;
  if (_refreshSeconds <= 0) return;
  // The time may have run out before the banner was hidden; then no more counting is needed, only
  // the request, if it was not made already.
  if (_shownSeconds >= _refreshSeconds) {
    Refresh();
  } else {
    StartTicking();
  }
}

void QVBannerManualRefreshAd::Hide() {
  QVBannerAd::Hide();
  _isShowing = false;
  _ticking.Stop();
}

void QVBannerManualRefreshAd::Destroy() {
  QVBannerAd::Destroy();
  _isShowing = false;
  BeginAnew();
  _refreshSeconds = 0;
}

void QVBannerManualRefreshAd::OnLoaded(const QVAdInfo& info) {
  BeginAnew();
  _refreshSeconds = QVAdManager::AdRepository().GetBannerManualRefreshSecond(info.NetworkName);
  if (_isShowing) StartTicking();

  _latestLoadRecord = {info.NetworkName, info.Revenue > 0 ? QVAdExtened::RevenueText(info) : ""};
}

void QVBannerManualRefreshAd::BeginAnew() {
  _ticking.Stop();
  _previousShownSeconds = _shownSeconds;
  _shownSeconds = 0;
  _hasAskedForNext = false;
}

void QVBannerManualRefreshAd::StartTicking() {
  // A second routine beside the first would count each second twice.
  _ticking.Stop();
  _ticking = QVAdManager::BasicAdProvider().StartPacer(Tick());
}

Engine::Routine QVBannerManualRefreshAd::Tick() {
  while (true) {
    co_await Engine::Seconds(1);
    ++_shownSeconds;
    if (_refreshSeconds > 0 && _shownSeconds >= _refreshSeconds) Refresh();
  }
}

void QVBannerManualRefreshAd::Refresh() {
  // Counting goes on after the request. With a limit of 30 the 30th tick asks, and later ticks
  // return here until BeginAnew clears the flag.
  if (_hasAskedForNext) return;
  QVAdManager::LoadService().LoadAdUnitID(AdUnitID(), AdType::Banner, "banner_refresh");
  _hasAskedForNext = true;
}

}  // namespace Ads
