#pragma once

#include "engine/base/Provided.h"
#include "engine/base/Value.h"

namespace Remote {

// The player's attributes that the game sends with each request for experiment combinations.
class IAbAudienceProvider : public Engine::Provided<IAbAudienceProvider> {
 public:
  virtual Engine::Value::Object GetCustomAudience() { return {}; }
};

}  // namespace Remote
