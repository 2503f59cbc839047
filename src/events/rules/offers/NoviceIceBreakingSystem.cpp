/*
 * Offers a series of bundles one at a time, driven by Tick. The record holds the index of the
 * bundle and its period: Tick opens a period, waits for its end and the cool-down, then moves the
 * index on and tries to open the next. HasGift decides whether the bundle can be had now, and the
 * product id and the popup depend on it. A purchase from the series sets the index to -1, which
 * IsInSeries rejects.
 */
#include "events/rules/offers/NoviceIceBreakingSystem.h"

#include <algorithm>

#include "foundation/settings/QVPreferences.h"
#include "player/config/ClientConfig.h"
#include "player/config/ConfigServerShopRawMeta.h"
#include "player/config/ServerConfig.h"
#include "player/events/records/NoviceIceBreakingRecord.h"
#include "player/events/records/PersistHelper.h"

namespace Events {

using Foundation::DateTime;
using Foundation::QVPreferences;
using Player::ClientConfig;
using Player::Ferrule;
using Player::ServerConfig;

namespace {

constexpr int MostHours = 365 * 24;
constexpr const char* FlowLevelKey = "novice_ice_breaking_flow";  // the level at which the popup last opened by itself

const Player::NoviceIceBreakingRecord& Read() {
  return Player::PersistHelper::Read<Player::NoviceIceBreakingRecord>(Player::ActivityType::NoviceIceBreaking);
}
Player::NoviceIceBreakingRecord& Edit() {
  return Player::PersistHelper::Edit<Player::NoviceIceBreakingRecord>(Player::ActivityType::NoviceIceBreaking);
}

int CurrentLevel() { return Ferrule::RootAttr().level.current_level; }

}  // namespace

DateTime NoviceIceBreakingInfo::GetActivityEndTime() const {
  const auto& period = Read().StateTimeRecord;
  return period ? period->ActivityEndDateTime : DateTime();
}

NoviceIceBreakingSystem::NoviceIceBreakingSystem(ActivityMeta meta)
    : ActivitySystem(_info),
      _info(std::move(meta)),
      _productIds(ServerConfig::GameStringArrayValue("newbie_special_offer_popup_product_id")),
      _hours(ServerConfig::GameIntArrayValue("newbie_special_offer_duration")) {}

void NoviceIceBreakingSystem::Init() { Tick(DateTime::Now()); }

int NoviceIceBreakingSystem::GetShowIndex() const { return Read().ShowIndex; }

bool NoviceIceBreakingSystem::IsInSeries() const {
  // Products and hours are paired by position, so the shorter list sets the length: three products
  // with two durations give the indexes 0 and 1.
  return GetShowIndex() >= 0 && GetShowIndex() < static_cast<int>(std::min(_productIds.size(), _hours.size()));
}

bool NoviceIceBreakingSystem::Tick(const DateTime& now) {
  if (!IsInSeries() || !_info.SwitchOn()) return false;
  const auto& period = Read().StateTimeRecord;
  const bool isAhead = period && now < period->ActivityStartDateTime;  // the clock was, when the offer began
  // A period that starts later than now is treated like none: it is replaced by one that starts
  // now, for the same bundle.
  if (period && !isAhead) {
    // The ended period stays in the record through the pause. An offer that ends at 12:00 gives
    // way at 12:10.
    if (now < period->ActivityEndDateTime.AddMinutes(CoolDownMinutes)) return false;
    auto& record = Edit();
    record.StateTimeRecord.reset();
    ++record.ShowIndex;
    // With the period reset, this call goes to the other branch and does not recurse again. It may
    // open nothing, at the end of the series or for a buyer, but the index has changed and the
    // outer call still reports that.
    Tick(now);
  } else {
    // A purchase of any product prevents new periods, while one that is already running goes on.
    if (!Ferrule::RootAttr().iap.products_buy_times->IsEmpty()) return false;
    // A negative duration becomes 0 hours, and one of 9000 is cut to 8760.
    Edit().StateTimeRecord = {now, now.AddHours(std::clamp(_hours[GetShowIndex()], 0, MostHours))};
  }
  OnSystemUpdated();
  return true;
}

bool NoviceIceBreakingSystem::HasGift() const {
  const auto& period = Read().StateTimeRecord;
  const DateTime now = DateTime::Now();
  if (!_info.SwitchOn() || !IsInSeries() || !period) return false;
  // This also hides the bundle during the pause, when its period is still in the record.
  if (now < period->ActivityStartDateTime || now > period->ActivityEndDateTime) return false;
  const auto* shop = ServerConfig::GetRawMeta<Player::ConfigServerShopRawMeta>("newbie_special_offer");
  return shop && shop->Switch && CurrentLevel() >= shop->StartLevel;
}

std::string NoviceIceBreakingSystem::GetShowProductId() const { return HasGift() ? _productIds[GetShowIndex()] : ""; }

bool NoviceIceBreakingSystem::NeedShowFlow() const {
  if (!ClientConfig::GameBoolValue("newbie_special_popup_switch", false)) return false;
  const int last = QVPreferences::GetInt(FlowLevelKey, -1);
  const int levels = std::max(1, ClientConfig::GameIntValue("newbie_special_popup_level_count", 1));
  // With a setting of 3 and a last popup at level 20, the next is due from level 23. A negative
  // last level means that none was recorded.
  return (last < 0 || CurrentLevel() - last >= levels) && HasGift();
}
void NoviceIceBreakingSystem::RecordPopupFlow() { QVPreferences::SetInt(FlowLevelKey, CurrentLevel()); }

void NoviceIceBreakingSystem::UpdateByBuyProduct(const Player::FerruleProduct& product) {
  // Any bundle of the series ends it, not just the one on offer.
  if (!IsThisActivityProduct(product.ProductId)) return;
  auto& record = Edit();
  record.ShowIndex = -1;
  record.StateTimeRecord.reset();
  OnSystemUpdated();
}

bool NoviceIceBreakingSystem::IsThisActivityProduct(const std::string& productId) const {
  return std::ranges::find(_productIds, productId) != _productIds.end();
}
bool NoviceIceBreakingSystem::CanBuyActivityProduct(const std::string& productId) const {
  return productId == GetShowProductId();
}

}  // namespace Events
