#include "game/core/level/LevelTables.h"

#include "engine/base/Log.h"

namespace GameCore {

LevelTables::LevelTables(const std::vector<LevelRow>& levels, std::vector<LevelListRow> list) : _list(std::move(list)) {
  for (const LevelRow& level : levels) _levels.Set(level.LevelId, level);
}

const LevelListRow* LevelTables::At(int position) const {
  if (position >= 0 && position < static_cast<int>(_list.size())) return &_list[position];
  Engine::Log::Error("Level index exceeds bounds");
  return nullptr;
}

}  // namespace GameCore
