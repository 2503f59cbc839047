#pragma once

#include <string_view>
#include <vector>

namespace Events {

// Settings that hold one number for each kind of level, from the easiest on.
struct LevelTypeTable {
  // A kind beyond the list counts as the first one; without a list it is 1.
  static int GetValue(std::string_view key, int levelType, const std::vector<int>& otherwise = {});
};

}  // namespace Events
