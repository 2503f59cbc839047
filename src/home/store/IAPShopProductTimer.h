#pragma once

#include "engine/base/Delegate.h"
#include "player/product/FerruleProduct.h"

namespace Home {

// Tells when the purchase window of a product group begins or ends.
class IAPShopProductTimer : public Engine::Tracked {
 public:
  IAPShopProductTimer(const Player::FerruleProductLimitConfig& config, Engine::Action updated);
  ~IAPShopProductTimer();

  const std::string& GroupId() const { return _groupId; }
  Player::TimerStateEnum TimerState() const { return _window->TimerState(); }
  double GetTimerRemainTime(const Foundation::DateTime& now) const;  // seconds to the window's end

  void InitTimerIfNeeded();  // follows the window as it stands now

 private:
  void Stop();
  void Tick(Foundation::DateTime now);

  std::string _groupId;
  std::shared_ptr<Player::TimeSwitch> _window;
  Engine::Action _updated;
};

}  // namespace Home
