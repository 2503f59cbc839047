#pragma once

#include "player/config/ConfigFacade.h"

namespace Player {

// The tuning of the player's economy and of the live events: ServerConfig::GameIntValue("life_max_count", 0).
class ServerConfig : public ConfigFacade<ServerConfig> {
 public:
  static std::unique_ptr<Remote::ConfigTables> MakeTables();
};

}  // namespace Player
