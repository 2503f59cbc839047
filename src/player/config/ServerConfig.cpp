/*
 * Binds the names of the server's tables to the row types that describe them, and builds the table
 * set for ServerConfig from that list. MakeTables creates a ServerTables, whose constructor hands
 * the list to ConfigBase through the single CSV provider. ConfigServerGameRawMeta is the row type
 * passed to ConfigBase for the settings, and the current user group is taken from Request.
 */
#include "player/config/ServerConfig.h"

#include "player/Request.h"
#include "player/config/CmsNameRawMeta.h"
#include "player/config/ConfigServerActionCostRawMeta.h"
#include "player/config/ConfigServerActivityBotStrategyRawMeta.h"
#include "player/config/ConfigServerActivityLoopRawMeta.h"
#include "player/config/ConfigServerActivityPveRewardRawMeta.h"
#include "player/config/ConfigServerActivityPvpRewardRawMeta.h"
#include "player/config/ConfigServerActivityRawMeta.h"
#include "player/config/ConfigServerAreaRawMeta.h"
#include "player/config/ConfigServerAssetRawMeta.h"
#include "player/config/ConfigServerCoinRawMeta.h"
#include "player/config/ConfigServerFlowerFestivalBotStrategyRawMeta.h"
#include "player/config/ConfigServerGameRawMeta.h"
#include "player/config/ConfigServerGoldenCupBotStrategyRawMeta.h"
#include "player/config/ConfigServerIapRawMeta.h"
#include "player/config/ConfigServerRewardAwardRawMeta.h"
#include "player/config/ConfigServerRewardRawMeta.h"
#include "player/config/ConfigServerShopRawMeta.h"
#include "player/config/ConfigServerSurveyRawMeta.h"
#include "player/config/ConfigServerUserGroupRawMeta.h"

namespace Player {

namespace {

// Pairs a table's name with the description of its Row. The compiler checks the type but not the
// text, so two swapped names would still build.
template <class Row>
std::pair<std::string, const Remote::RowType*> ServerTable(const char* name) {
  // The pair holds the address of the description, not a copy, so that object must outlive the
  // list.
  return {name, &Remote::RowType::Of<Row>()};
}

// In the order of loading.
Remote::TableList SingleServerTables() {
  // A further server table needs its header above and a line here; without the line the provider
  // is never told of it. A line's place matters too, as it sets when the table loads.
  return {
      ServerTable<ConfigServerRewardRawMeta>("config_server_reward"),
      ServerTable<CmsNameRawMeta>("cms_name"),
      ServerTable<ConfigServerGoldenCupBotStrategyRawMeta>("config_server_golden_cup_bot_strategy"),
      ServerTable<ConfigServerFlowerFestivalBotStrategyRawMeta>("config_server_flower_festival_bot_strategy"),
      ServerTable<ConfigServerGameRawMeta>("config_server_game"),
      ServerTable<ConfigServerAreaRawMeta>("config_server_area"),
      ServerTable<ConfigServerAssetRawMeta>("config_server_asset"),
      ServerTable<ConfigServerIapRawMeta>("config_server_iap"),
      ServerTable<ConfigServerShopRawMeta>("config_server_shop"),
      ServerTable<ConfigServerCoinRawMeta>("config_server_coin"),
      ServerTable<ConfigServerActionCostRawMeta>("config_server_action_cost"),
      ServerTable<ConfigServerActivityRawMeta>("config_server_activity"),
      ServerTable<ConfigServerActivityLoopRawMeta>("config_server_activity_loop"),
      ServerTable<ConfigServerActivityPvpRewardRawMeta>("config_server_activity_pvp_reward"),
      ServerTable<ConfigServerActivityPveRewardRawMeta>("config_server_activity_pve_reward"),
      ServerTable<ConfigServerActivityBotStrategyRawMeta>("config_server_activity_bot_strategy"),
      ServerTable<ConfigServerUserGroupRawMeta>("config_server_user_group"),
      ServerTable<ConfigServerSurveyRawMeta>("config_server_survey"),
      ServerTable<ConfigServerRewardAwardRawMeta>("config_server_reward_award"),
  };
}

// Settings are the same for every group.
class ServerTables : public Remote::ConfigBase<ConfigServerGameRawMeta, UserGroupEnum> {
 public:
  // The list goes to the single provider alone; the multi provider is default-constructed and gets
  // no table from here.
  ServerTables() : ConfigBase(Remote::MultiCsvProvider(), Remote::SingleCsvProvider(SingleServerTables())) {}
  // Asks Request on each call and keeps no copy here, so the group is as current as the one that
  // Request reports.
  UserGroupEnum GetCurGroupEnum() const override { return Request::GetUserGroupEnum(); }
};

}  // namespace

// Each call builds a new set, which the caller owns.
std::unique_ptr<Remote::ConfigTables> ServerConfig::MakeTables() { return std::make_unique<ServerTables>(); }

}  // namespace Player
