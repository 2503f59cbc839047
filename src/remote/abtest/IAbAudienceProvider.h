#pragma once

#include "engine/base/Value.h"

namespace Remote {

// The player's attributes that the game sends with each request for experiment combinations.
class IAbAudienceProvider {
 public:
  virtual ~IAbAudienceProvider() = default;
  virtual Engine::Value::Object GetCustomAudience() = 0;
};

}  // namespace Remote
