#pragma once

#include <memory>
#include <optional>
#include <string>

#include "foundation/data/DateTime.h"
#include "player/config/IapType.h"
#include "player/product/TimeSwitch.h"
#include "player/reward/Reward2.h"

namespace Player {

// A product of the catalogue.
struct FerruleProduct {
  std::string ProductId;
  std::string GroupId;
  IapType Type = IapType::Undefined;
  std::optional<Player::Reward2> Reward2;  // of products that give one
  float BuyPrice = 0;
  int TagId = 0;
};

// When and how often the products of a group may be bought.
struct FerruleProductLimitConfig {
  std::string GroupId;
  bool GroupSwitch = false;
  int StartLevel = 0;
  int LtLimitCount = 0;  // in a lifetime; 0 or less: no limit
  std::shared_ptr<Player::TimeSwitch> TimeSwitch;
};

// A past purchase.
struct FerruleProductRecord {
  std::string ProductId;
  float BuyPrice = 0;
  Foundation::DateTime DateTime;
  std::string GroupId;
};

}  // namespace Player
