#pragma once

#include <string>
#include <vector>

#include "game/core/variant/LevelDupParameter.h"
#include "player/config/ConfigLevelRawMeta.h"

namespace Tools {

// A row of the level list while it is edited: a template and its ten variants.
class LevelV2Data {
 public:
  static constexpr int ParamCount = 10;

  LevelV2Data();
  explicit LevelV2Data(const Player::ConfigLevelRawMeta& row);

  std::string LevelID;
  std::string TemplateID;
  int RandomType = 0;

  // One that was never set is as the last one before it.
  const GameCore::LevelDupParameter& GetParam(int index) const;
  void UpdateParam(const GameCore::LevelDupParameter& parameter);  // that of its own index

  // For a test play: with one variant only.
  Player::ConfigLevelRawMeta CovertToTestRawMeta(int index) const;
  std::string GetLine() const;  // as the table has it

 private:
  std::vector<GameCore::LevelDupParameter> _params;
};

}  // namespace Tools
