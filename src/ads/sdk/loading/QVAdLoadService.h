#pragma once

#include <memory>
#include <string>
#include <vector>

#include "ads/sdk/rules/IAdLoadInterceptor.h"

namespace Ads {

// The one way to every load, but for a banner's own refresh. source: why it is loaded, for the reports.
class QVAdLoadService {
 public:
  explicit QVAdLoadService(std::vector<std::shared_ptr<IAdLoadInterceptor>> interceptors)
      : _loadInterceptors(std::move(interceptors)) {}

  // Does nothing when the rules refuse, or when the unit's finder already has a full-screen advert.
  void LoadAdUnitID(const std::string& adUnitId, AdType type, const std::string& source);
  void LoadAdType(AdType type, const std::string& source);
  void CreateBanner();

 private:
  bool LoadInterceptorIntercept(AdType type) const;

  std::vector<std::shared_ptr<IAdLoadInterceptor>> _loadInterceptors;
};

}  // namespace Ads
