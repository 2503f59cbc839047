#pragma once

#include <memory>

namespace GameCore {

class LevelTables;
class TemplateFilesDownloader;

// Fetches the level files of the next levels ahead of need.
class LevelPreDownloader {
 public:
  LevelPreDownloader();
  ~LevelPreDownloader();

  // The tables must outlive it.
  void Init(const LevelTables& tables) { _tables = &tables; }
  // count 0 or less: as many levels as are configured.
  void PreDownloadTemplateFiles(int count, int currentLevelIndexFromZero);

 private:
  const LevelTables* _tables = nullptr;
  std::unique_ptr<TemplateFilesDownloader> _downloader;
};

}  // namespace GameCore
