#include "game/core/variant/CustomRandom.h"

#include "foundation/data/DateTimeUtils.h"

namespace GameCore {

void CustomRandom::SetSeedWithSystemTime() {
  // The low half of the local time in steps of 100 ns since 1601.
  constexpr int64_t MillisecondsFrom1601To1970 = 11'644'473'600'000;
  const int64_t milliseconds = Foundation::DateTimeUtils::GetCurrentTimestamp() + MillisecondsFrom1601To1970;
  SetSeed(static_cast<uint32_t>(milliseconds * 10'000));
}

}  // namespace GameCore
