#pragma once

#include <memory>
#include <string>
#include <string_view>

namespace GameCore {

class LevelPlayData;

// Finds level files, the shipped ones first, and turns them into boards.
class DataPersistHelper {
 public:
  // Null, and logged, when there is no file with tiles. Throws when the file is damaged.
  static std::unique_ptr<LevelPlayData> LoadTileLevelPlayData(const std::string& templateId);
  // Null for a file without tiles.
  static std::unique_ptr<LevelPlayData> LevelPlayDataWithBytes(std::string_view bytes);

  // A damaged download would fail at every start: deletes it, so that it is fetched again.
  static void DiscardDownloadedFile(const std::string& templateId);
};

}  // namespace GameCore
