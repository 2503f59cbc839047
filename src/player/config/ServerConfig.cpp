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

template <class Row>
std::pair<std::string, const Remote::RowType*> Table(const char* name) {
  return {name, &Remote::RowType::Of<Row>()};
}

// In the order of loading.
Remote::TableList SingleTables() {
  return {
      Table<ConfigServerRewardRawMeta>("config_server_reward"),
      Table<CmsNameRawMeta>("cms_name"),
      Table<ConfigServerGoldenCupBotStrategyRawMeta>("config_server_golden_cup_bot_strategy"),
      Table<ConfigServerFlowerFestivalBotStrategyRawMeta>("config_server_flower_festival_bot_strategy"),
      Table<ConfigServerGameRawMeta>("config_server_game"),
      Table<ConfigServerAreaRawMeta>("config_server_area"),
      Table<ConfigServerAssetRawMeta>("config_server_asset"),
      Table<ConfigServerIapRawMeta>("config_server_iap"),
      Table<ConfigServerShopRawMeta>("config_server_shop"),
      Table<ConfigServerCoinRawMeta>("config_server_coin"),
      Table<ConfigServerActionCostRawMeta>("config_server_action_cost"),
      Table<ConfigServerActivityRawMeta>("config_server_activity"),
      Table<ConfigServerActivityLoopRawMeta>("config_server_activity_loop"),
      Table<ConfigServerActivityPvpRewardRawMeta>("config_server_activity_pvp_reward"),
      Table<ConfigServerActivityPveRewardRawMeta>("config_server_activity_pve_reward"),
      Table<ConfigServerActivityBotStrategyRawMeta>("config_server_activity_bot_strategy"),
      Table<ConfigServerUserGroupRawMeta>("config_server_user_group"),
      Table<ConfigServerSurveyRawMeta>("config_server_survey"),
      Table<ConfigServerRewardAwardRawMeta>("config_server_reward_award"),
  };
}

}  // namespace

ServerTables::ServerTables() : ConfigBase(Remote::MultiCsvProvider(), Remote::SingleCsvProvider(SingleTables())) {}

UserGroupEnum ServerTables::GetCurGroupEnum() const { return Request::GetUserGroupEnum(); }

}  // namespace Player
