/*
 * Settles one rewarded show by whichever comes first: a reward, a display failure or a timeout.
 * Until the advert is displayed CheckAdEvent keeps watch; from then on CheckReward does. Each
 * outcome goes through End, which unsubscribes, cancels the timers and answers once.
 */
#include "ads/sdk/listeners/QVAdRewardShowListenerWrapper.h"

#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/listeners/QVAdListenerDispatcher.h"

namespace Ads {

namespace {
constexpr float Patience = 2;  // seconds of game time, which stands still while the advert covers the game
}

void QVAdRewardShowListenerWrapper::StartWaitAdEvent() {
  QVAdManager::BasicAdProvider().DispatchAfter(Patience, Bind(this, &QVAdRewardShowListenerWrapper::CheckAdEvent));
}

void QVAdRewardShowListenerWrapper::CheckAdEvent() {
  // The first check, after 2 seconds, raises the count to 1 and waits again; the second, after 4,
  // makes it 2 and ends the show.
  if (++_adEventChecks > 1) {
    End(&QVAdRewardShowListener::OnRewardCloseBeforeRewarded);
  } else {
    StartWaitAdEvent();
  }
}

void QVAdRewardShowListenerWrapper::OnAdDisplayed(const QVAdInfo&) {
  IBasicAdProvider& host = QVAdManager::BasicAdProvider();
  host.CancelDispatch(Bind(this, &QVAdRewardShowListenerWrapper::CheckAdEvent));
  host.DispatchAfter(Patience, Bind(this, &QVAdRewardShowListenerWrapper::CheckReward));
}

void QVAdRewardShowListenerWrapper::CheckReward() { End(&QVAdRewardShowListener::OnRewardCloseBeforeRewarded); }

void QVAdRewardShowListenerWrapper::OnAdHidden(const QVAdInfo&) {
  // Hiding does not settle the outcome: a CheckReward that is pending stays so, which leaves time
  // for a reward notice that follows the closing.
  QVAdManager::BasicAdProvider().CancelDispatch(Bind(this, &QVAdRewardShowListenerWrapper::CheckAdEvent));
}

void QVAdRewardShowListenerWrapper::OnDisplayFailed(const QVAdInfo&, const QVAdError&) {
  End(&QVAdRewardShowListener::OnRewardCloseBeforeRewarded);
}

void QVAdRewardShowListenerWrapper::OnUserRewarded(const QVAdInfo&, const QVReward&) {
  End(&QVAdRewardShowListener::OnRewardedReceived);
}

void QVAdRewardShowListenerWrapper::Clear() {
  QVAdManager::Dispatcher().AdListeners.Remove(this);
  QVAdManager::Dispatcher().RewardedAdListeners.Remove(this);
  IBasicAdProvider& host = QVAdManager::BasicAdProvider();
  // An equal action, the same object and method, is what identifies the dispatch to cancel.
  host.CancelDispatch(Bind(this, &QVAdRewardShowListenerWrapper::CheckAdEvent));
  host.CancelDispatch(Bind(this, &QVAdRewardShowListenerWrapper::CheckReward));
  _listener = nullptr;
}

// The listener may begin the next show at once, so this one is over before it is told.
void QVAdRewardShowListenerWrapper::End(Answer answer) {
  // Copied first because Clear empties the field; a later End finds null and tells nobody.
  const auto listener = _listener;
  Clear();
  if (listener) (*listener.*answer)();
}

}  // namespace Ads
