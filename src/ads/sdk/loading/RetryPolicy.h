#pragma once

#include <cstdint>

#include "ads/sdk/AdType.h"
#include "engine/base/Tracked.h"

namespace Ads {

class QVAdTypeFindStrategy;

// Loads a finder's unit again: after failures, waiting longer each time, and when it has had nothing for a while.
class RetryPolicy : public Engine::Tracked {
 public:
  explicit RetryPolicy(QVAdTypeFindStrategy& finder) : _finder(finder) {}

  void StartLookCheckAction();             // watches from now on whether there is an advert
  void SetLoadStartTime();                 // a load of the finder's unit begins
  void Retry();                            // it has failed
  void Reset() { _retryAttempCount = 0; }  // it has succeeded
  void Destroy();                          // stops everything

 private:
  void LoadAgain();
  void LookCheck();
  bool IsEmptyForLong() const;

  QVAdTypeFindStrategy& _finder;
  int _retryAttempCount = 0;
  int64_t _lastLoadStart = 0;  // milliseconds of the wall clock; 0: never
  bool _isInLooping = false;
};

}  // namespace Ads
