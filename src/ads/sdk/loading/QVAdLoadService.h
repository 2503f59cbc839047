#pragma once

#include <memory>
#include <set>
#include <string>
#include <vector>

#include "ads/sdk/rules/IAdLoadInterceptor.h"

namespace Ads {

// The one way to every load, but for a banner's own refresh. source: why it is loaded, for the reports.
class QVAdLoadService {
 public:
  // Rules are asked in the order in which they came; one that is there already is not added again.
  void AddLoadInterceptor(const std::shared_ptr<IAdLoadInterceptor>& interceptor);
  void RemoveLoadInterceptor(const std::shared_ptr<IAdLoadInterceptor>& interceptor);

  // Does nothing when the rules refuse, or when the unit's finder already has a full-screen advert.
  void LoadAdUnitID(const std::string& adUnitId, AdType type, const std::string& source);
  void LoadAdType(AdType type, const std::string& source);
  void LoadTypesAgain();  // those that LoadAdType has loaded: the player has other units now
  void CreateBanner();

 private:
  bool LoadInterceptorIntercept(AdType type) const;

  std::vector<std::shared_ptr<IAdLoadInterceptor>> _loadInterceptors;
  std::set<AdType> _loadedTypes;
};

}  // namespace Ads
