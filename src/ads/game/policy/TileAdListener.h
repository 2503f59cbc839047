#pragma once

#include "ads/sdk/listeners/QVAdDefaultListener.h"

namespace Ads {

// Tells the game's milestones and the offer to remove adverts of each advert that the player has seen.
class TileAdListener : public QVAdDefaultListener {
 public:
  void OnAdDisplayed(const QVAdInfo& info) override;
};

}  // namespace Ads
