#pragma once

#include <string>
#include <string_view>

namespace GameCore {

// One of the ten variants of a level, read from a text like "8|1375|100|5".
class LevelDupParameter {
 public:
  LevelDupParameter(int index, std::string levelId, std::string_view text);

  // An empty text, or one with fewer than four numbers, changes nothing.
  void Update(std::string_view text);
  std::string ConvertToString() const;
  bool IsDefaultValue() const;
  static const char* GetDefaultString() { return "1|0|0|1"; }

  std::string LevelId;
  int Index;               // from 0
  int TileTypeCountA = 6;  // pictures of the first kind of placeholder
  int RandomSeed = 0;
  int TowerLucky = 100;  // factor of the tower assist
  int TileTypeCountB = 6;
};

}  // namespace GameCore
