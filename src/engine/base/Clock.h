#pragma once

#include <atomic>
#include <cstdint>

#include "engine/base/Provided.h"

namespace Engine {

// The device's wall clock. Tests and replays set another one for the whole process.
class Clock : public Provided<const Clock> {
 public:
  virtual int64_t UtcMilliseconds() const;                   // since 1970
  virtual int LocalOffsetSeconds(int64_t utcSeconds) const;  // local time minus UTC at that moment
};

// A clock that stands still until it is moved.
class SetClock : public Clock {
 public:
  explicit SetClock(int64_t utcMilliseconds = 0, int offsetSeconds = 0)
      : Milliseconds(utcMilliseconds), OffsetSeconds(offsetSeconds) {}
  int64_t UtcMilliseconds() const override { return Milliseconds; }
  int LocalOffsetSeconds(int64_t) const override { return OffsetSeconds; }

  std::atomic<int64_t> Milliseconds;  // other threads may ask while it is moved
  int OffsetSeconds;
};

}  // namespace Engine
