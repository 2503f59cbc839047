#pragma once

#include <cstdint>
#include <optional>
#include <string_view>

#include "engine/base/Value.h"

namespace Remote {

// Overrides chosen settings, for example while a bought pass is active.
class IGameConfigInterceptor {
 public:
  virtual ~IGameConfigInterceptor() = default;
  virtual int32_t GetPriority() const = 0;

  // Nothing when it does not override the key. The value must have the type of the setting.
  virtual std::optional<Engine::Value> GetConfigValue(std::string_view key) = 0;
};

}  // namespace Remote
