#pragma once

#include <filesystem>
#include <map>
#include <string>

#include "player/config/ConfigLevelRawMeta.h"

namespace Tools {

// The level list among the sources of the game.
class LevelListFile {
 public:
  static constexpr const char* FilePath = "assets/tables/config_level.csv";
  static constexpr int TitleLineNum = 3;

  using Rows = std::map<std::string, Player::ConfigLevelRawMeta>;  // by level id

  static bool Exists();
  static Rows Read();  // empty without a file
  // In place of the row of that level, or at the end. Answers whether it is in the file.
  static bool Save(const std::string& levelId, const std::string& line);

 private:
  static std::filesystem::path Path();
};

}  // namespace Tools
