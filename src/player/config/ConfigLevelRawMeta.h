#pragma once

#include <array>
#include <string>

#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_level": a level's template and its ten variants, hardest first.
struct ConfigLevelRawMeta : KeyedRow<ConfigLevelRawMeta> {
  std::string LevelId;
  std::string TemplateId;
  int RandomType = 0;  // 1: any variant; else the next one at each attempt
  std::string DupPara1, DupPara2, DupPara3, DupPara4, DupPara5, DupPara6, DupPara7, DupPara8, DupPara9, DupPara10;

  // Counted from 0; every number that is no variant means the last one.
  const std::string& GetDupPara(int index) const;
  int GetRandomDupParaIndex() const;
  int GetMaxDupParaIndex() const { return 9; }

  // The level editor tries a variant in place of the one at dupIndex.
  void UpdateEditorData(std::string levelId, std::string templateId, std::string dupPara, int dupIndex);

  static void Describe(Engine::TypeBuilder<ConfigLevelRawMeta>& row);

 private:
  static const std::array<std::string ConfigLevelRawMeta::*, 10> Variants;
};

}  // namespace Player
