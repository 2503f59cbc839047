/*
 * Makes the game's advert object the current one and tells the launch list how to build the
 * adverts' step.
 */
#include "ads/game/AdFeatures.h"

#include "ads/game/host/QVAdSDKLaunchModule.h"
#include "ads/game/policy/TileAdUtil.h"
#include "app/start/LaunchList.h"

namespace Ads {

void AdFeatures::Register() {
  static TileAdUtil adverts;
  App::IAdverts::SetCurrent(&adverts);
  App::LaunchList::MakeAdverts = [] { return std::make_shared<QVAdSDKLaunchModule>(); };
}

}  // namespace Ads
