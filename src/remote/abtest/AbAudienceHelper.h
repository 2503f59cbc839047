#pragma once

#include "remote/abtest/IAbAudienceProvider.h"

namespace Remote {

// What the experiments' service is told about the player.
class AbAudienceHelper {
 public:
  // The provider must outlive its use; null for none.
  static void SetCustomAudienceProvider(IAbAudienceProvider* provider) { _provider = provider; }
  static Engine::Value::Object GetCustomAudience();

 private:
  static inline IAbAudienceProvider* _provider = nullptr;
};

}  // namespace Remote
