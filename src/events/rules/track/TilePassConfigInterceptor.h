#pragma once

#include "player/events/ILevelGainSystems.h"
#include "remote/config/IGameConfigInterceptor.h"

namespace Events {

// More lives, which come back sooner, for as long as a bought pass runs. Works from its making to its end.
class TilePassConfigInterceptor : public Remote::IGameConfigInterceptor {
 public:
  static constexpr int LifeMaxCount = 8;
  static constexpr int LifeRecoverMinute = 20;

  explicit TilePassConfigInterceptor(const Player::ITilePassSystem& pass);
  ~TilePassConfigInterceptor() override;

  int32_t GetPriority() const override { return 1; }
  std::optional<Engine::Value> GetConfigValue(std::string_view key) override;

 private:
  const Player::ITilePassSystem& _pass;
};

}  // namespace Events
