#pragma once

#include <functional>
#include <mutex>
#include <string>
#include <vector>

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

  // Tells one list in the next frame.
  template <class Listener, class Base, class... Parameters, class... Args>
  void Pass(const ListenerList<Listener>& listeners, void (Base::*operation)(Parameters...), const Args&... args);
  void TellAll();

  std::mutex _lock;
  std::vector<std::function<void()>> _passes;  // that wait for the next frame
};

}  // namespace Ads
