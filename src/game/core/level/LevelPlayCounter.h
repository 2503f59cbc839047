#pragma once

#include <string>
#include <string_view>

namespace GameCore {

// How often the player has entered the level with this number. Only the latest level is remembered.
class LevelPlayCounter {
 public:
  static int GetPlayCount(int levelIndex);
  static void RecordPlayCount(int levelIndex);

  // The stored form: "12+++3".
  static int PlayCountFromStringValue(std::string_view text);
  static std::string GetPlayCountStringValue(int levelIndex, int count);
};

}  // namespace GameCore
