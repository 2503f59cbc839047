/*
 * Answers features out of the player's tree, the tables behind ServerConfig, the product
 * controller and the live events. Most methods are thin reads that keep nothing here, so an answer
 * follows those sources as they stand at the call. Among those that write are the conversion of
 * old purchases, SetFreeRecover and LaunchActivitySystems, which also saves. Reads of the tree
 * need loaded data; GetUserGroupEnum checks for it and has an answer without it.
 */
#include "player/Request.h"

#include <algorithm>

#include "engine/base/RandomSource.h"
#include "foundation/log/LogManager.h"
#include "player/Ferrule.h"
#include "player/actions/AreaProgress.h"
#include "player/config/ConfigServerCoinRawMeta.h"
#include "player/config/ConfigServerRewardAwardRawMeta.h"
#include "player/config/ServerConfig.h"
#include "player/product/FerruleProductController.h"
#include "player/reward/RewardHelper.h"

namespace Player {

namespace {

// Purchases from before there were records, once for each product. Whoever bought with records already has them.
void ConvertOldPurchases() {
  auto& iap = Ferrule::RootAttr().iap;
  // The flag lives in the tree, so the conversion runs once for a player and not once for a
  // launch.
  if (iap.has_convert_to_record) return;
  for (const auto& [productId, count] : *iap.products_count) {
    const FerruleProduct* product = FerruleProductController::FindFerruleProduct(productId);
    const bool hasRecord = std::any_of(iap.iap_buy_records->begin(), iap.iap_buy_records->end(),
                                       [&](const auto& record) { return record.productId == productId; });
    // A product that the catalogue does not know gets no record, and as the flag is set after the
    // loop, later calls do not try it again.
    if (!product || hasRecord) continue;
    // The old data holds just an id and a count, so price and group come from the present
    // catalogue and the time is that of the conversion. A product bought three times still gets
    // one record.
    iap.iap_buy_records.Edit().emplace_back(productId, product->BuyPrice, Foundation::DateTime::Now(),
                                            product->GroupId);
  }
  iap.has_convert_to_record = true;
}

}  // namespace

int Request::GetRewardAdBuyTimes(AssetEnum asset) {
  return Ferrule::RootAttr().asset.reward_ad_buy_times_dict->GetOr(static_cast<int>(asset), 0);
}

std::pair<int, int> Request::GetAllLevelCost() {
  const auto& costs = GetLevelCostInfo();
  // No costs yet: both numbers are 0.
  if (costs.IsEmpty()) return {0, 0};
  int total = 0;
  for (const auto& [level, cost] : costs) total += cost;
  // Divides by the current level, not by the number of entries, so levels without a cost pull the
  // average down. The lower bound of 1 keeps the divisor from being 0.
  const int levels = std::max<int>(1, Ferrule::RootAttr().level.current_level);
  // The cast cuts off the fraction: a total of 10 at level 4 is 2.5 and gives 2.
  return {total, static_cast<int>(static_cast<float>(total) / static_cast<float>(levels))};
}

const Engine::OrderedMap<int, int>& Request::GetLevelCostInfo() { return *Ferrule::RootAttr().level.per_level_cost; }

int Request::GetRecoverPrice(AssetEnum asset) {
  const auto& level = Ferrule::RootAttr().level;
  // The level limit is inclusive and comes before any price. Without the setting it is 0, so the
  // flag alone makes nothing free from level 1 on.
  if (level.is_free_recover && level.current_level <= ServerConfig::GameIntValue("free_bag_spring_level", 0)) return 0;

  const auto prices = ServerConfig::GameIntArrayValue("prop_bagspring_gradient_coin_count");
  // The plain revive has a flat price, which also serves the dearer ones when the list of steps is
  // empty. Past this point prices has at least one entry, which size() - 1 below relies on.
  if (asset == AssetEnum::bag_spring || prices.empty()) {
    return ServerConfig::GameIntValue("prop_bagspring_coin_count", 0);
  }
  // Step 3 stands for bag_spring_4 and for any other asset not named below.
  size_t step = 3;
  if (asset == AssetEnum::bag_spring_1) step = 0;
  if (asset == AssetEnum::bag_spring_2) step = 1;
  if (asset == AssetEnum::bag_spring_3) step = 2;
  // A short list repeats its last price: with two entries bag_spring_3 asks for step 2 and gets
  // entry 1.
  return prices[std::min(step, prices.size() - 1)];
}

void Request::SetFreeRecover(bool isFree) { Ferrule::RootAttr().level.is_free_recover = isFree; }

UserGroupEnum Request::GetUserGroupEnum() {
  return Ferrule::HasRoot() ? Ferrule::RootAttr().usergroup.tag : UserGroupEnum::u0_0;
}

int Request::GetHistoryUserIapCount() {
  int sum = 0;
  // Counts purchases, not products: one product bought twice and another bought once make 3.
  for (const auto& [productId, count] : *Ferrule::RootAttr().iap.products_count) sum += count;
  return sum;
}

std::vector<FerruleProductRecord> Request::GetPurchasedProductRecords() {
  // Must come before the records are read, or purchases from the old counts would be missing in
  // the first answer.
  ConvertOldPurchases();
  std::vector<FerruleProductRecord> records;
  for (const auto& record : *Ferrule::RootAttr().iap.iap_buy_records) {
    records.push_back({record.productId, record.price, record.DateTime(), record.groupId});
  }
  return records;
}

int Request::GetLifeRecoverMinute() { return std::max(0, ServerConfig::GameIntValue("life_recover_minute", 30)); }
int Request::GetLifeRefillCoinCount() { return ServerConfig::GameIntValue("life_refill_coin_count", 0); }
int Request::GetMaxLife() {
  constexpr int Usual = 5;
  const int most = ServerConfig::GameIntValue("life_max_count", Usual);
  return most > 0 ? most : Usual;  // without lives nobody could play
}
int Request::GetContinuesWinStartLevel() { return ServerConfig::GameIntValue("win_on_first_try_unlocklevel", 0); }
bool Request::GetLevelAreaRewardSwitch() { return ServerConfig::GameBoolValue("area_reward_switch", false); }
bool Request::GetMusicInitStatus() { return ServerConfig::GameBoolValue("setting_music_init_status", false); }
bool Request::GetSoundInitStatus() { return ServerConfig::GameBoolValue("setting_sound_init_status", false); }
bool Request::GetVibrationInitStatus() { return ServerConfig::GameBoolValue("setting_vibration_init_status", false); }

const std::vector<const ConfigServerUserGroupRawMeta*>& Request::GetUserGroupRawMetas() {
  return ServerConfig::GetRawMetas<ConfigServerUserGroupRawMeta>();
}
Remote::TableMap Request::GetCmsMapper() { return ServerConfig::GetCmsMapper(); }
Remote::TableMap Request::GetConfigMapper() { return ServerConfig::GetConfigMapper(); }

std::optional<Reward2> Request::GetLevelReward(int levelIndex) {
  const auto* area = AreaProgress::Find(levelIndex);
  return area ? std::optional(RewardHelper::ParseReward(area->AssetList)) : std::nullopt;
}

Reward2 Request::GetLevelPassAwardReward() {
  const auto& awards = ServerConfig::GetRawMetas<ConfigServerRewardAwardRawMeta>();
  // Picks the weight column, so the odds shift with the number of awards already given. Both loops
  // must use the same index, or the draw would not fit the total. The count is not raised here.
  const int awardsSoFar = Ferrule::RootAttr().level.level_pass_award_reward_count;
  int total = 0;
  for (const auto* award : awards) total += award->GetWeightByIndex(awardsSoFar);

  int draw = Engine::RandomSource::Current().Between(0, total);
  for (const auto* award : awards) {
    // Takes weights off the draw until it drops below 0. With weights 2, 3 and 5 a draw of 4 goes
    // to 2, then to -1, and the second award wins.
    draw -= award->GetWeightByIndex(awardsSoFar);
    if (draw < 0) return RewardHelper::ParseReward(award->AssetList);
  }
  // Reached when no weight used the draw up, as when they are all 0; the first award is given
  // then. An empty table makes at() throw.
  return RewardHelper::ParseReward(awards.at(0)->AssetList);
}

std::pair<int, std::string> Request::GetCoinProductInfo(const std::string& propCoinProductId) {
  if (const auto* row = ServerConfig::GetRawMeta<ConfigServerCoinRawMeta>(propCoinProductId)) {
    return {row->BuyPrice, row->AssetListStr};
  }
  // An unknown id is logged and answered with price 0 and an empty reward text, so callers have to
  // expect that pair.
  Foundation::LogManager::LogFatal("No this coin productId  : " + propCoinProductId, nullptr, "Log", "P1");
  return {0, ""};
}

const std::vector<FerruleProduct>& Request::GetAllFerruleProducts() {
  return FerruleProductController::GetAllFerruleProducts();
}
const std::vector<FerruleProductLimitConfig>& Request::GetAllProductLimitConfigs() {
  return FerruleProductController::GetFerruleProductLimitConfigs();
}
void Request::RefreshAllLimitConfigTimeSwitch() { FerruleProductController::RefreshAllGroupLimitTimeSwitch(); }

bool Request::CanBuyPurchaseProduct(const std::string& groupId, const std::string& productId) {
  // Both must agree; the live events are asked only when the group's limits allow the purchase.
  return FerruleProductController::CanBuyProduct(groupId) && ILiveEvents::Current().GetActivityProductCanBuy(productId);
}

void Request::LaunchActivitySystems() {
  ILiveEvents::Current().Init();
  ILiveEvents::Current().TryUpdateInfo();
  Ferrule::Save();  // or what has begun now would begin again after a kill, and be reported twice
}

}  // namespace Player
