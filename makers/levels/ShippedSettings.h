#pragma once

#include <filesystem>

#include "engine/base/OrderedMap.h"
#include "remote/config/IGameConfigInterceptor.h"

namespace LevelMaker {

// The tuning values that the game ships with, without its launch: the automatic player shall meet the same rules.
class ShippedSettings : public Remote::IGameConfigInterceptor {
 public:
  explicit ShippedSettings(const std::filesystem::path& assets);

  int32_t GetPriority() const override { return 0; }
  std::optional<Engine::Value> GetConfigValue(std::string_view key) override;

 private:
  Engine::OrderedMap<std::string, Engine::Value> _values;
};

}  // namespace LevelMaker
