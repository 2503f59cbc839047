/*
 * Carries events of the mediation service from whatever thread they arrive on to the listeners on
 * the main thread. Each event is converted and queued as one or more passes, and the first pass in
 * an empty queue asks the host for a run of TellAll. That run takes the whole queue and works
 * through it in order. The lock guards only the queue, not the listener lists.
 */
#include "ads/sdk/listeners/QVAdListenerDispatcher.h"

#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/listeners/QVAdListenerLog.h"

namespace Ads {

using Engine::AdEvent;

QVAdListenerDispatcher::QVAdListenerDispatcher() {
  Engine::AdMediation::Current().Happened.Add(Bind(this, &QVAdListenerDispatcher::OnHappened));

  // One log object sits in all five lists. Being added first, it hears before later listeners,
  // except those added with Place::First.
  const auto log = std::make_shared<QVAdListenerLog>();
  AdListeners.Add(log);
  WillShowListeners.Add(log);
  RevenueListeners.Add(log);
  RequestStartedListeners.Add(log);
  RewardedAdListeners.Add(log);
}

template <class Listener, class Base, class... Parameters, class... Args>
void QVAdListenerDispatcher::Pass(const ListenerList<Listener>& listeners, void (Base::*operation)(Parameters...),
                                  const Args&... args) {
  std::lock_guard lock(_lock);
  // The arguments are copied because the event may be gone by then. The list is held by reference,
  // so whoever is listed when the pass runs will hear it.
  _passes.push_back([&listeners, operation, args...] { listeners.Tell(operation, args...); });
  if (_passes.size() > 1) return;  // somebody has already asked for the frame
  QVAdManager::BasicAdProvider().QueueOnMainThread(Bind(this, &QVAdListenerDispatcher::TellAll));
}

void QVAdListenerDispatcher::TellAll() {
  std::vector<std::function<void()>> passes;
  {
    std::lock_guard lock(_lock);
    // The passes run outside the lock: a listener that calls OnAdWillShow gets back into Pass,
    // which would otherwise lock the same mutex twice. What it adds finds an empty queue and asks
    // for a run of its own.
    passes.swap(_passes);
  }
  // A banner that loads in a level is counted in several places, and the frame waits for each write.
  const auto oneWrite = QVAdManager::BasicPreferences().Gather();
  for (const auto& pass : passes) pass();
}

void QVAdListenerDispatcher::OnAdWillShow(AdType type, const std::string& placement) {
  Pass(WillShowListeners, &QVAdWillShowListener::OnAdWillShow, type, placement);
}

void QVAdListenerDispatcher::OnHappened(const AdEvent& event) {
  // Converting here, not in TellAll, makes EventTime the moment of arrival.
  const QVAdInfo info = QVAdInfo::ConvertFrom(event);
  switch (event.Is) {
    case AdEvent::Kind::RequestStarted:
      Pass(RequestStartedListeners, &QVAdRequestStartedListener::OnAdRequestStarted, info.AdUnitId, info.AdType);
      break;
    case AdEvent::Kind::Loaded:
      Pass(AdListeners, &QVAdListener::OnAdLoaded, info);
      // A banner is reported as displayed on each load, and its Shown event is dropped below so
      // that it is not counted twice.
      if (info.AdType == AdType::Banner) Pass(AdListeners, &QVAdListener::OnAdDisplayed, info);
      break;
    case AdEvent::Kind::LoadFailed:
      Pass(AdListeners, &QVAdListener::OnAdLoadFailed, event.ErrorText, QVAdError::ConvertFrom(event));
      break;
    case AdEvent::Kind::Shown:
      if (info.AdType != AdType::Banner) Pass(AdListeners, &QVAdListener::OnAdDisplayed, info);
      break;
    case AdEvent::Kind::ShowFailed:
      Pass(AdListeners, &QVAdListener::OnDisplayFailed, info, QVAdError::ConvertFrom(event));
      break;
    case AdEvent::Kind::Clicked: Pass(AdListeners, &QVAdListener::OnAdClick, info); break;
    case AdEvent::Kind::Closed: Pass(AdListeners, &QVAdListener::OnAdHidden, info); break;
    case AdEvent::Kind::Rewarded:
      Pass(RewardedAdListeners, &QVRewardedAdListener::OnUserRewarded, info,
           QVReward{event.RewardLabel, event.RewardAmount});
      break;
    case AdEvent::Kind::Paid: Pass(RevenueListeners, &QVAdRevenueListener::OnAdRevenuePaid, info); break;
  }
}

}  // namespace Ads
