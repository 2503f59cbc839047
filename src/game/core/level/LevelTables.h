#pragma once

#include <array>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/OrderedMap.h"

namespace GameCore {

enum class LevelType { Normal = 0, Hard = 1, SuperHard = 2 };

// One board with its ten variants.
struct LevelRow {
  std::string LevelId;
  std::string TemplateId;
  int RandomType = 0;  // 1: any variant, else by the number of attempts
  std::array<std::string, 10> DupParas;

  static constexpr int GetMaxDupParaIndex() { return 9; }
  const std::string& GetDupPara(int index) const { return DupParas[index >= 0 && index < 9 ? index : 9]; }
};

// One level of the sequence.
struct LevelListRow {
  int LevelIndex = 0;   // from 1
  std::string LevelId;  // ids of its parts, joined by "|"
  std::array<std::string, 3> DDALevelIds;  // chosen by the player's recent effort
  std::string DDAMatrix;
  int DDAType = 0;
  int LevelType = 0;
  int LevelCoin = 0;
  int RewardCoinMultiple = 0;
};

// The two level tables, with what the choice of a level asks of the player's progress.
class LevelTables {
 public:
  LevelTables() = default;
  LevelTables(const std::vector<LevelRow>& levels, std::vector<LevelListRow> list);

  // A later row with the same id counts. Null when there is none.
  const LevelRow* Level(std::string_view levelId) const { return _levels.Find(levelId); }
  const Engine::OrderedMap<std::string, LevelRow>& Levels() const { return _levels; }

  // By position from 0. Null, and logged, past the end.
  const LevelListRow* At(int position) const;
  const std::vector<LevelListRow>& List() const { return _list; }

  std::function<int()> CurrentLevel = [] { return 1; };  // number of the player's level, from 1
  std::function<int()> PlayCount = [] { return 0; };     // how often it was entered

 private:
  Engine::OrderedMap<std::string, LevelRow> _levels;
  std::vector<LevelListRow> _list;
};

}  // namespace GameCore
