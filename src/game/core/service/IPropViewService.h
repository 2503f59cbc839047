#pragma once

#include <vector>

namespace GameCore {

class IPropViewService {
 public:
  virtual ~IPropViewService() = default;
  virtual int GetPropUseCount(int assetId) const = 0;  // in this part
  virtual bool CanUseProp(int assetId) const = 0;
  virtual int GetPropLeftCount(int assetId) const = 0;
  virtual bool IsUnlock(int assetId) const = 0;
  virtual std::vector<int> GetInGameProps() const = 0;  // asset ids of the prop bar
};

}  // namespace GameCore
