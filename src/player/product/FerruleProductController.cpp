/*
 * Builds the product list and the group limits from the server's tables at first use and answers
 * purchase questions from them and the player's tree. A check goes from the group's id to its
 * limits, then through switch, level, lifetime count and time window. Each group's TimeSwitch
 * holds a callback that reads past purchases through the product list, so making the limits makes
 * the products too. Pointers and references handed out lead into the two shared lists and must not
 * be used after Reset.
 */
#include "player/product/FerruleProductController.h"

#include <algorithm>

#include "foundation/log/LogManager.h"
#include "player/Ferrule.h"
#include "player/TimeHelper.h"
#include "player/config/ConfigServerIapRawMeta.h"
#include "player/config/ConfigServerShopRawMeta.h"
#include "player/config/ServerConfig.h"
#include "player/product/IAPHelper.h"
#include "player/reward/RewardHelper.h"

namespace Player {

using Foundation::DateTime;

namespace {

std::vector<FerruleProduct> Products;
std::vector<FerruleProductLimitConfig> LimitConfigs;

// Gives a pointer to the first match inside the list itself, or null; it holds only while the list
// is unchanged.
template <class List, class Test>
auto Find(const List& list, Test test) -> decltype(&*list.begin()) {
  const auto found = std::find_if(list.begin(), list.end(), test);
  return found == list.end() ? nullptr : &*found;
}

// Any other type in the table becomes Undefined, so later code meets just the two it can handle or
// Undefined.
IapType DefinedType(IapType type) {
  const bool isDefined = type == IapType::GiveReward || type == IapType::UnlockFunction;
  return isDefined ? type : IapType::Undefined;
}

void AddProduct(const ConfigServerIapRawMeta& row) {
  FerruleProduct product{row.ProductId, row.GroupId, DefinedType(row.Type), {}, row.BuyPrice, row.TagID};
  // Parsing comes before push_back, so a reward text that throws leaves no half-made product in
  // the list.
  if (product.Type == IapType::GiveReward) product.Reward2 = RewardHelper::ParseReward(row.AssetListStr);
  Products.push_back(std::move(product));
}

void AddBuyTimes(const std::string& key, std::vector<DateTime>& times) {
  const auto* texts = Ferrule::RootAttr().iap.products_buy_times->Find(IAPHelper::BuyTimesKeyForSave(key));
  if (!texts) return;
  for (const std::string& text : *texts) {
    DateTime time;
    // A text that does not parse is passed over and does not count as a purchase.
    if (DateTime::TryParse(text, TimeHelper::DateTimePattern, time)) times.push_back(time);
  }
}

// Purchases are kept under the id of the product; older ones may lie under that of the group.
std::vector<DateTime> ReadBuyTimes(const std::string& groupId) {
  std::vector<DateTime> times;
  AddBuyTimes(groupId, times);
  for (const FerruleProduct& product : FerruleProductController::GetAllFerruleProducts()) {
    // When a product has the same id as its group, its times were read by the call above. Without
    // the second test they would count twice: one purchase would use up a DurationCount of 2.
    if (product.GroupId == groupId && product.ProductId != groupId) AddBuyTimes(product.ProductId, times);
  }
  return times;
}

FerruleProductLimitConfig FromServerConfig(const ConfigServerShopRawMeta& row) {
  const TimeSwitch::Rules rules{row.StartTime, row.Duration, row.DurationCount, row.ResetCd};
  // The callback keeps its own copy of the group's id, because the TimeSwitch calls it again at
  // every refresh.
  const auto readBuyTimes = [groupId = row.GroupId] { return ReadBuyTimes(groupId); };
  return {row.GroupId, row.Switch, row.StartLevel, row.LtCount, std::make_shared<TimeSwitch>(rules, readBuyTimes)};
}

}  // namespace

const std::vector<FerruleProduct>& FerruleProductController::GetAllFerruleProducts() {
  // An empty list means not made yet, so a table that yields no products is read again at each
  // call.
  if (!Products.empty()) return Products;
  for (const auto* row : ServerConfig::GetRawMetas<ConfigServerIapRawMeta>()) {
    Foundation::LogManager::Guard("no product " + row->ProductId, "Product", "P1", [&] { AddProduct(*row); });
  }
  return Products;
}

const FerruleProduct* FerruleProductController::FindFerruleProduct(std::string_view productId) {
  return Find(GetAllFerruleProducts(), [&](const FerruleProduct& p) { return p.ProductId == productId; });
}

const std::vector<FerruleProductLimitConfig>& FerruleProductController::GetFerruleProductLimitConfigs() {
  if (LimitConfigs.empty()) {
    for (const auto* row : ServerConfig::GetRawMetas<ConfigServerShopRawMeta>()) {
      LimitConfigs.push_back(FromServerConfig(*row));
    }
  }
  return LimitConfigs;
}

const FerruleProductLimitConfig* FerruleProductController::FindGroupIdLimitConfig(std::string_view groupId) {
  return Find(GetFerruleProductLimitConfigs(), [&](const auto& config) { return config.GroupId == groupId; });
}

bool FerruleProductController::LimitConfigAvailable(const FerruleProductLimitConfig* config) {
  if (!config || !config->GroupSwitch) return false;
  if (Ferrule::RootAttr().level.current_level < config->StartLevel) return false;
  // With a limit of 3, a third purchase closes the group for good. This count is read afresh,
  // whereas CanBuy below relies on the count from the last refresh.
  if (config->LtLimitCount > 0 && GetGroupBuyCount(config->GroupId) >= config->LtLimitCount) return false;
  return config->TimeSwitch->CanBuy();
}

int FerruleProductController::GetGroupBuyCount(std::string_view groupId) {
  int count = 0;
  for (const auto& [productId, bought] : *Ferrule::RootAttr().iap.products_count) {
    // The tree counts by product, so the catalogue has to supply the group. Purchases of products
    // that are no longer in it add nothing.
    const FerruleProduct* product = FindFerruleProduct(productId);
    if (product && product->GroupId == groupId) count += bought;
  }
  return count;
}

void FerruleProductController::RefreshAllGroupLimitTimeSwitch() {
  for (const FerruleProductLimitConfig& config : GetFerruleProductLimitConfigs()) config.TimeSwitch->TryRefreshSwitch();
}

void FerruleProductController::Reset() {
  Products.clear();
  LimitConfigs.clear();
}

}  // namespace Player
