/*
 * Holds the level rows by id and the list rows in order, as pointers to rows that must outlive the
 * tables. A miss by id is quiet, but a position outside the list, negative ones included, is
 * logged as fatal, so code that may run past the end has to compare with the list's size first.
 */
#include "game/core/level/LevelTables.h"

#include "foundation/log/LogManager.h"
#include "player/config/ConfigLevelListRawMeta.h"
#include "player/config/ConfigLevelRawMeta.h"

namespace GameCore {

LevelTables::LevelTables(const std::vector<const Level*>& levels, std::vector<const ListRow*> list)
    : _list(std::move(list)) {
  for (const Level* level : levels) _levels.Set(level->LevelId, level);
}

const LevelTables::Level* LevelTables::FindLevel(std::string_view levelId) const {
  const auto* found = _levels.Find(levelId);
  return found ? *found : nullptr;
}

const LevelTables::ListRow* LevelTables::At(int position) const {
  if (position >= 0 && position < static_cast<int>(_list.size())) return _list[position];
  Foundation::LogManager::LogFatal("Level index exceeds bounds", nullptr, "LevelManager", Foundation::FatalLevel::P1);
  return nullptr;
}

}  // namespace GameCore
