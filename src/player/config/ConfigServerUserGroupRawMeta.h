#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_server_user_group": which players belong to a user group.
struct ConfigServerUserGroupRawMeta : KeyedRow<ConfigServerUserGroupRawMeta> {
  int ID = 0;
  std::string UserGroupTag;  // the group that is given
  std::string Des;
  std::string CampaignTag;  // ending of the campaign's name, or "all"
  int LT = 0;               // least days since the first login
  float IAPRevenue = 0;     // least revenue so far

  static void Describe(Engine::TypeBuilder<ConfigServerUserGroupRawMeta>& row) {
    row.Member("ID", &ConfigServerUserGroupRawMeta::ID).Key();
    row.Member("UserGroupTag", &ConfigServerUserGroupRawMeta::UserGroupTag);
    row.Member("Des", &ConfigServerUserGroupRawMeta::Des);
    row.Member("CampaignTag", &ConfigServerUserGroupRawMeta::CampaignTag);
    row.Member("LT", &ConfigServerUserGroupRawMeta::LT);
    row.Member("IAPRevenue", &ConfigServerUserGroupRawMeta::IAPRevenue);
  }
};

}  // namespace Player
