/*
 * Records when each timed asset was given and moves its end while the clock stands before that
 * moment.
 */
#include "player/actions/TimedAssets.h"

#include <algorithm>

#include "player/AssetEnum.h"
#include "player/Ferrule.h"
#include "player/TimeHelper.h"

namespace Player {

int32_t TimedAssets::Extend(int assetId, int32_t start, int minutes) {
  auto& given = Ferrule::RootAttr().asset.given_times.Edit();
  const int now = TimeHelper::Now();
  if (start <= now || !given.Find(assetId)) given.Set(assetId, {.Start = now});
  return start + minutes * 60;
}

void TimedAssets::FollowClock() {
  RootAttr& root = Ferrule::RootAttr();
  const int now = TimeHelper::Now();
  for (auto& [id, given] : root.asset.given_times.Edit()) {
    // Given at 5000 for 600 seconds, an asset ends at 5600. With the clock back at 2000, the shift
    // is 3000 and the end 2600. Once the clock reaches 5000 the shift drops to 0 and the end
    // returns to 5600. The maximum keeps the shift from shrinking in between.
    const int shift = now < given.Start ? std::max(given.Shift, given.Start - now) : 0;
    const int change = given.Shift - shift;
    given.Shift = shift;
    const bool isLife = id == static_cast<int>(AssetEnum::unlimited_life);
    if (change != 0 && isLife) root.life.unlimited_end_timestamp += change;
    if (change != 0 && !isLife) root.asset.end_timestamps.Edit()[id] += change;
    const int end = isLife ? root.life.unlimited_end_timestamp : root.asset.end_timestamps->GetOr(id, 0);
    if (shift > 0 && end <= now) given = {.Start = now};  // used up: the day of the start brings nothing back
  }
}

bool TimedAssets::HasBegun(int assetId) {
  const auto* given = Ferrule::RootAttr().asset.given_times->Find(assetId);
  return given && given->Shift == 0;
}

}  // namespace Player
