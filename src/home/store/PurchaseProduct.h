#pragma once

#include <optional>
#include <string>

#include "home/store/IAPProductPrice.h"
#include "player/product/FerruleProduct.h"

namespace Home {

// A product as screens show and buy it.
struct PurchaseProduct {
  std::string ProductId;
  std::string GroupId;
  int TagId = 0;  // text of the discount's label; 0: none
  std::optional<Player::Reward2> Reward;
  IAPProductPrice Price;

  Player::Reward2 GetReward() const { return Reward.value_or(Player::Reward2{}); }
  float GetPrice() const { return Price.BuyPrice; }

  bool CanBuy() const;  // now: its group's window, count and live event allow it
  std::string GetLocalizedPrice() const { return GetLocalizedMultiplePrice(1); }
  std::string GetLocalizedMultiplePrice(double multi) const;  // the price before a discount

  // Of its group's purchase window.
  Player::TimerStateEnum GetTimerState() const;
  double GetTimerRemainTime(const Foundation::DateTime& now) const;  // seconds
};

}  // namespace Home
