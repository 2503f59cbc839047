/*
 * Picks the offers for an occasion from the banners' table and tells listeners when the choice may
 * have changed. Rows of the occasion are sorted by slot and priority, and the first row of a slot
 * that fits the player's coins and can be bought takes that slot. A change notice carries no data,
 * so a listener has to ask for the choice again.
 */
#include "home/store/banner/IAPBannerManager.h"

#include <algorithm>

#include "engine/base/Invariant.h"
#include "foundation/data/ValueUtils.h"
#include "home/store/IAPManager.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/config/ClientConfig.h"
#include "player/events/ILevelGainSystems.h"

using Player::ConfigClientIapBannerRawMeta;

namespace Home {

namespace {

// The position is that of the comparison sign: in "coin>100" it is 4, and the text from 5 on gives
// 100.
int NumberAfter(std::string_view text, size_t position) {
  int number = 0;
  Foundation::ValueUtils::IntTryParse(text.substr(position + 1), number);
  return number;
}

// "coin>100&coin<1000": at least 100 and less than 1000. Other conditions do not count.
bool MeetsRule(const std::string& rule, int coins) {
  // All parts must hold. With 250 coins "coin>100&coin<1000" passes; with 1000 the second part
  // fails. A rule without conditions lets everyone through.
  return std::ranges::all_of(Engine::Invariant::Split(rule, '&'), [coins](std::string_view part) {
    if (part.find("coin") == part.npos) return true;
    if (const size_t more = part.find('>'); more != part.npos) return coins >= NumberAfter(part, more);
    if (const size_t less = part.find('<'); less != part.npos) return coins < NumberAfter(part, less);
    return true;
  });
}

// Rows for the occasion, by slot, the most urgent one of each slot first.
std::vector<const ConfigClientIapBannerRawMeta*> RowsFor(std::string_view chance) {
  auto rows = Player::ClientConfig::GetRawMetas<ConfigClientIapBannerRawMeta>();
  std::erase_if(rows, [chance](const auto* row) { return row->Chance != chance; });
  // A lower priority number comes first, and rows equal in both keep the table's order. Sorting by
  // slot first also puts the rows of a slot side by side, which GetBannerMetasByChance relies on.
  std::ranges::stable_sort(rows, {}, [](const auto* row) { return std::pair(row->BannerId, row->Priority); });
  return rows;
}

}  // namespace

IAPBannerManager::IAPBannerManager() {
  IAPManager::Instance().AddShopProductsUpdateCallback(Bind(this, &IAPBannerManager::NotifyChange));
  // Without a pass system only the shop's products can bring a change.
  auto* pass = Player::Request::TryGetSystem<Player::ITilePassSystem>(Player::ActivityType::TilePass);
  if (pass) pass->AddPurchaseChangeCallback(Bind(this, &IAPBannerManager::NotifyChange));
}

IAPBannerMeta::List IAPBannerManager::GetBannerMetasByChance(std::string_view chance) const {
  const int coins = Player::Ferrule::RootAttr().currency.current_coin;
  IAPBannerMeta::List chosen;
  for (const auto* row : RowsFor(chance)) {
    // Looking at the last chosen offer is enough because the rows are grouped by slot. If slot 1
    // has priorities 1 and 2 and the first cannot be bought, the second gets the slot; otherwise
    // the second is skipped.
    const bool isSlotTaken = !chosen.empty() && chosen.back()->RawMeta.BannerId == row->BannerId;
    if (isSlotTaken || !MeetsRule(row->Rule, coins)) continue;
    const auto product = IAPManager::Instance().GetPurchaseProductFromGroupId(row->GroupId);
    if (!product || !product->CanBuy()) continue;
    chosen.push_back(std::make_shared<IAPBannerMeta>(*row, *product, GetIapMedia(chance)));
  }
  return chosen;
}

void IAPBannerManager::AddBannerChangeListener(Engine::Action listener) {
  // A strip that is shown again adds the same listener again; the check keeps it from being called
  // twice for one change.
  if (!_changed.Contains(listener)) _changed.Add(std::move(listener));
}

std::string IAPBannerManager::GetIapMedia(std::string_view chance) {
  if (chance == IAPBannerConst::CoinBuyLife) return "banner_no_life";
  if (chance == IAPBannerConst::NoMoreSpace) return "banner_no_more_space";
  return "Unknown";
}

}  // namespace Home
