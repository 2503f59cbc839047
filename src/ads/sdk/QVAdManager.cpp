/*
 * Starts the ad SDK, owns its parts and passes the game's wishes to show adverts on to them.
 * InitSdk builds the parts, answers the game and then starts the mediation service, whose start
 * event sets off the first loads. A full-screen show is first reported as a chance, then put to
 * the rules, then matched with a ready unit and shown. Everything hangs on the one static _parts,
 * which is null before InitSdk and after Reset.
 */
#include "ads/sdk/QVAdManager.h"

#include <map>
#include <vector>

#include "ads/sdk/QVAdRepository.h"
#include "ads/sdk/ads/QVBannerManualRefreshAd.h"
#include "ads/sdk/ads/QVInterstitialAd.h"
#include "ads/sdk/ads/QVRewardedAd.h"
#include "ads/sdk/listeners/QVAdListenerDispatcher.h"
#include "ads/sdk/listeners/QVAdRewardShowListenerWrapper.h"
#include "ads/sdk/loading/QVAdLoadService.h"
#include "ads/sdk/protection/AdProtection.h"
#include "ads/sdk/reports/AdAnalysisReport.h"
#include "ads/sdk/units/QVAdUnitIdContext.h"

namespace Ads {

using Engine::AdMediation;

// All that one run of the SDK consists of, in the order in which it is made: each part may ask for the ones before it.
struct QVAdManager::Parts : Engine::Tracked {
  QVAdSdkInitConfig Config;
  // By ad unit id. The map owns the adverts, so a pointer from RetrieveQVAd ends with
  // DestroyBanner for banners and with Reset for the rest.
  std::map<std::string, std::unique_ptr<QVAd>> Ads;
  std::unique_ptr<QVAdRepository> Repository;
  std::unique_ptr<QVAdLoadService> LoadService;
  std::shared_ptr<Ads::AdAnalysisReport> Report;
  std::unique_ptr<QVAdListenerDispatcher> Dispatcher;
  std::unique_ptr<QVAdUnitIdContext> UnitIds;
  std::unique_ptr<AdProtection> Protection;
  std::shared_ptr<QVAdRewardShowListenerWrapper> RewardShow;  // the last one that was asked for
  // Set by the last step of Build, so a build that breaks off midway leaves it false.
  bool HasInit = false;
};

std::unique_ptr<QVAdManager::Parts> QVAdManager::_parts;

void QVAdManager::InitSdk(QVAdSdkInitConfig config, const Engine::Delegate<void(bool)>& callback) {
  // A build that failed is not tried again: _parts exists from then on, and later calls only hear
  // the same false until Reset.
  const bool isFirst = !_parts;
  if (isFirst) {
    _parts = std::make_unique<Parts>();
    _parts->Config = std::move(config);
    AdLogger::Guard("The ad SDK cannot start", Build);
  }
  // Comes before the mediation starts, so listeners that the game adds inside the callback are in
  // place for the first loads. A nested InitSdk finds _parts and cannot start the mediation twice.
  callback(HasInit());
  if (isFirst && HasInit()) StartMediation();
}

void QVAdManager::Build() {
  const QVAdSdkInitConfig& config = _parts->Config;
  _parts->Repository = std::make_unique<QVAdRepository>(config.IsDebugProduct, config.Auspex);
  _parts->LoadService = std::make_unique<QVAdLoadService>();
  for (const auto& interceptor : config.LoadInterceptors) LoadService().AddLoadInterceptor(interceptor);

  const auto report = std::make_shared<Ads::AdAnalysisReport>();
  _parts->Report = report;
  // Init runs while the dispatcher, the unit ids and the protection are still null. A reporter may
  // use only the host, the repository, the load service and the report in it.
  for (const auto& reporter : config.Reporters) {
    report->AddReporter(reporter);
    reporter->Init();
  }

  _parts->Dispatcher = std::make_unique<QVAdListenerDispatcher>();
  Dispatcher().AdListeners.Add(report);
  Dispatcher().RequestStartedListeners.Add(report);
  Dispatcher().RevenueListeners.Add(report);
  Dispatcher().RewardedAdListeners.Add(report);

  _parts->UnitIds = std::make_unique<QVAdUnitIdContext>();
  _parts->Protection = std::make_unique<AdProtection>(config.RiskServiceAddress);
  _parts->Protection->SetUserAdStatusChangeListener(
      Bind(_parts.get(), [](QVAdUserStatus status) { AdUnitIdContext().OnQVAdUserStatusChange(status); }));
  // The listener above serves later changes; the status that holds now is handed over here. Both
  // need UnitIds, which is why it is made first.
  AdUnitIdContext().OnQVAdUserStatusChange(_parts->Protection->GetUserAdStatus());
  _parts->HasInit = true;
}

void QVAdManager::StartMediation() {
  AdMediation& mediation = AdMediation::Current();
  // Added before Start, so that the event cannot be missed. The loads are queued for the main
  // thread, the only one on which this class may be used.
  mediation.Started.Add(
      Bind(_parts.get(), [] { BasicAdProvider().QueueOnMainThread(Bind(_parts.get(), [] { LoadFirstAds(); })); }));
  const QVAdSdkInitConfig& config = _parts->Config;
  mediation.Start(config.SdkKey, config.UserId, config.VerboseLoggingEnable);
}

void QVAdManager::LoadFirstAds() {
  // Consent is set before any of the first loads is scheduled.
  AdMediation::Current().SetConsent(_parts->Config.IsGranted);
  if (ESAdReporter* reporter = AdAnalysisReport().GetEsAdReporter()) reporter->ReportEs("ad_initialization", {});

  const auto loadLater = [](AdType type, auto load) {
    // The delay counts from here, when the mediation is up, and not from InitSdk. With
    // "reward_request_time" at 5, the first rewarded load comes five seconds after this point; an
    // unset key gives 0.
    const auto seconds = static_cast<float>(AdRepository().GetAdTypeRequestStartTime(type));
    BasicAdProvider().DispatchAfter(seconds, Bind(_parts.get(), load));
  };
  loadLater(AdType::Banner, [] { LoadService().CreateBanner(); });
  loadLater(AdType::Interstitial, [] { LoadService().LoadAdType(AdType::Interstitial, "session_start"); });
  loadLater(AdType::Reward, [] { LoadService().LoadAdType(AdType::Reward, "session_start"); });
}

bool QVAdManager::HasInit() { return _parts && _parts->HasInit; }

void QVAdManager::ShowBanner(const std::string& placement) {
  // Banners skip TakeChance: a refusal is reported, but neither a chance nor a coming show is.
  if (!HasInit() || AdTypeShowIntercept(AdType::Banner, placement, true)) return;
  if (QVAd* banner = RetrieveQVAd(AdUnitIdContext().GetBannerId(), AdType::Banner)) {
    banner->SetAdPlacement(placement);
    banner->Show();
  }
}

void QVAdManager::HideBanner() {
  if (!HasInit()) return;
  // Makes the banner if there is none yet. An empty id gives null, which the cast below passes on
  // as null.
  QVAd* ad = RetrieveQVAd(AdUnitIdContext().GetBannerId(), AdType::Banner);
  if (auto* banner = dynamic_cast<QVBannerAd*>(ad)) banner->Hide();
}

void QVAdManager::DestroyBanner() {
  if (!HasInit()) return;
  // Looks through all adverts and not just the current banner id, since that id can change with
  // the user's status. Each banner is told to go before its object is freed, and the next
  // ShowBanner makes a new one.
  std::erase_if(_parts->Ads, [](const auto& entry) {
    auto* banner = dynamic_cast<QVBannerAd*>(entry.second.get());
    if (banner) banner->Destroy();
    return banner != nullptr;
  });
}

void QVAdManager::ShowInterstitial(const std::string& placement) {
  // The chance is reported even when no advert turns out to be ready.
  if (!HasInit() || !TakeChance(AdType::Interstitial, placement)) return;
  if (const auto id = AdUnitIdContext().GetReadyAdTypeUnitID(AdType::Interstitial)) {
    ShowFullScreen(AdType::Interstitial, placement, *id);
  }
}

void QVAdManager::ShowRewarded(const std::string& placement, std::shared_ptr<QVAdRewardShowListener> listener) {
  if (!HasInit() || !TakeChance(AdType::Reward, placement)) return;

  const auto show = std::make_shared<QVAdRewardShowListenerWrapper>(std::move(listener));
  const auto id = AdUnitIdContext().GetReadyAdTypeUnitID(AdType::Reward);
  if (!id) {
    show->OnRewardNotReady();  // the last show goes on: this may be a second tap while its advert comes up
    return;
  }
  // The last show may still wait for its reward. The player has given it up, so this advert must not pay for it.
  if (_parts->RewardShow) _parts->RewardShow->Clear();
  // Kept only once a unit is ready, so that the next show can clear it.
  _parts->RewardShow = show;
  // Both lists must have the listener before the show begins, or early events of the advert would
  // pass it by.
  Dispatcher().AdListeners.Add(show);
  Dispatcher().RewardedAdListeners.Add(show);
  ShowFullScreen(AdType::Reward, placement, *id);
  show->StartWaitAdEvent();
}

// The order matters to the reports: the chance is counted first, even if the rules then refuse it,
// and OnAdWillShow follows only when they allow it. Whether an advert is loaded is not yet known
// here.
bool QVAdManager::TakeChance(AdType type, const std::string& placement) {
  if (ESAdReporter* reporter = AdAnalysisReport().GetEsAdReporter()) reporter->OnAdChance(placement, type);
  if (AdTypeShowIntercept(type, placement, true)) return false;
  AdAnalysisReport().OnAdWillShow(placement, type);
  return true;
}

void QVAdManager::ShowFullScreen(AdType type, const std::string& placement, const std::string& adUnitId) {
  Dispatcher().OnAdWillShow(type, placement);
  // The id must not be empty, for the advert is used without a test for null.
  QVAd* ad = RetrieveQVAd(adUnitId, type);
  ad->SetAdPlacement(placement);
  ad->Show();
}

bool QVAdManager::AdTypeShowIntercept(AdType type, const std::string& placement, bool isReported) {
  bool isRefused = false;
  std::string reasons;
  for (const auto& interceptor : _parts->Config.ShowInterceptors) {
    // Goes on after a refusal to gather every reason: two rules that answer "cap" and "new" give
    // "cap|new|".
    if (!interceptor->OnAdShowInterceptor(type, placement)) continue;
    isRefused = true;
    reasons += interceptor->InterceptorReason() + "|";
  }
  ESAdReporter* reporter = AdAnalysisReport().GetEsAdReporter();
  if (isRefused && isReported && reporter) reporter->OnAdWillShowHinder(placement, type, reasons);
  return isRefused;
}

bool QVAdManager::CanShowAd(AdType type, const std::string& placement) {
  // Passes false, so that a mere question leaves no refusal in the reports.
  return HasInit() && !AdTypeShowIntercept(type, placement, false);
}

bool QVAdManager::IsReady(AdType type) { return HasInit() && AdUnitIdContext().IsReady(type); }

void QVAdManager::AddQVAdListener(std::shared_ptr<QVAdListener> listener) {
  if (HasInit()) Dispatcher().AdListeners.Add(std::move(listener));
}

void QVAdManager::AddQVAdWillShowListener(std::shared_ptr<QVAdWillShowListener> listener) {
  if (HasInit()) Dispatcher().WillShowListeners.Add(std::move(listener));
}

void QVAdManager::AddQVRewardedAdListener(std::shared_ptr<QVRewardedAdListener> listener) {
  if (HasInit()) Dispatcher().RewardedAdListeners.Add(std::move(listener));
}

void QVAdManager::AddQVAdRevenueListener(std::shared_ptr<QVAdRevenueListener> listener) {
  if (HasInit()) Dispatcher().RevenueListeners.Add(std::move(listener));
}

// True already during Build, when HasInit is still false; this lets reporters reach the host from
// their Init.
bool QVAdManager::HasHost() { return _parts != nullptr; }
// This and the accessors below do not test for null: the part asked for must have been made.
IBasicAdProvider& QVAdManager::BasicAdProvider() { return *_parts->Config.BasicAdProvider; }
IBasicPreferences& QVAdManager::BasicPreferences() { return *_parts->Config.BasicPreferences; }
QVAdRepository& QVAdManager::AdRepository() { return *_parts->Repository; }
AdAnalysisReport& QVAdManager::AdAnalysisReport() { return *_parts->Report; }
QVAdListenerDispatcher& QVAdManager::Dispatcher() { return *_parts->Dispatcher; }
QVAdLoadService& QVAdManager::LoadService() { return *_parts->LoadService; }
QVAdUnitIdContext& QVAdManager::AdUnitIdContext() { return *_parts->UnitIds; }

QVAd* QVAdManager::FindQVAd(const std::string& adUnitId) {
  const auto found = _parts->Ads.find(adUnitId);
  return found == _parts->Ads.end() ? nullptr : found->second.get();
}

QVAd* QVAdManager::RetrieveQVAd(const std::string& adUnitId, AdType type) {
  if (adUnitId.empty()) return nullptr;
  // The type counts only when the advert is made; later calls with the same id get the same object
  // whatever type they pass. The map may grow without moving the adverts, as it holds pointers.
  std::unique_ptr<QVAd>& ad = _parts->Ads[adUnitId];
  if (!ad) ad = MakeAd(adUnitId, type);
  return ad.get();
}

std::unique_ptr<QVAd> QVAdManager::MakeAd(const std::string& adUnitId, AdType type) {
  switch (type) {
    case AdType::Banner:
      // Read when the banner is made, so a change of the setting touches only banners made
      // afterwards.
      if (AdRepository().IsBannerManualRefresh()) return std::make_unique<QVBannerManualRefreshAd>(adUnitId);
      return std::make_unique<QVBannerAd>(adUnitId);
    case AdType::Interstitial: return std::make_unique<QVInterstitialAd>(adUnitId);
    case AdType::Reward: break;
  }
  return std::make_unique<QVRewardedAd>(adUnitId);
}

// The parts go in the reverse of their order, with the config and its host last. _parts is already
// null by then, so their destructors must not call the accessors.
void QVAdManager::Reset() { _parts.reset(); }

}  // namespace Ads
