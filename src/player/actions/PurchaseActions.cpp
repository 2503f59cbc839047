/*
 * Handles purchases for coins and for money, and sorts the player into a user group. A coin
 * purchase checks the product and balance, then takes the price, grants the reward and reports
 * both. A store purchase does its checks before it changes anything, then records the transaction,
 * the count and the revenue before granting. The revenue summed up there is later compared with
 * the rows of the group table, together with the campaign and the days since the first start.
 */
#include "player/actions/PurchaseActions.h"

#include <algorithm>
#include <stdexcept>
#include <string_view>

#include "engine/base/Invariant.h"
#include "foundation/log/LogManager.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/TimeHelper.h"
#include "player/actions/AssetReport.h"
#include "player/actions/Inventory.h"
#include "player/actions/LiveEventActions.h"
#include "player/config/ConfigServerCoinRawMeta.h"
#include "player/config/ServerConfig.h"
#include "player/product/FerruleProductController.h"
#include "player/product/IAPHelper.h"
#include "player/reward/RewardHelper.h"

namespace Player {

using Foundation::DateTime;
using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::LogModules;
namespace Invariant = Engine::Invariant;

namespace {

void BuyWithCoin(std::string productId, std::string source) {
  const auto* product = ServerConfig::GetRawMeta<ConfigServerCoinRawMeta>(productId);
  if (!product) throw std::out_of_range("nothing is sold for coins as " + productId);
  auto& coins = Ferrule::RootAttr().currency.current_coin;
  if (coins < product->BuyPrice) throw std::runtime_error("金币不足");
  // Parsed before the price is taken, so a text that fails to parse throws while the coins are
  // untouched.
  const Reward2 reward = RewardHelper::ParseReward(product->AssetListStr);

  coins -= product->BuyPrice;
  Inventory::AddReward(reward);
  AssetReport::Use(AssetEnum::coin, product->BuyPrice, source);
  Inventory::ReportAddReward(reward, source, product->RewardId);
}

void CountPurchase(const std::string& productId, const DateTime& now) {
  IapAttr& iap = Ferrule::RootAttr().iap;
  auto counts = iap.products_count.Get();
  ++counts[productId];
  iap.products_count = std::move(counts);  // as a whole, which observers hear of
  // The times are kept under a key of their own, which may differ from the product id used for the
  // count.
  const std::string timesKey = IAPHelper::BuyTimesKeyForSave(productId);
  iap.products_buy_times.Edit()[timesKey].push_back(TimeHelper::DateTimeToString(now));
}

void RecordPurchase(const FerruleProduct& product, const DateTime& now) {
  IapAttr& iap = Ferrule::RootAttr().iap;
  iap.iap_buy_records.Edit().emplace_back(product.ProductId, product.BuyPrice, now, product.GroupId);
  iap.iap_ltv += product.BuyPrice;
}

// The store brings each transaction again until it is confirmed.
void NoteGranted(std::string transactionId) {
  if (transactionId.empty()) return;
  constexpr size_t Kept = 50;  // the store never waits for that many
  auto& granted = Ferrule::RootAttr().iap.granted.Edit();
  granted.push_back(std::move(transactionId));
  // Newest at the back: the 51st id pushes out the oldest.
  if (granted.size() > Kept) granted.erase(granted.begin());
}

// The product is paid for in the store's transaction.
void IapPurchased(std::string productId, bool fillsLives, std::string transactionId) {
  const FerruleProduct* product = FerruleProductController::FindFerruleProduct(productId);
  if (!product) throw std::out_of_range("no such product: " + productId);
  // The store keeps the payment and brings it again.
  if (!ILiveEvents::Current().CanTakePayment(productId)) throw std::runtime_error(productId + " waits for its event");
  const bool givesReward = product->Type == IapType::GiveReward;
  const bool hasReward = product->Reward2 && !product->Reward2->Content.empty();
  // Checked before the first change below, so a reward that cannot be granted or reported throws
  // with nothing recorded yet.
  if (givesReward && hasReward) Inventory::CheckReward(*product->Reward2);

  // Taken once, so that the count's time and the purchase record agree.
  const DateTime now = DateTime::Now();
  NoteGranted(std::move(transactionId));
  CountPurchase(productId, now);
  // The events see the raised count but not yet the new revenue. Their failure is logged and does
  // not stop a purchase that is already paid for.
  LiveEventActions::Tell([&](ILiveEvents& events) { events.UpdateByBuyProduct(*product); });
  RecordPurchase(*product, now);
  if (fillsLives) Ferrule::DoAction("iap_banner_buy_life");
  if (!givesReward) return;
  // The payment stays recorded and the missing reward is logged; a throw here would fail the
  // action instead.
  if (!hasReward) {
    LogManager::LogFatal("product reward null: " + productId, nullptr, LogModules::Ferrule, FatalLevel::P1);
    return;
  }
  Inventory::AddReward(*product->Reward2);
  Inventory::ReportAddReward(*product->Reward2, productId);
}

bool IsNumber(std::string_view text) {
  return !text.empty() && text.find_first_not_of("0123456789") == std::string_view::npos;
}
// Matches "u1" and "U12" but not a bare "u", because IsNumber refuses an empty text.
bool IsGroup(std::string_view text) { return Invariant::ToLower(text.substr(0, 1)) == "u" && IsNumber(text.substr(1)); }

// The ending of a campaign's name that groups its players: "u1" of "summer_u1", "u1_0" of "summer_u1_0"; "all" without
// one.
std::string ModifyCampaign(const std::string& text) {
  const std::string campaign(Invariant::Trim(text));
  // Kept whole, since splitting it would find no group and turn it into "all".
  if (campaign == "af_initializing") return campaign;
  const auto pieces = Invariant::Split(campaign, '_');
  const size_t count = pieces.size();
  // A group needs something before it: "summer_u1" gives "u1", but "u1" alone gives "all". For the
  // same reason "u1_0" alone fails the test for three pieces below.
  if (count > 1 && IsGroup(pieces[count - 1])) return pieces[count - 1];
  if (count > 2 && IsGroup(pieces[count - 2]) && IsNumber(pieces[count - 1])) {
    return pieces[count - 2] + "_" + pieces[count - 1];
  }
  return "all";
}

UserGroupEnum GroupOf(const std::string& name) {
  static const Engine::OrderedMap<std::string, UserGroupEnum> groups{{"u0_0", UserGroupEnum::u0_0},
                                                                     {"u1_0", UserGroupEnum::u1_0},
                                                                     {"u2_0", UserGroupEnum::u2_0},
                                                                     {"u0_2", UserGroupEnum::u0_2}};
  if (const auto* group = groups.Find(Invariant::ToLower(name))) return *group;
  LogManager::LogFatal("无法解析 " + name + " 到枚举", nullptr, LogModules::Ferrule, FatalLevel::P3);
  return UserGroupEnum::u0_0;
}

// loginDays: since the first start of the game; below 0 when the clock was ahead then.
void UpdateUserGroup(std::string campaignText, int loginDays) {
  const std::string campaign = ModifyCampaign(campaignText);
  const float revenue = Ferrule::RootAttr().iap.iap_ltv;
  auto rows = Request::GetUserGroupRawMetas();
  // The highest ID comes first, so among several rows that apply the one with the highest ID wins.
  // Changing the order changes the groups.
  std::ranges::stable_sort(rows, std::greater(), [](const auto* row) { return row->ID; });

  const auto applies = [&](const ConfigServerUserGroupRawMeta* row) {
    const bool isForAll = Invariant::ToLower(Invariant::Trim(row->CampaignTag)) == "all";
    // LT and IAPRevenue are lower bounds that include their own value. With 3 days and a revenue
    // of 5, a row asking for 7 days is passed over, while one asking for 0 days and 4 matches.
    // Negative days count as 0.
    return (isForAll || row->CampaignTag == campaign) && std::max(loginDays, 0) >= row->LT &&
           revenue >= row->IAPRevenue;
  };
  const auto row = std::ranges::find_if(rows, applies);
  auto& tag = Ferrule::RootAttr().usergroup.tag;
  if (row != rows.end()) {
    tag = GroupOf((*row)->UserGroupTag);
    return;
  }
  // Without a matching row the player still gets a group, the same one that GroupOf uses for an
  // unknown name.
  LogManager::LogFatal("未找到用户分组, " + campaign, nullptr, LogModules::Ferrule, FatalLevel::P3);
  tag = UserGroupEnum::u0_0;
}

}  // namespace

void PurchaseActions::AddTo(Framework::ActionCollection& actions) {
  actions.Register("buy_product_with_coin", BuyWithCoin);
  actions.Register("product_iap_purchased", IapPurchased, false, "");
  actions.Register("update_user_group", UpdateUserGroup);
}

}  // namespace Player
