#pragma once

#include "remote/abtest/IAbAudienceProvider.h"

namespace Remote {

// What the experiments' service is told about the player.
class AbAudienceHelper {
 public:
  static void SetCustomAudienceProvider(IAbAudienceProvider* provider) { IAbAudienceProvider::SetCurrent(provider); }
  static Engine::Value::Object GetCustomAudience();
};

}  // namespace Remote
