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

  LevelV2Data();  // all variants are as the first, until they are set
  explicit LevelV2Data(const Player::ConfigLevelRawMeta& row);

  std::string LevelID;
  std::string TemplateID;
  int RandomType = 0;

  const GameCore::LevelDupParameter& GetParam(int index) const { return _params.at(static_cast<size_t>(index)); }
  void UpdateParam(const GameCore::LevelDupParameter& parameter);  // that of its own index

  // For a test play: with one variant only.
  Player::ConfigLevelRawMeta CovertToTestRawMeta(int index) const;
  // As the table has it. Variants that were never set repeat the last one before them.
  std::string GetLine() const;

 private:
  std::vector<GameCore::LevelDupParameter> _params;
};

}  // namespace Tools
