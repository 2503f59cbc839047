/*
 * Overrides two life settings while the given pass is valid and bought, and returns nothing for
 * other keys or at other times.
 */
#include "events/rules/track/TilePassConfigInterceptor.h"

#include "player/config/ServerConfig.h"

namespace Events {

TilePassConfigInterceptor::TilePassConfigInterceptor(const Player::ITilePassSystem& pass) : _pass(pass) {
  // Registered by its address, so the object has to stay in place until the destructor removes it.
  Player::ServerConfig::RegisterGameConfigInterceptor(this);
}
TilePassConfigInterceptor::~TilePassConfigInterceptor() { Player::ServerConfig::UnRegisterGameConfigInterceptor(this); }

std::optional<Engine::Value> TilePassConfigInterceptor::GetConfigValue(std::string_view key) {
  const bool isMaxCount = key == "life_max_count";
  if (!isMaxCount && key != "life_recover_minute") return {};
  if (!_pass.ActivityStateValidAndTilePassPurchased()) return {};
  return isMaxCount ? LifeMaxCount : LifeRecoverMinute;
}

}  // namespace Events
