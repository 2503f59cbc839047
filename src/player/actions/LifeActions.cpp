/*
 * Keeps the number of lives, the recovery timer and the unlimited state in step with the clock.
 * Sync works out from the start of the recovery how many lives have come back, and also the
 * waiting times. Refills set the count to the maximum at once, while unlimited lives fill the bar
 * and then run until an end time that EndUnlimited checks. All of them work on the same life data,
 * as does the level code that takes lives away.
 */
#include "player/actions/LifeActions.h"

#include <algorithm>

#include "player/AssetEnum.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/TimeHelper.h"
#include "player/actions/AssetReport.h"
#include "player/actions/Inventory.h"
#include "player/config/ServerConfig.h"

namespace Player {

namespace {

constexpr int64_t SecondsInMinute = 60;

LifeAttr& Life() { return Ferrule::RootAttr().life; }
int Period() { return static_cast<int>(Request::GetLifeRecoverMinute() * SecondsInMinute); }

// Gives back the lives whose periods have passed.
void RecoverLives(int max) {
  LifeAttr& life = Life();
  const int64_t now = TimeHelper::Now();
  const int period = Period();
  // Begun while the clock was ahead. Else no life would come back until that day. What had passed still counts.
  if (life.recover_start_timestamp > now) {
    // With a period of 1800 seconds and 600 still to wait, 1200 have passed, so the start becomes
    // now - 1200. The clamp keeps the start within one period of now.
    const int passed = period - life.next_autorefill_waiting_second;
    life.recover_start_timestamp = now - std::clamp(passed, 0, period);
  }
  const int64_t elapsed = now - life.recover_start_timestamp;
  if (elapsed <= 0) return;
  const int64_t periods = period == 0 ? 0 : elapsed / period;
  // With a maximum of 5, 1 life, a period of 1800 and 4000 seconds elapsed, two periods give 3
  // lives. The next life is 1800 + 3600 - 4000 = 1400 seconds away and a full bar 1400 + 1800 =
  // 3200.
  const int added = static_cast<int>(std::min<int64_t>(periods, max - life.current_life));
  life.current_life += added;
  // Moves by whole periods rather than to now, so the 400 seconds left over in that example count
  // towards the next life.
  life.recover_start_timestamp += added * period;
  if (life.current_life < max) {
    life.next_autorefill_waiting_second = static_cast<int>(period + periods * period - elapsed);
    life.fullfill_waiting_second = life.next_autorefill_waiting_second + (max - 1 - life.current_life) * period;
  } else {
    life.next_autorefill_waiting_second = period;
    life.fullfill_waiting_second = 0;
  }
}

void Sync() {
  LifeAttr& life = Life();
  const int max = Request::GetMaxLife();
  // A start of zero means that no recovery has begun, so missing lives have no timer to bring them
  // back and are filled at once.
  if (life.current_life != max && life.recover_start_timestamp == 0) {
    life.current_life = max;
    life.fullfill_waiting_second = 0;
    return;
  }
  if (life.current_life > max) {
    life.current_life = max;
    life.recover_start_timestamp = 0;
    life.next_autorefill_waiting_second = 0;
  }
  if (life.current_life == max) {
    life.fullfill_waiting_second = 0;
    return;
  }
  RecoverLives(max);
  // Unlimited stays as it is even when its end has passed; EndUnlimited is what leaves it.
  if (life.state != LifeState::Unlimited) {
    life.state = life.current_life == max ? LifeState::Full : LifeState::NotFull;
  }
}

// Answers how many lives were missing.
int Fill() {
  LifeAttr& life = Life();
  const int missing = Request::GetMaxLife() - life.current_life;
  if (missing != 0) life.current_life += missing;
  return missing;
}

void Refill() {
  const int missing = Request::GetMaxLife() - Life().current_life;
  if (missing == 0) return;
  // One price for the whole refill, however many lives are missing; a full bar has returned above
  // and costs nothing.
  const int price = Request::GetLifeRefillCoinCount();
  Ferrule::RootAttr().currency.current_coin -= price;
  Fill();
  AssetReport::Use(AssetEnum::coin, price, "life");
  AssetReport::Get(AssetEnum::life, missing, "life");
}

void RefillWithoutCost() { Fill(); }

void RefillForPurchase() {
  if (const int missing = Fill(); missing != 0) AssetReport::Get(AssetEnum::life, missing, "banner_no_life");
}

void AddForAd() {
  LifeAttr& life = Life();
  if (life.current_life == Request::GetMaxLife()) return;
  // Gives at least one life even if the configured number is 0 or less. The sum may exceed the
  // maximum, and Sync cuts it back.
  life.current_life += std::max(1, ServerConfig::GameIntValue("reward_buy_life_num", 3));
  Inventory::CountRewardedAd(AssetEnum::life);
  AssetReport::Get(AssetEnum::life, 1, "ad");
}

void EndUnlimited() {
  LifeAttr& life = Life();
  if (TimeHelper::Now() >= life.unlimited_end_timestamp) {
    // The bar was filled when the unlimited time began and Fail takes no life during it, hence
    // Full.
    life.state = LifeState::Full;
  } else if (life.state != LifeState::Unlimited) {
    // A clock that was ahead has ended them before their time.
    Fill();
    life.state = LifeState::Unlimited;
  }
}

// Unlike a reward, this counts from now when the present minutes have run out.
void UseAsset(int assetId, int minutes) {
  if (assetId != static_cast<int>(AssetEnum::unlimited_life)) return;
  Fill();
  LifeAttr& life = Life();
  life.state = LifeState::Unlimited;
  life.unlimited_end_timestamp =
      std::max<int64_t>(life.unlimited_end_timestamp, TimeHelper::Now()) + minutes * SecondsInMinute;
}

}  // namespace

void LifeActions::AddTo(Framework::ActionCollection& actions) {
  actions.Register("life_start_recover", StartRecover);
  actions.Register("life_sync", Sync);
  actions.Register("life_refill", Refill);
  actions.Register("life_refill_without_cost", RefillWithoutCost);
  actions.Register("iap_banner_buy_life", RefillForPurchase);
  actions.Register("reward_ad_buy_life", AddForAd);
  actions.Register("super_life_end", EndUnlimited);
  actions.Register("use_asset", UseAsset);
}

void LifeActions::StartRecover() {
  LifeAttr& life = Life();
  life.recover_start_timestamp = TimeHelper::Now();
  life.next_autorefill_waiting_second = Period();
  life.state = LifeState::NotFull;
}

void LifeActions::AddUnlimitedLife(int minutes) {
  LifeAttr& life = Life();
  if (life.state == LifeState::Unlimited) {
    // Counts from the old end, even a past one. With an end of 1000, a clock at 1300 and 10
    // minutes, this gives 1600, where UseAsset gives 1900.
    life.unlimited_end_timestamp += minutes * SecondsInMinute;
    return;
  }
  Fill();
  life.unlimited_end_timestamp = TimeHelper::Now() + minutes * SecondsInMinute;
  life.state = LifeState::Unlimited;
}

}  // namespace Player
