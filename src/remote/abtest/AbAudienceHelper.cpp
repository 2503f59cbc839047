#include "remote/abtest/AbAudienceHelper.h"

namespace Remote {

Engine::Value::Object AbAudienceHelper::GetCustomAudience() {
  Engine::Value::Object audience{{"device_hardware", "high"}};
  if (_provider) {
    for (const auto& [name, value] : _provider->GetCustomAudience()) audience.Set(name, value);
  }
  return audience;
}

}  // namespace Remote
