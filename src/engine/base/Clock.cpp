/*
 * Reads UTC time from the system clock and asks the C library for the time zone's offset at the
 * given moment; a failed conversion counts as 0.
 */
#include "engine/base/Clock.h"

#include <chrono>
#include <ctime>

namespace Engine {

int64_t Clock::UtcMilliseconds() const {
  const auto now = std::chrono::system_clock::now().time_since_epoch();
  return std::chrono::duration_cast<std::chrono::milliseconds>(now).count();
}

int Clock::LocalOffsetSeconds(int64_t utcSeconds) const {
  const time_t time = utcSeconds;
  tm local{};
  return localtime_r(&time, &local) ? static_cast<int>(local.tm_gmtoff) : 0;
}

}  // namespace Engine
