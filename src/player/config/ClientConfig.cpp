/*
 * Builds the set of tables behind ClientConfig. Most are single tables, listed with their row
 * types in SingleTables; the shop has three variants, of which MultiCsvConfigClientShop names the
 * one in force. ClientTables hands both kinds to its base and tells it the player's group, by
 * which a setting's cell is chosen. The shop's choice is itself such a setting, so it depends on
 * config_client_game and on the group.
 */
#include "player/config/ClientConfig.h"

#include "engine/base/Invariant.h"
#include "player/Request.h"
#include "player/config/CmsLanguageRawMeta.h"
#include "player/config/ConfigAdunitEcpmRawMeta.h"
#include "player/config/ConfigClientActivityEntranceRawMeta.h"
#include "player/config/ConfigClientAreaRawMeta.h"
#include "player/config/ConfigClientAssetShowRawMeta.h"
#include "player/config/ConfigClientAudioRawMeta.h"
#include "player/config/ConfigClientFlowChanceRawMeta.h"
#include "player/config/ConfigClientGameRawMeta.h"
#include "player/config/ConfigClientIapBannerRawMeta.h"
#include "player/config/ConfigClientLevelTipsRawMeta.h"
#include "player/config/ConfigClientPushRawMeta.h"
#include "player/config/ConfigClientShopRawMeta.h"
#include "player/config/ConfigClientTileRawMeta.h"
#include "player/config/ConfigDeviceBlacklistRawMeta.h"
#include "player/config/ConfigLevelListRawMeta.h"
#include "player/config/ConfigLevelRawMeta.h"
#include "player/config/ConfigLevelValueTestRawMeta.h"
#include "player/config/ConfigOsBlacklistRawMeta.h"
#include "player/config/ConfigStoryActionRawMeta.h"
#include "player/config/ConfigStorySceneRawMeta.h"

namespace Player {

namespace {

// The shop's table, one for each group of players that sees a shop of its own.
class MultiCsvConfigClientShop : public Remote::IMultiCsv {
 public:
  // The three variants share one row type, so code that reads the shop needs no knowledge of which
  // is in force.
  const Remote::RowType& GetRawMetaType() const override { return Remote::RowType::Of<ConfigClientShopRawMeta>(); }
  std::vector<std::string> GetAllCsvNames() const override {
    return {"config_client_shop_u0_0", "config_client_shop_u1_0", "config_client_shop_u2_0"};
  }
  std::string GetDefaultCsvName() const override { return "config_client_shop_u0_0"; }
  std::string GetRealCsvName() const override {
    // Without the setting the default stands, so both calls give config_client_shop_u0_0.
    const std::string file = ClientConfig::GameStringValue("user_group_shop", GetDefaultCsvName());
    // The setting may carry the file ending, which table names lack: config_client_shop_u1_0.csv
    // becomes config_client_shop_u1_0.
    return Engine::Invariant::Replace(file, ".csv", "");
  }
};

template <class Row>
std::pair<std::string, const Remote::RowType*> Table(const char* name) {
  // The pair holds a bare pointer, so the row's description has to outlive the list.
  return {name, &Remote::RowType::Of<Row>()};
}

// In the order of loading.
Remote::TableList SingleTables() {
  // The shop is absent here since it comes through the other provider.
  return {
      Table<CmsLanguageRawMeta>("cms_language"),
      Table<ConfigClientGameRawMeta>("config_client_game"),
      Table<ConfigClientTileRawMeta>("config_client_tile"),
      Table<ConfigClientAudioRawMeta>("config_client_audio"),
      Table<ConfigClientAreaRawMeta>("config_client_area"),
      Table<ConfigClientLevelTipsRawMeta>("config_client_level_tips"),
      Table<ConfigClientFlowChanceRawMeta>("config_client_flow_chance"),
      Table<ConfigDeviceBlacklistRawMeta>("config_device_blacklist"),
      Table<ConfigAdunitEcpmRawMeta>("config_adunit_ecpm"),
      Table<ConfigOsBlacklistRawMeta>("config_os_blacklist"),
      Table<ConfigClientActivityEntranceRawMeta>("config_client_activity_entrance"),
      Table<ConfigClientAssetShowRawMeta>("config_client_asset_show"),
      Table<ConfigStoryActionRawMeta>("config_story_action"),
      Table<ConfigStorySceneRawMeta>("config_story_scene"),
      Table<ConfigLevelRawMeta>("config_level"),
      Table<ConfigLevelListRawMeta>("config_level_list"),
      Table<ConfigLevelValueTestRawMeta>("config_level_value_test"),
      Table<ConfigClientIapBannerRawMeta>("config_client_iap_banner"),
      Table<ConfigClientPushRawMeta>("config_client_push"),
  };
}

// Settings have a value for each user group.
class ClientTables : public Remote::ConfigBase<ConfigClientGameRawMeta, UserGroupEnum> {
 public:
  ClientTables()
      : ConfigBase(Remote::MultiCsvProvider({std::make_shared<MultiCsvConfigClientShop>()}),
                   Remote::SingleCsvProvider(SingleTables())) {}
  // Asked of Request each time and not kept in this class; group 1 reads the cell U1_0.
  UserGroupEnum GetCurGroupEnum() const override { return Request::GetUserGroupEnum(); }
};

}  // namespace

// The caller owns the tables and sees them only as ConfigTables, as ClientTables is local to this
// file.
std::unique_ptr<Remote::ConfigTables> ClientConfig::MakeTables() { return std::make_unique<ClientTables>(); }

}  // namespace Player
