#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/base/Event.h"
#include "engine/base/OrderedMap.h"
#include "engine/base/Value.h"

namespace GameCore {

// Sprite names that replace those of the catalogue.
struct TileSprites {
  std::string Board;
  std::string Icon;
};

// What a passed level tells the player's profile.
struct LevelStatistics {
  int LevelCount = 0;  // parts
  int TileCount = 0;
  int LevelType = 0;
  Engine::OrderedMap<int, int> TileDictionary;  // tile id to count
};

// The tuning values of the player's group, by key. Without a launch every key is missing.
class HostConfig {
 public:
  virtual ~HostConfig() = default;
  virtual bool Bool(std::string_view, bool otherwise) const { return otherwise; }
  virtual int Int(std::string_view, int otherwise) const { return otherwise; }
  virtual std::string Text(std::string_view, std::string_view otherwise) const { return std::string(otherwise); }
  virtual std::optional<std::vector<int>> Ints(std::string_view) const { return {}; }
  virtual std::optional<TileSprites> SpritesOfTile(int /*tileId*/) const { return {}; }
};

// The player's profile. The default is a player at level 1 who owns nothing.
class HostPlayer {
 public:
  virtual ~HostPlayer() = default;

  // Of an asset id
  virtual int GetPropLeftCount(int) const { return 0; }
  virtual int GetUnlockLevel(int) const { return 0; }
  virtual int GetTargetCount(int) const { return 0; }
  virtual void UseProp(int /*assetId*/, std::string_view /*source*/) {}

  virtual int GetCurrentLevel() const { return 1; }
  virtual void PassLevel(int /*collectedCoins*/, int /*levelCoins*/, const LevelStatistics&) {}
  virtual void FailLevel() {}
  virtual int GetPassRewardCoin() const { return 0; }             // of the level passed last
  virtual Engine::OrderedMap<int, int> GetLevelCosts() const { return {}; }  // level number to action cost
  virtual std::pair<int, int> GetAllLevelCost() const { return {}; }         // sum, average
  virtual std::pair<int, int> GetWinningStreak() const { return {}; }        // progress, maximum

  Engine::Event<> UserGroupChanged;
};

// Where reports go. Nowhere by default.
class HostReports {
 public:
  virtual ~HostReports() = default;
  virtual void Log(std::string_view /*eventName*/, const Engine::Value::Object& /*fields*/) {}
  virtual void LogAppAction(std::string_view /*name*/, int /*value*/) {}
};

// The way from the rules to the rest of the game. The application sets its own services at launch and tests theirs;
// null sets the default again.
class Host {
 public:
  static HostConfig& Config();
  static HostPlayer& Player();
  static HostReports& Reports();
  static void Set(HostConfig* config, HostPlayer* player, HostReports* reports);
};

}  // namespace GameCore
