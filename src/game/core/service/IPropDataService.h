#pragma once

namespace GameCore {

class IPropDataService {
 public:
  virtual ~IPropDataService() = default;
  virtual bool OnPropConsume(int assetId) = 0;  // takes one from the player; false when there is none
  virtual bool CanUseProp(int assetId) const = 0;
};

}  // namespace GameCore
