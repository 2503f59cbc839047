#pragma once

#include "player/config/ConfigFacade.h"

namespace Player {

// The game's tuning on the client's side: ClientConfig::GameIntValue("banner_show_delay", 0).
class ClientConfig : public ConfigFacade<ClientConfig> {
 public:
  static std::unique_ptr<Remote::ConfigTables> MakeTables();
};

}  // namespace Player
