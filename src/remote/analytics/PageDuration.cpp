/*
 * Adds up the game time between Start() and Stop() and stores the total under the page's name.
 */
#include "remote/analytics/PageDuration.h"

#include <cmath>

#include "engine/base/GameTime.h"
#include "foundation/settings/QVPreferences.h"

namespace Remote {

using Foundation::QVPreferences;

void PageDuration::Start() {
  _isRunning = true;
  _startTime = Engine::GameTime::Now();
}

void PageDuration::Stop() {
  if (!_isRunning) return;
  // Span() gives 0 once _isRunning is cleared, so both sums are taken first.
  const float total = TotalDurationSeconds();
  _duration += Span();
  _isRunning = false;
  _totalDuration = total;
  if (!_name.empty()) QVPreferences::SetFloat(Key(), total);
}

float PageDuration::TotalDurationSeconds() const {
  // A total near 0 counts as not loaded yet, so the stored one is read.
  if (!_name.empty() && std::abs(_totalDuration) < 0.1f) _totalDuration = QVPreferences::GetFloat(Key(), 0);
  return _totalDuration + Span();
}

float PageDuration::Span() const { return _isRunning ? static_cast<float>(Engine::GameTime::Now() - _startTime) : 0; }

}  // namespace Remote
