#pragma once

#include <string>
#include <vector>

#include "events/rules/engine/ActivityHooks.h"
#include "events/rules/engine/ActivitySystem.h"
#include "events/rules/offers/NoviceIceBreakingInfo.h"
#include "player/events/IOfferSystems.h"

namespace Events {

// Bundles for players who have never bought anything: one after another, each for some hours, with a pause between two.
// Buying one of them ends the series.
class NoviceIceBreakingSystem : public ActivitySystem,
                                public Player::INoviceIceBreakingSystem,
                                public IBuyProductUpdate,
                                public IActivityProduct {
 public:
  static constexpr int CoolDownMinutes = 10;

  explicit NoviceIceBreakingSystem(ActivityMeta meta);

  bool HasGift() const override;
  std::string GetShowProductId() const override;
  int GetShowIndex() const;  // of the bundle in the series; -1 once one was bought

  // Whether the popup opens by itself now: every few levels. RecordPopupFlow when it does.
  bool NeedShowFlow() const;
  void RecordPopupFlow();

  void Init() override;
  bool Tick(const Foundation::DateTime& now) override;  // begins and ends the offers
  void UpdateByBuyProduct(const Player::FerruleProduct& product) override;
  bool IsThisActivityProduct(const std::string& productId) const override;
  bool CanBuyActivityProduct(const std::string& productId) const override;

 private:
  bool IsInSeries() const;  // there is a bundle to be offered

  NoviceIceBreakingInfo _info;
  std::vector<std::string> _productIds;  // of the series
  std::vector<int> _hours;               // for which each is offered
};

}  // namespace Events
