#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/core/level/LevelInfo.h"
#include "tools/bot/batch/AutoRunBotLevelInfo.h"
#include "tools/bot/batch/AutoRunBotLevelMeta.h"

namespace Tools {

// Reads what a batch shall play.
class AutoRunBotLevelInfoHelper {
 public:
  using LevelInfos = std::vector<AutoRunBotLevelInfo>;

  // Each row stands for all combinations of its ranges. Rows with a mistake are logged and left out; empty when there
  // is no file.
  static LevelInfos GetAutoRunLevelInfos();
  static LevelInfos GetAutoRunBotLevelInfoFromMeta(const AutoRunBotLevelMeta& row);  // empty when it has a mistake

  static GameCore::LevelInfo ParseAutoRunLevelInfo(const AutoRunBotLevelInfo& variant);

 private:
  static std::vector<int> ParseRangeStr(const std::string& text);  // empty when it is no range
};

}  // namespace Tools
