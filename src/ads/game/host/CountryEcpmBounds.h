#pragma once

#include <optional>
#include <vector>

#include "ads/sdk/AdType.h"
#include "player/config/ConfigAdunitEcpmRawMeta.h"

namespace Ads {

// What a thousand impressions must bring in the player's country. The country is settled at the first question.
class CountryEcpmBounds {
 public:
  std::vector<int> Get(AdType type);  // one bound for each tier of the type's ad units

 private:
  void ChooseRow();

  std::optional<Player::ConfigAdunitEcpmRawMeta> _matchBoundEcpm;
};

}  // namespace Ads
