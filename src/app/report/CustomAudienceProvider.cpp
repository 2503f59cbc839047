/*
 * Carries facts about the player from one run to the next. KeepSaved copies level, group and
 * purchases into the settings and observes the record, so that each later change is copied too;
 * GetCustomAudience answers from the settings alone and can be asked before the record is there.
 */
#include "app/report/CustomAudienceProvider.h"

#include "app/report/UserGroupName.h"
#include "foundation/settings/QVPreferences.h"
#include "player/Ferrule.h"

namespace App {

using Foundation::QVPreferences;
using Player::Ferrule;

namespace {

// Writer and reader share these keys. Renaming one loses what earlier runs have saved under it.
constexpr const char* Level = "PersistInfo_UserLevelIndexInt";
constexpr const char* Group = "PersistInfo_UserGroupTagString";
constexpr const char* PurchaseCount = "PersistInfo_UserIapCountInt";
constexpr const char* PurchaseValue = "PersistInfo_UserIapLtvFloat";

void SavePurchases() {
  QVPreferences::SetInt(PurchaseCount, Player::Request::GetHistoryUserIapCount());
  QVPreferences::SetFloat(PurchaseValue, Ferrule::RootAttr().iap.iap_ltv);
}
void SaveLevel() { QVPreferences::SetInt(Level, Ferrule::RootAttr().level.current_level); }
void SaveGroup() { QVPreferences::SetString(Group, UserGroupName()); }

}  // namespace

Engine::Value::Object CustomAudienceProvider::GetCustomAudience() {
  // The two reward values are read under keys that KeepSaved does not write.
  return {{"user_group_tag", QVPreferences::GetString(Group)},
          {"user_level_index", QVPreferences::GetInt(Level)},
          {"user_iap_count", QVPreferences::GetInt(PurchaseCount)},
          {"user_iap_ltv", QVPreferences::GetFloat(PurchaseValue)},
          {"user_reward_count", QVPreferences::GetInt("user_reward_count")},
          {"user_reward_ltv", QVPreferences::GetFloat("user_reward_ltv")}};
}

void CustomAudienceProvider::KeepSaved() {
  const auto keep = [](const char* keyPath, void (*save)()) {
    // Saved once right away, as an observer reports changes and the value may stay the same for
    // the whole run.
    save();
    Ferrule::AddObserver(keyPath, Engine::Action(save));
  };
  // Count and value can change separately, so each key gets the observer that saves both.
  keep("iap.products_count", SavePurchases);
  keep("iap.iap_ltv", SavePurchases);
  keep("level.current_level", SaveLevel);
  keep("usergroup.tag", SaveGroup);
}

}  // namespace App
