#pragma once

#include <string>

#include "events/rules/engine/ActivityHooks.h"
#include "events/rules/engine/WindowedSystem.h"
#include "player/events/IOfferSystems.h"

namespace Events {

// One bundle for each window: the cheapest that is dearer than anything the player has bought. Once chosen it stays.
class WeekendDealSystem : public WindowedSystem,
                          public Player::IWeekendDealSystem,
                          public IBuyProductUpdate,
                          public IActivityProduct,
                          public IOpenActivityPopupUpdate {
 public:
  explicit WeekendDealSystem(ActivityMeta meta);

  bool HasGift() const override;
  std::string GetShowProductId() const override;
  bool NeedShowFlow() const;  // no popup of an event was open in this window

  void Init() override { ChooseProduct(); }
  bool Tick(const Foundation::DateTime& now) override;
  void OnInfoUpdated() override;
  void OnLoopFinished() override;

  void UpdateByBuyProduct(const Player::FerruleProduct& product) override;
  void UpdateByOpenActivityPopup(Player::ActivityType type) override;
  bool IsThisActivityProduct(const std::string& productId) const override;
  bool CanBuyActivityProduct(const std::string& productId) const override;

 private:
  bool IsOpen() const;   // to be bought, as soon as a bundle is chosen
  bool ChooseProduct();  // answers whether it has just been chosen

  DefaultInfo _info;
};

}  // namespace Events
