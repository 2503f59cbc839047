/*
 * Chooses one bundle for a window and keeps its id in the record until it is bought or the loop
 * finishes. Init, Tick and OnInfoUpdated all call ChooseProduct, which does nothing while an id is
 * stored or the deal is not open. IsOpen holds the conditions shared by choosing and by HasGift.
 * OnLoopFinished empties the record, which lets the next window choose afresh.
 */
#include "events/rules/offers/WeekendDealSystem.h"

#include <algorithm>

#include "player/config/ConfigServerShopRawMeta.h"
#include "player/config/ServerConfig.h"
#include "player/events/records/WeekendDealRecord.h"
#include "player/product/FerruleProductController.h"

namespace Events {

using Player::ActivityState;
using Player::Ferrule;
using Player::FerruleProduct;
using Player::FerruleProductController;
using Player::WeekendDealRecord;

namespace {

// Serves both as the group of the products and as the key of the shop row.
constexpr const char* GroupId = "weekend_deal";
constexpr WindowPolicy DealPolicy{.OpensAs = ActivityState::Active, .End = WindowEnd::AtOnce};

float HighestPaidPrice() {
  float highest = 0;
  for (const auto& [productId, count] : *Ferrule::RootAttr().iap.products_count) {
    const FerruleProduct* product = FerruleProductController::FindFerruleProduct(productId);
    // The price is the one in the present product list, and a product no longer found there is
    // skipped. Without purchases the result stays 0, so the cheapest bundle with a price above 0
    // is chosen.
    if (product && count > 0) highest = std::max(highest, product->BuyPrice);
  }
  return highest;
}

// Of equal prices the earlier row's; the dearest of all when none is dearer than what was paid.
std::string Choose() {
  const FerruleProduct* dearest = nullptr;
  const FerruleProduct* next = nullptr;
  const float paid = HighestPaidPrice();
  for (const FerruleProduct& product : FerruleProductController::GetAllFerruleProducts()) {
    if (product.GroupId != GroupId) continue;
    if (!dearest || product.BuyPrice > dearest->BuyPrice) dearest = &product;
    // With 4.99 paid and bundles at 1.99, 4.99, 9.99 and 19.99, next ends at 9.99. With 19.99 paid
    // it stays null, and dearest gives the bundle at 19.99.
    if (product.BuyPrice > paid && (!next || product.BuyPrice < next->BuyPrice)) next = &product;
  }
  const FerruleProduct* choice = next ? next : dearest;
  return choice ? choice->ProductId : "";
}

}  // namespace

WeekendDealSystem::WeekendDealSystem(ActivityMeta meta)
    : WindowedSystem(_info), _info(std::move(meta), *this, DealPolicy) {}

bool WeekendDealSystem::IsOpen() const {
  // A purchase empties the stored id, so without the check of HaveBought ChooseProduct would pick
  // a second bundle in the same window.
  if (State() != ActivityState::Active || Read<WeekendDealRecord>().BuyRecord.HaveBought) return false;
  const auto* shop = Player::ServerConfig::GetRawMeta<Player::ConfigServerShopRawMeta>(GroupId);
  return shop && shop->Switch && Ferrule::RootAttr().level.current_level >= shop->StartLevel;
}

bool WeekendDealSystem::ChooseProduct() {
  if (!Read<WeekendDealRecord>().BuyRecord.ShowProductID.empty() || !IsOpen()) return false;
  const std::string productId = Choose();
  // Nothing is stored when the group has no products, so a later Tick tries again.
  if (productId.empty()) return false;
  Edit<WeekendDealRecord>().BuyRecord.ShowProductID = productId;
  OnSystemUpdated();
  return true;
}

bool WeekendDealSystem::HasGift() const {
  // The id stays in the record when the deal closes, for example when the shop row is switched
  // off, so IsOpen is asked again.
  return !Read<WeekendDealRecord>().BuyRecord.ShowProductID.empty() && IsOpen();
}
std::string WeekendDealSystem::GetShowProductId() const {
  return HasGift() ? Read<WeekendDealRecord>().BuyRecord.ShowProductID : "";
}
bool WeekendDealSystem::NeedShowFlow() const { return !Read<WeekendDealRecord>().HaveShown; }

// The offer may also open within a window, with a level that the player reaches.
bool WeekendDealSystem::Tick(const Foundation::DateTime& now) {
  const bool isOver = WindowedSystem::Tick(now);
  // ChooseProduct comes first in the condition so that it runs even when the base has already
  // reported a change. The base's own step is done before it, so the choice sees the state after
  // that step.
  return ChooseProduct() || isOver;
}

void WeekendDealSystem::OnInfoUpdated() { ChooseProduct(); }

void WeekendDealSystem::OnLoopFinished() {
  auto& record = Edit<WeekendDealRecord>();
  // This clears HaveBought together with the id; if it stayed set, IsOpen would refuse the next
  // window as well.
  record.BuyRecord = {};
  record.HaveShown = false;
}

void WeekendDealSystem::UpdateByBuyProduct(const FerruleProduct& product) {
  auto& bought = Edit<WeekendDealRecord>().BuyRecord;
  // Only the stored bundle counts as the purchase of this window; another product of the group
  // leaves the offer as it is.
  if (product.ProductId != bought.ShowProductID) return;
  bought = {.HaveBought = true, .ShowProductID = ""};
  OnSystemUpdated();
}

void WeekendDealSystem::UpdateByOpenActivityPopup(Player::ActivityType) {
  if (State() == ActivityState::Active) Edit<WeekendDealRecord>().HaveShown = true;
}

bool WeekendDealSystem::IsThisActivityProduct(const std::string& productId) const {
  const FerruleProduct* product = FerruleProductController::FindFerruleProduct(productId);
  // The whole group is recognised, even bundles not on offer; CanBuyActivityProduct narrows this
  // to the chosen one.
  return product && product->GroupId == GroupId;
}
bool WeekendDealSystem::CanBuyActivityProduct(const std::string& productId) const {
  return HasGift() && productId == GetShowProductId();
}

}  // namespace Events
