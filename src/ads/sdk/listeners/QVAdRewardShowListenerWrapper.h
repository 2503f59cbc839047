#pragma once

#include <memory>

#include "ads/sdk/listeners/QVAdDefaultListener.h"
#include "ads/sdk/listeners/QVAdRewardShowListener.h"
#include "ads/sdk/listeners/QVRewardedAdListener.h"
#include "engine/base/Tracked.h"

namespace Ads {

// Finds out from the adverts' notices how one rewarded show ended, and tells the one who asked for it. The notices of
// any advert count.
class QVAdRewardShowListenerWrapper : public QVAdDefaultListener, public QVRewardedAdListener, public Engine::Tracked {
 public:
  explicit QVAdRewardShowListenerWrapper(std::shared_ptr<QVAdRewardShowListener> listener)
      : _listener(std::move(listener)) {}

  // The show has been asked for. Without any notice it counts as closed after four seconds.
  void StartWaitAdEvent();
  void OnRewardNotReady() { End(&QVAdRewardShowListener::OnRewardNotReady); }
  void Clear();  // hears and tells nothing more

  void OnAdDisplayed(const QVAdInfo& info) override;
  void OnAdHidden(const QVAdInfo& info) override;
  void OnDisplayFailed(const QVAdInfo& info, const QVAdError& error) override;
  void OnUserRewarded(const QVAdInfo& info, const QVReward& reward) override;

 private:
  using Answer = void (QVAdRewardShowListener::*)();

  void CheckAdEvent();
  void CheckReward();
  void End(Answer answer);

  std::shared_ptr<QVAdRewardShowListener> _listener;  // null once it has been told
  int _adEventChecks = 0;
};

}  // namespace Ads
