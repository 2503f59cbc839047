#pragma once

#include <filesystem>

#include "engine/base/OrderedMap.h"
#include "game/core/host/Host.h"

namespace LevelMaker {

// The tuning values that the game ships with, without its launch: the automatic player shall meet the same rules.
class ShippedSettings : public GameCore::HostConfig {
 public:
  explicit ShippedSettings(const std::filesystem::path& assets);

  bool Bool(std::string_view key, bool otherwise) const override;
  int Int(std::string_view key, int otherwise) const override;
  std::string Text(std::string_view key, const std::string& otherwise) const override;
  Integers Ints(std::string_view key, const Integers& otherwise) const override;

 private:
  Engine::OrderedMap<std::string, std::string> _values;
};

}  // namespace LevelMaker
