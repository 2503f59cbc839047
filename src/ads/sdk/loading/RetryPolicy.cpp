/*
 * Brings a finder's unit back to loading in two ways that both end in LoadAdUnitID. Retry books
 * one delayed load after a failure, with a pause that doubles. LookCheck books itself again and
 * again and loads when the finder has been without an advert for too long since the last noted
 * start. Destroy cancels both and clears the state they share.
 */
#include "ads/sdk/loading/RetryPolicy.h"

#include <algorithm>

#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/loading/QVAdLoadService.h"
#include "ads/sdk/units/QVAdTypeFindStrategy.h"
#include "foundation/data/DateTimeUtils.h"

namespace Ads {

using Foundation::DateTimeUtils;

namespace {
constexpr int LongestPause = 6;           // as a power of two: 64 seconds
constexpr float WatchInterval = 30;       // seconds
constexpr int64_t LoadPatience = 64'000;  // milliseconds
}  // namespace

void RetryPolicy::SetLoadStartTime() { _lastLoadStart = DateTimeUtils::GetCurrentTimestamp(); }

void RetryPolicy::Retry() {
  ++_retryAttempCount;
  // The count is raised first, so the first failure waits 2 seconds, the second 4, and the sixth
  // and all later ones 64. The cap also keeps the shift within an int.
  const int seconds = 1 << std::min(_retryAttempCount, LongestPause);
  QVAdManager::BasicAdProvider().DispatchAfter(static_cast<float>(seconds), Bind(this, &RetryPolicy::LoadAgain));
}

void RetryPolicy::LoadAgain() {
  QVAdManager::LoadService().LoadAdUnitID(_finder.GetUnitId(), _finder.Type(), "request_fail");
}

void RetryPolicy::StartLookCheckAction() {
  if (_isInLooping) return;
  _isInLooping = true;
  LookCheck();
}

void RetryPolicy::LookCheck() {
  // The next check is booked before the early return below, or the watch would end at the first
  // check that finds nothing to do.
  QVAdManager::BasicAdProvider().DispatchAfter(WatchInterval, Bind(this, &RetryPolicy::LookCheck));
  if (!IsEmptyForLong()) return;
  QVAdManager::LoadService().LoadAdUnitID(_finder.GetUnitId(), _finder.Type(), "empty_pool");
}

bool RetryPolicy::IsEmptyForLong() const {
  // A start of 0 means that no load was noted, so there is nothing to measure from. As checks come
  // every 30 seconds, 64 seconds of patience are first seen as over at a later check.
  return _lastLoadStart != 0 && DateTimeUtils::GetCurrentTimestamp() - _lastLoadStart >= LoadPatience &&
         !_finder.IsReady();
}

void RetryPolicy::Destroy() {
  _retryAttempCount = 0;
  _lastLoadStart = 0;
  // Lets StartLookCheckAction start a new watch afterwards.
  _isInLooping = false;
  IBasicAdProvider& host = QVAdManager::BasicAdProvider();
  host.CancelDispatch(Bind(this, &RetryPolicy::LoadAgain));
  host.CancelDispatch(Bind(this, &RetryPolicy::LookCheck));
}

}  // namespace Ads
