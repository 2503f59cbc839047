/*
 * Holds how many extra slots are taken and how many can be had, and tells listeners when one is
 * taken. The two numbers are independent: the first comes from the caller, the second from a
 * config switch.
 */
#pragma once

#include "engine/base/Event.h"
#include "game/core/service/IExpansionBagDataService.h"
#include "game/core/service/IExpansionBagViewService.h"

namespace GameCore {

// The extra slot of the bar. Once taken it stays for the rest of the level.
class ExpansionBagService : public IExpansionBagDataService, public IExpansionBagViewService {
 public:
  explicit ExpansionBagService(int partIndex);

  static bool IsPropSwitchOpen();
  static bool IsSwitchOpen() { return IsPropSwitchOpen(); }
  void CheckExpansionMaxNum() { _canExpansionMaxCount = IsPropSwitchOpen() ? 1 : 0; }

  void UsePropForExpansionBag(int count, Player::AssetEnum prop) override;
  int GetNowExpansionNum() const override { return _usePropExpansionCount; }
  void AddUsePropHandle(UsePropHandle onUseProp) override { _onUsePropForExpansionBag.Add(std::move(onUseProp)); }
  int GetCanExpansionMaxNum() const override { return _canExpansionMaxCount; }

 private:
  // Static, so the value outlives the service of one part and is shared by all instances.
  static inline int _usePropExpansionCount = 0;
  Engine::Event<Player::AssetEnum> _onUsePropForExpansionBag;
  // Stays as read in the constructor until CheckExpansionMaxNum runs again.
  int _canExpansionMaxCount = 0;
};

}  // namespace GameCore
