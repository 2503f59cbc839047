#include "game/core/level/DataPersistHelper.h"

#include "game/core/board/LevelPlayData.h"
#include "game/core/board/LevelSaveData.h"

namespace GameCore {

std::unique_ptr<LevelPlayData> DataPersistHelper::LoadTileLevelPlayData(const std::string&) { return nullptr; }

std::unique_ptr<LevelPlayData> DataPersistHelper::LevelPlayDataWithBytes(std::string_view bytes) {
  const LevelSaveData file = LevelSaveData::Decode(bytes);
  return file.LevelData.empty() ? nullptr : std::make_unique<LevelPlayData>(file);
}

void DataPersistHelper::DiscardDownloadedFile(const std::string&) {}

}  // namespace GameCore
