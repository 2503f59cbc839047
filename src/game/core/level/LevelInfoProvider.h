#pragma once

#include <optional>
#include <string_view>

#include "game/core/level/LevelInfo.h"
#include "game/core/level/LevelTables.h"

namespace GameCore {

class ValueTestManager;

// Builds the levels from the tables. Each call chooses boards and variants anew.
class LevelInfoProvider {
 public:
  // Both must outlive it.
  void Init(ValueTestManager& valueTest, const LevelTables& tables) {
    _valueTest = &valueTest;
    _tables = &tables;
  }

  // Positions count from 0.
  std::optional<LevelInfo> GetLevelInfoByIndex(int position) const;
  Player::LevelType GetLevelTypeByIndex(int position) const;
  const LevelTables::ListRow* GetLevelListRawMeta(int position) const { return _tables->At(position); }
  std::optional<LevelInfo> GetValueTestPartIds(int position) const;
  std::optional<LevelInfo> GetNormalPartIds(int position) const;
  std::optional<LevelPartInfo> GetLevelRawMetaAndDupParaIndex(std::string_view levelId) const;

 private:
  ValueTestManager* _valueTest = nullptr;
  const LevelTables* _tables = nullptr;
};

}  // namespace GameCore
