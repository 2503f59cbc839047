/*
 * Sets the day's counts of four fixed assets back to 0; entries under other keys stay.
 */
#include "player/attributes/AssetAttr.h"

#include "player/AssetEnum.h"

namespace Player {

void AssetAttr::ResetAdTimes(Framework::Leaf<Counts>& times) {
  for (AssetEnum asset : {AssetEnum::life, AssetEnum::bag_spring_ad, AssetEnum::coin, AssetEnum::extra_space}) {
    times.Edit()[static_cast<int32_t>(asset)] = 0;
  }
}

}  // namespace Player
