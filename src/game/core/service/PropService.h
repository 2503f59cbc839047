/*
 * Answers two interfaces from one object that keeps only its own use counts. The numbers left are
 * asked of the host player at each call, so a use counted here does not by itself lower the number
 * left.
 */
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
  PropService(ITileDataService& tiles, const IBagDataService& bag, const IExpansionBagDataService& expansionBag)
      : _tileDataService(tiles), _bagDataService(bag), _expansionBagDataService(expansionBag) {}

  bool OnPropConsume(Player::AssetEnum prop) override;
  void OnExtraSpaceWon() override;
  bool CanUseProp(Player::AssetEnum prop) const override;
  // A prop that was never used has no entry and reads as 0.
  int GetPropUseCount(Player::AssetEnum prop) const override { return _propUseCount.GetOr(prop, 0); }
  int GetPropLeftCount(Player::AssetEnum prop) const override;
  bool IsUnlock(Player::AssetEnum prop) const override;
  std::vector<Player::AssetEnum> GetInGameProps() const override;

 private:
  void CountUse(Player::AssetEnum prop);

  // Held by reference, so the three services must outlive this object.
  ITileDataService& _tileDataService;
  const IBagDataService& _bagDataService;
  const IExpansionBagDataService& _expansionBagDataService;
  Engine::OrderedMap<Player::AssetEnum, int> _propUseCount;
};

}  // namespace GameCore
