#pragma once

#include "engine/base/Delegate.h"

namespace Player {

// The rules of one live event. What else an event can do it offers as further interfaces:
//   Request::TryGetSystem<ITilePassSystem>(ActivityType::TilePass)
class ISystem {
 public:
  virtual ~ISystem() = default;
  virtual int GetUnclaimedRewardCount() { return 0; }
  virtual void AddUpdateCallback(Engine::Action /*updated*/) {}  // after each change of what its screens show
};

}  // namespace Player
