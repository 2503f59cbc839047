/*
 * Runs the tile pass on top of the stages of PveSystem: won levels bring keys, and a purchase
 * switches on the interceptor's life settings. A payment is first counted in PaidAhead and becomes
 * a purchase only in TakePayment, which is tried when the product is bought and after each update
 * of the info. NotifyPurchaseStateChange syncs the lives before it tells the listeners.
 */
#include "events/rules/track/TilePassSystem.h"

#include <algorithm>

#include "events/rules/engine/LevelTypeTable.h"
#include "player/actions/AreaProgress.h"
#include "player/config/ServerConfig.h"
#include "player/events/records/TilePassRecord.h"

namespace Events {

using Foundation::DateTime;
using Player::ActivityState;
using Player::Ferrule;
using Player::TilePassRecord;

// The base gets _info before it is constructed, so it may keep the reference but not use it yet.
TilePassSystem::TilePassSystem(ActivityMeta meta)
    : PveSystem(_info),
      _info(std::move(meta), *this, {.IsRepeatable = true, .IsResumable = true}),
      _productId(Player::ServerConfig::GameStringValue("tile_pass_product_id", "com.velmora.pass.bundle")) {}

void TilePassSystem::Init() {
  PveSystem::Init();
  // Made before the notification, whose sync has to find the interceptor's answers in place.
  _interceptor.emplace(*this);
  NotifyPurchaseStateChange();
}

int TilePassSystem::GetPassLevelKeyCount(int levelType) const {
  // With 3 items missing and 5 in the table the level gives 3; outside a running event the cap is
  // 0.
  return std::min(GetMissingItemCount(), LevelTypeTable::GetValue("tile_pass_key_get_count", levelType));
}

bool TilePassSystem::TilePassCanPurchase() const {
  if (State() == ActivityState::NotEnable || State() == ActivityState::Expired || TilePassPurchased()) return false;
  return HasReachedChest() || CanGoFurther();
}

bool TilePassSystem::HasReachedChest() const {
  return std::ranges::any_of(GetTasks(), [](const PveTask* stage) {
    const auto reward = stage->GetFreeReward().GetTaskReward();
    return stage->GetTaskState() == Player::TaskState::Completed && reward && reward->Head;
  });
}

bool TilePassSystem::CanGoFurther() const {
  const auto window = _info.GetLoopInfo();
  const double share =
      (window->EndTime - DateTime::Now()).TotalDays() / (window->EndTime - window->StartTime).TotalDays();
  // Of a window of 10 days, more than 2 must be left.
  return share > 0.2 && !Player::AreaProgress::IsPastLastArea();
}

bool TilePassSystem::TilePassPurchased() const { return Read<TilePassRecord>().TilePassPurchased; }
bool TilePassSystem::ActivityStateValidAndTilePassPurchased() const {
  // Completed counts too, so the benefits last beyond the final stage.
  return (State() == ActivityState::Active || State() == ActivityState::Completed) && TilePassPurchased();
}

void TilePassSystem::AddPurchaseChangeCallback(Engine::Action callback) {
  if (!_purchaseChanged.Contains(callback)) _purchaseChanged.Add(std::move(callback));
}
void TilePassSystem::RemovePurchaseChangeCallback(const Engine::Action& callback) { _purchaseChanged.Remove(callback); }

bool TilePassSystem::ListPopupHasAutoShowed() const { return Read<TilePassRecord>().ListPopupAutoShowed; }
void TilePassSystem::ListPopupRecordAutoShow() { Edit<TilePassRecord>().ListPopupAutoShowed = true; }

void TilePassSystem::UpdateByLevelPass(const Player::LevelPassUpdateModel& model) {
  if (const int keys = GetPassLevelKeyCount(model.LevelType); keys > 0) AddItems(keys);
}

void TilePassSystem::UpdateByBuyProduct(const Player::FerruleProduct& product) {
  if (product.ProductId != _productId) return;
  // Counted before it is used, so a payment that TakePayment cannot take now is kept for later.
  ++Edit<TilePassRecord>().PaidAhead;
  TakePayment();
  NotifyPurchaseStateChange();
  // Follows the sync, so that the refill can reach the raised maximum.
  Ferrule::DoAction("life_refill_without_cost");
  OnSystemUpdated();
}

// A slow store may bring it after the end of the window, or twice: then it is for the next one that opens.
void TilePassSystem::TakePayment() {
  // A second payment in the same window finds TilePassPurchased set and leaves PaidAhead at 1.
  if (State() != ActivityState::Active || TilePassPurchased() || Read<TilePassRecord>().PaidAhead <= 0) return;
  auto& record = Edit<TilePassRecord>();
  --record.PaidAhead;
  record.TilePassPurchased = true;
}

bool TilePassSystem::CanTakePayment(const std::string&) const {
  return State() == ActivityState::Active || (_info.SwitchOn() && _info.GetMeta().IsInLoop());
}

void TilePassSystem::OnInfoUpdated() {
  const ActivityState state = State();  // joining changes it
  PveSystem::OnInfoUpdated();
  // Tried after the base has had its chance to join, since a payment is taken only in the Active
  // state.
  TakePayment();
  if (state != ActivityState::CanJoin) NotifyPurchaseStateChange();
}

// The lives follow what the interceptor answers from now on.
void TilePassSystem::NotifyPurchaseStateChange() {
  Ferrule::DoAction("life_sync");
  _purchaseChanged.CallGuarded("a listener to the purchase of the pass");
}

}  // namespace Events
