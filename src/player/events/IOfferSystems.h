#pragma once

#include <string>

namespace Player {

// Live events that sell something. The store asks each for the product of its group; an empty text: nothing now.
class IRemoveAdSystem {
 public:
  virtual ~IRemoveAdSystem() = default;
  virtual std::string RemoveAdProductId() const = 0;
  virtual bool HasRemovedAd() const = 0;
};

class INoviceIceBreakingSystem {
 public:
  virtual ~INoviceIceBreakingSystem() = default;
  virtual bool HasGift() const { return !GetShowProductId().empty(); }
  virtual std::string GetShowProductId() const = 0;
};

class IWeekendDealSystem {
 public:
  virtual ~IWeekendDealSystem() = default;
  virtual bool HasGift() const { return !GetShowProductId().empty(); }
  virtual std::string GetShowProductId() const = 0;
};

}  // namespace Player
