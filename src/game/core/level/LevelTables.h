#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/OrderedMap.h"

namespace Player {
struct ConfigLevelListRawMeta;
struct ConfigLevelRawMeta;
}  // namespace Player

namespace GameCore {

// The two level tables, with what the choice of a level asks of the player's progress. The rows belong to the caller.
class LevelTables {
 public:
  using Level = Player::ConfigLevelRawMeta;
  using ListRow = Player::ConfigLevelListRawMeta;

  LevelTables() = default;
  LevelTables(const std::vector<const Level*>& levels, std::vector<const ListRow*> list);

  // A later row with the same id counts. Null when there is none.
  const Level* FindLevel(std::string_view levelId) const;
  const Engine::OrderedMap<std::string, const Level*>& Levels() const { return _levels; }

  // By position from 0. Null, and logged, past the end.
  const ListRow* At(int position) const;
  const std::vector<const ListRow*>& List() const { return _list; }

  std::function<int()> CurrentLevel = [] { return 1; };  // number of the player's level, from 1
  std::function<int()> PlayCount = [] { return 0; };     // how often it was entered

 private:
  Engine::OrderedMap<std::string, const Level*> _levels;
  std::vector<const ListRow*> _list;
};

}  // namespace GameCore
