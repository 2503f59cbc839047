#pragma once

#include "ads/sdk/QVAdRepository.h"
#include "ads/sdk/units/QVAdUnitIdFinderStrategy.h"

namespace Ads {

// One fixed unit for each type: for players whose clicks are not worth a dear advert.
class QVAdUnitIdCommonFinderStrategy : public QVAdUnitIdFinderStrategy {
 public:
  explicit QVAdUnitIdCommonFinderStrategy(const QVAllAdTypeUnitIds& ids);

  // Any advert of the type will do.
  bool IsAdTypeFinderStrategyReady(AdType type, const std::string&) const override { return IsReady(type); }
};

}  // namespace Ads
