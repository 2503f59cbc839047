#pragma once

#include "player/config/ConfigFacade.h"
#include "player/config/ConfigServerGameRawMeta.h"

namespace Player {

// The server's tables; their settings are the same for every group.
class ServerTables : public Remote::ConfigBase<ConfigServerGameRawMeta, UserGroupEnum> {
 public:
  ServerTables();
  UserGroupEnum GetCurGroupEnum() const override;
};

// The tuning of the player's economy and of the live events: ServerConfig::GameIntValue("life_max_count", 0).
class ServerConfig : public ConfigFacade<ServerTables> {};

}  // namespace Player
