/*
 * Starts the audience with a default device_hardware, then sets the current provider's entries
 * after it.
 */
#include "remote/abtest/AbAudienceHelper.h"

namespace Remote {

Engine::Value::Object AbAudienceHelper::GetCustomAudience() {
  Engine::Value::Object audience{{"device_hardware", "high"}};
  for (const auto& [name, value] : IAbAudienceProvider::Current().GetCustomAudience()) audience.Set(name, value);
  return audience;
}

}  // namespace Remote
