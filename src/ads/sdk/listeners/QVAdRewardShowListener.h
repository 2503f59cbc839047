#pragma once

namespace Ads {

// Hears how one rewarded show ended: exactly one of these, unless the rules refused the show.
class QVAdRewardShowListener {
 public:
  virtual ~QVAdRewardShowListener() = default;
  virtual void OnRewardNotReady() = 0;
  virtual void OnRewardedReceived() = 0;
  virtual void OnRewardCloseBeforeRewarded() = 0;
};

}  // namespace Ads
