/*
 * Queues the templates of the levels from the current one on and starts their download. A row's
 * alternatives are queued along with its own boards, because the player's costs may still change
 * which of them is played.
 */
#include "game/core/level/LevelPreDownloader.h"

#include <algorithm>

#include "engine/base/Invariant.h"
#include "game/core/level/LevelIdSelectHelper.h"
#include "game/core/level/TemplateFilesDownloader.h"
#include "player/config/ClientConfig.h"
#include "player/config/ConfigLevelRawMeta.h"

namespace GameCore {

using Player::ClientConfig;

LevelPreDownloader::LevelPreDownloader() = default;
LevelPreDownloader::~LevelPreDownloader() = default;

void LevelPreDownloader::PreDownloadTemplateFiles(int count, int currentLevelIndexFromZero) {
  // Kept between calls, so that its queue and its record of failed tries live on.
  if (!_downloader) _downloader = std::make_unique<TemplateFilesDownloader>("LevelManager");
  if (count <= 0) count = ClientConfig::GameIntValue("level_pre_download_count", 5);
  const int rows = static_cast<int>(_tables->List().size());
  // With 10 rows, index 8 and a count of 5, the loop takes rows 8 and 9 and ends with the list.
  for (int i = std::max(0, currentLevelIndexFromZero); i < rows && i - currentLevelIndexFromZero < count; ++i) {
    for (const std::string& ids : LevelIdSelectHelper::GetAllLevelIds(*_tables->List()[i])) {
      for (const std::string& levelId : Engine::Invariant::Split(ids, '|')) {
        if (const LevelTables::Level* level = _tables->FindLevel(levelId)) _downloader->TryEnqueue(level->TemplateId);
      }
    }
  }
  _downloader->Start();
}

}  // namespace GameCore
