#pragma once

#include <string>

#include "ads/sdk/listeners/ListenerList.h"
#include "ads/sdk/listeners/QVAdListener.h"
#include "ads/sdk/listeners/QVAdRequestStartedListener.h"
#include "ads/sdk/listeners/QVAdRevenueListener.h"
#include "ads/sdk/listeners/QVAdWillShowListener.h"
#include "ads/sdk/listeners/QVRewardedAdListener.h"
#include "engine/base/Tracked.h"

namespace Ads {

// Tells everybody what the mediation service tells, on the main thread and in the order in which it came.
class QVAdListenerDispatcher : public Engine::Tracked {
 public:
  ListenerList<QVAdListener> AdListeners;
  ListenerList<QVAdWillShowListener> WillShowListeners;
  ListenerList<QVAdRevenueListener> RevenueListeners;
  ListenerList<QVAdRequestStartedListener> RequestStartedListeners;
  ListenerList<QVRewardedAdListener> RewardedAdListeners;

  QVAdListenerDispatcher();

  void OnAdWillShow(AdType type, const std::string& placement);

 private:
  void OnHappened(const Engine::AdEvent& event);  // on any thread

  // Tells one list in a later frame.
  template <class Listener, class Base, class... Parameters, class... Args>
  void Pass(const ListenerList<Listener>& listeners, void (Base::*operation)(Parameters...), const Args&... args);
};

}  // namespace Ads
