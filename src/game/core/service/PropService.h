#pragma once

#include "engine/base/OrderedMap.h"
#include "game/core/service/IPropDataService.h"
#include "game/core/service/IPropViewService.h"

namespace GameCore {

class IBagDataService;
class IExpansionBagDataService;
class ITileDataService;

// Which props may be used now, and how many were.
class PropService : public IPropDataService, public IPropViewService {
 public:
  PropService(const ITileDataService& tiles, const IBagDataService& bag, const IExpansionBagDataService& expansionBag)
      : _tileDataService(tiles), _bagDataService(bag), _expansionBagDataService(expansionBag) {}

  bool OnPropConsume(int assetId) override;
  bool CanUseProp(int assetId) const override;
  int GetPropUseCount(int assetId) const override { return _propUseCount.GetOr(assetId, 0); }
  int GetPropLeftCount(int assetId) const override;
  bool IsUnlock(int assetId) const override;
  std::vector<int> GetInGameProps() const override;

 private:
  const ITileDataService& _tileDataService;
  const IBagDataService& _bagDataService;
  const IExpansionBagDataService& _expansionBagDataService;
  Engine::OrderedMap<int, int> _propUseCount;  // by asset id
};

}  // namespace GameCore
