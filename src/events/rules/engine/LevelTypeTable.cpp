#include "events/rules/engine/LevelTypeTable.h"

#include <algorithm>

#include "player/config/ServerConfig.h"

namespace Events {

int LevelTypeTable::GetValue(std::string_view key, int levelType, const std::vector<int>& otherwise) {
  const auto values = Player::ServerConfig::GameIntArrayValue(key, otherwise);
  if (values.empty()) return 1;
  const bool isListed = levelType >= 0 && levelType < static_cast<int>(values.size());
  constexpr int most = 10'000;  // more is a mistake and would soon lead beyond all numbers
  return std::clamp(values[isListed ? levelType : 0], 0, most);
}

}  // namespace Events
