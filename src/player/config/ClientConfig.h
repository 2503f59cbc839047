#pragma once

#include "player/config/ConfigClientGameRawMeta.h"
#include "player/config/ConfigFacade.h"

namespace Player {

// The client's tables; their settings have a value for each user group.
class ClientTables : public Remote::ConfigBase<ConfigClientGameRawMeta, UserGroupEnum> {
 public:
  ClientTables();
  UserGroupEnum GetCurGroupEnum() const override;
};

// The game's tuning on the client's side: ClientConfig::GameIntValue("banner_show_delay", 0).
class ClientConfig : public ConfigFacade<ClientTables> {};

}  // namespace Player
