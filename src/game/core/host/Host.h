#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/base/Event.h"
#include "engine/base/OrderedMap.h"
#include "engine/base/Provided.h"
#include "engine/base/Tracked.h"
#include "engine/base/Value.h"
#include "player/AssetEnum.h"

namespace Player {
struct LevelPassUpdateModel;
}  // namespace Player

// The way from the rules to the rest of the game. Tests set services of their own.
namespace GameCore {

// The player's profile and the table of what can be owned. Before it is loaded the player owns nothing, at level 1.
class HostPlayer : public Engine::Provided<HostPlayer>, public Engine::Tracked {
 public:
  virtual int GetPropLeftCount(Player::AssetEnum prop) const;
  virtual int GetUnlockLevel(Player::AssetEnum prop) const;
  virtual int GetTargetCount(Player::AssetEnum prop) const;  // its strength: tiles, groups or moves
  virtual void UseProp(Player::AssetEnum prop);
  virtual void UseExtraSpaceOfAd();  // won and used in one save

  virtual int GetCurrentLevel() const;
  virtual Engine::OrderedMap<int, int> GetLevelCosts() const;  // level number to the cost of the player's actions
  virtual std::pair<int, int> GetAllLevelCost() const;         // sum and average
  virtual void PassLevel(int collectedCoins, int levelCoins, const Player::LevelPassUpdateModel& level);
  virtual void FailLevel();
  virtual int GetLevelPassRewardCoin() const;  // of the level passed last

  // Raised when the player comes into another group, which changes the tuning values.
  Engine::Event<>& GroupChanged();

 private:
  Engine::Event<> _groupChanged;
  bool _isObserving = false;
};

// Where reports go.
class HostReports : public Engine::Provided<HostReports> {
 public:
  virtual void Log(const std::string& eventName, Engine::Value::Object fields);
  virtual void LogAppAction(const std::string& name, int value);
};

// What the home screen knows; it sets its own at launch.
class HostHome : public Engine::Provided<HostHome> {
 public:
  virtual std::pair<int, int> GetWinningStreak() const { return {0, 0}; }  // progress, maximum
  virtual void KeepLevelPassRewardCoin(int /*coins*/) {}
};

}  // namespace GameCore
