#pragma once

#include <map>

#include "ads/sdk/units/QVAdTypeCommonFinderStrategy.h"
#include "ads/sdk/units/QVAdUnitIdAdTypeWaterFallStrategy.h"
#include "ads/sdk/units/QVAdUnitIdFinderStrategy.h"

namespace Ads {

// The units of ordinary players: a waterfall for each full-screen type, and perhaps one alternate unit that is loaded
// beside it. Of two loaded adverts the dearer one is shown.
class QVAdUnitIdWaterFallStrategy : public QVAdUnitIdFinderStrategy {
 public:
  explicit QVAdUnitIdWaterFallStrategy(const std::string& bannerUnitId);

  std::optional<std::string> GetReadyUnitID(AdType type) const override;
  void OnAdLoaded(const QVAdInfo& info) override;

 private:
  struct Rivals {
    QVAdUnitIdAdTypeWaterFallStrategy* Layer;
    QVAdTypeCommonFinderStrategy* Alternate;  // null when it is switched off
  };

  static bool PaysMore(const std::string& adUnitId, const std::string& thanAdUnitId);

  std::map<AdType, Rivals> _rivals;
};

}  // namespace Ads
