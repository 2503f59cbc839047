#pragma once

#include <memory>
#include <string>

#include "ads/sdk/QVAdSdkInitConfig.h"
#include "ads/sdk/ads/QVAd.h"
#include "ads/sdk/listeners/QVAdListener.h"
#include "ads/sdk/listeners/QVAdRevenueListener.h"
#include "ads/sdk/listeners/QVAdRewardShowListener.h"
#include "ads/sdk/listeners/QVAdWillShowListener.h"
#include "ads/sdk/listeners/QVRewardedAdListener.h"
#include "engine/base/Delegate.h"

namespace Ads {

class AdAnalysisReport;
class QVAdListenerDispatcher;
class QVAdLoadService;
class QVAdRepository;
class QVAdUnitIdContext;

// The game's one way to its adverts. Until the SDK has started nothing is ready, refused shows do nothing, and
// listeners are not kept. Main thread only.
class QVAdManager {
 public:
  // callback: told before the return whether the SDK has started. The mediation service needs longer, and the first
  // adverts are loaded once it is up. Later calls only tell the callback.
  static void InitSdk(QVAdSdkInitConfig config, const Engine::Delegate<void(bool hasInit)>& callback);

  static void ShowBanner(const std::string& placement);
  static void HideBanner();
  static void DestroyBanner();
  static void ShowInterstitial(const std::string& placement);
  // When the rules refuse the show, the listener is told nothing: ask CanShowAd first.
  static void ShowRewarded(const std::string& placement, std::shared_ptr<QVAdRewardShowListener> listener);

  static bool CanShowAd(AdType type, const std::string& placement);  // whether the rules allow it
  static bool IsReady(AdType type);                                  // whether one is loaded

  static void AddQVAdListener(std::shared_ptr<QVAdListener> listener);
  static void AddQVAdWillShowListener(std::shared_ptr<QVAdWillShowListener> listener);
  static void AddQVRewardedAdListener(std::shared_ptr<QVRewardedAdListener> listener);
  static void AddQVAdRevenueListener(std::shared_ptr<QVAdRevenueListener> listener);

  // What the SDK is made of, for its own parts. Reporters may ask for the host from their Init on.
  static bool HasHost();
  static IBasicAdProvider& BasicAdProvider();
  static IBasicPreferences& BasicPreferences();
  static QVAdRepository& AdRepository();
  static Ads::AdAnalysisReport& AdAnalysisReport();
  static QVAdListenerDispatcher& Dispatcher();
  static QVAdLoadService& LoadService();
  static QVAdUnitIdContext& AdUnitIdContext();

  // The advert of a unit, made at first use; whoever asks for a banner makes it load. Null for an empty id.
  static QVAd* RetrieveQVAd(const std::string& adUnitId, AdType type);
  static QVAd* FindQVAd(const std::string& adUnitId);  // null when nobody has asked for it yet

  // Forgets everything, as a new run of the program would. For tests that play several runs.
  static void Reset();

 private:
  struct Parts;
  static std::unique_ptr<Parts> _parts;  // null before InitSdk

  static bool HasInit();
  static void Build();
  static void StartMediation();
  static void LoadFirstAds();
  // Asks every rule. isReported: the reasons of those that refuse go to the reports.
  static bool AdTypeShowIntercept(AdType type, const std::string& placement, bool isReported);
  // Reports the chance to show a full-screen advert; answers whether the rules allow it.
  static bool TakeChance(AdType type, const std::string& placement);
  static std::unique_ptr<QVAd> MakeAd(const std::string& adUnitId, AdType type);
  static void ShowFullScreen(AdType type, const std::string& placement, const std::string& adUnitId);
};

}  // namespace Ads
