#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "game/core/board/LevelSaveData.h"

namespace GameCore {

class LevelPlayData;

// Finds level files, the shipped ones first, and turns them into boards.
class DataPersistHelper {
 public:
  // Null, and logged, when there is no file with tiles. A download can take the place of a damaged shipped file. Throws
  // when it is damaged itself.
  static std::unique_ptr<LevelPlayData> LoadTileLevelPlayData(const std::string& templateId);
  // Null, and logged with the caller's words, when there is no sound file. A damaged or empty download is deleted then,
  // so that it is fetched again.
  static std::unique_ptr<LevelPlayData> LoadOrDiscard(const std::string& templateId, const std::string& failure,
                                                      std::string_view module, std::string_view level);
  static std::unique_ptr<LevelPlayData> LoadTileLevelPlayDataFromResources(const std::string& templateId);
  static std::unique_ptr<LevelPlayData> LoadTileLevelPlayDataFromDisk(const std::string& templateId);
  // Null for a file without tiles.
  static std::unique_ptr<LevelPlayData> LevelPlayDataWithBytes(std::string_view bytes);

  // For the level tools: a shipped file as it was authored, and the record of an edited board.
  static std::optional<LevelSaveData> LoadLevelSaveDataFromResources(const std::string& templateId);
  static LevelSaveData TrimData(const LevelPlayData& board) { return LevelSaveData(board); }
  // Puts a board among the shipped ones, where the game finds it at once. False, and nothing is changed, when it has no
  // tiles or cannot be written.
  static bool SaveLevelDataToResources(const std::string& templateId, const LevelSaveData& level);

  // A damaged download would fail at every start: deletes it, so that it is fetched again.
  static void DiscardDownloadedFile(const std::string& templateId);

  static std::string GetLevelDataFolderName() { return "VelmoraLevelData"; }
  static std::string GetFileName(const std::string& templateId) { return templateId + "_m.bytes"; }
  static std::string GetResourcesRelativePathWithTemplateId(const std::string& templateId);
  static std::string GetDiskFullPathWithTemplateId(const std::string& templateId);
  // Ids come from a remote table and become file names: one that would lead elsewhere counts as missing.
  static bool IsFileName(std::string_view templateId);
};

}  // namespace GameCore
