#pragma once

namespace Ads {

// The adverts' entry into the game.
struct AdFeatures {
  static void Register();
};

}  // namespace Ads
