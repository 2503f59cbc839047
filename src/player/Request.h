#pragma once

#include <optional>
#include <stdexcept>
#include <string>
#include <utility>
#include <vector>

#include "engine/base/OrderedMap.h"
#include "player/AssetEnum.h"
#include "player/UserGroupEnum.h"
#include "player/config/ConfigServerUserGroupRawMeta.h"
#include "player/events/ILiveEvents.h"
#include "player/product/FerruleProduct.h"
#include "player/reward/Reward2.h"
#include "remote/config/RowType.h"

namespace Player {

// The questions that features ask of the player's data, its tuning, the catalogue and the live events.
// Everything is read at the time of the call.
class Request {
 public:
  static int GetRewardAdBuyTimes(AssetEnum asset);  // today
  static std::pair<int, int> GetAllLevelCost();     // total and average effort of the levels so far
  static const Engine::OrderedMap<int, int>& GetLevelCostInfo();
  static int GetRecoverPrice(AssetEnum asset);  // in coins, of going on with a full bar
  static void SetFreeRecover(bool isFree);      // not saved
  static UserGroupEnum GetUserGroupEnum();      // u0_0 before the player's data is loaded
  static int GetHistoryUserIapCount();
  // The first call makes records of purchases from before there were any.
  static std::vector<FerruleProductRecord> GetPurchasedProductRecords();
  static std::string GetAssetName(int /*assetId*/) { return "mock"; }

  static int GetLifeRecoverMinute();
  static int GetLifeRefillCoinCount();
  static int GetMaxLife();
  static int GetContinuesWinStartLevel();
  static bool GetLevelAreaRewardSwitch();
  static bool GetMusicInitStatus();
  static bool GetSoundInitStatus();
  static bool GetVibrationInitStatus();

  static const std::vector<const ConfigServerUserGroupRawMeta*>& GetUserGroupRawMetas();
  static Remote::TableMap GetCmsMapper();
  static Remote::TableMap GetConfigMapper();
  static std::optional<Reward2> GetLevelReward(int levelIndex);  // of the area that holds the level
  static Reward2 GetLevelPassAwardReward();                      // drawn by chance
  static std::pair<int, std::string> GetCoinProductInfo(const std::string& propCoinProductId);  // price, reward text

  static const std::vector<FerruleProduct>& GetAllFerruleProducts();
  static const std::vector<FerruleProductLimitConfig>& GetAllProductLimitConfigs();
  static void RefreshAllLimitConfigTimeSwitch();
  static bool CanBuyPurchaseProduct(const std::string& groupId, const std::string& productId);

  static void LaunchActivitySystems();
  static LoopInfo GetBiWeeklyWeekInfo() { return ILiveEvents::Current().GetActivityBiweeklyLoopInfo(); }

  // The rules of an event. Throws when it is not registered or not a T; TryGetSystem answers null then.
  template <class T>
  static T& GetSystem(ActivityType type) {
    if (T* system = TryGetSystem<T>(type)) return *system;
    throw std::out_of_range("no such system of event " + std::to_string(static_cast<int>(type)));
  }
  template <class T>
  static T* TryGetSystem(ActivityType type) {
    return dynamic_cast<T*>(ILiveEvents::Current().FindSystem(type));
  }
  // The state of an event; null when it has none. Throws when it is not a T.
  template <class T>
  static T* GetInfo(ActivityType type) {
    IInfo* info = ILiveEvents::Current().FindInfo(type);
    return info ? &dynamic_cast<T&>(*info) : nullptr;
  }
};

}  // namespace Player
