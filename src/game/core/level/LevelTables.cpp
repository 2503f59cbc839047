#include "game/core/level/LevelTables.h"

#include "foundation/log/LogManager.h"

namespace GameCore {

LevelTables::LevelTables(const std::vector<LevelRow>& levels, std::vector<LevelListRow> list) : _list(std::move(list)) {
  for (const LevelRow& level : levels) _levels.Set(level.LevelId, level);
}

const LevelListRow* LevelTables::At(int position) const {
  if (position >= 0 && position < static_cast<int>(_list.size())) return &_list[position];
  Foundation::LogManager::LogFatal("Level index exceeds bounds", nullptr, "LevelManager", Foundation::FatalLevel::P1);
  return nullptr;
}

}  // namespace GameCore
