/*
 * Reads the shipped settings once and keeps them for the accessors, which hand out references into
 * that one copy.
 */
#include "framework/data/settings/InfrastructureConfigMgr.h"

#include <stdexcept>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"
#include "engine/base/Json.h"

namespace Framework {

void InfrastructureConfigMgr::Init() {
  if (_isRead) return;
  const auto text = Engine::Resources::Text(InfrastructureConfig::InfrastructureConfigPath);
  // Filled apart from _config, so that after a failure nothing has changed and a later call reads
  // again.
  InfrastructureConfig config;
  if (!text || !Engine::ReadInto(Engine::Json::Parse(*text), config)) {
    throw std::runtime_error("the build's settings are missing or damaged");
  }
  _config = std::move(config);
  _isRead = true;
}

// False before Init too, while ConfigType is still empty.
bool InfrastructureConfigMgr::IsDebug() const {
  return Engine::Invariant::EqualsIgnoringCase(_config.ConfigType, "debug");
}

}  // namespace Framework
