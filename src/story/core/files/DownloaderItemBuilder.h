#pragma once

#include <memory>
#include <vector>

#include "story/core/SceneData.h"
#include "uikit/download/GroupFileDownloader.h"

namespace Story {

// What is missing of a scene's files, as items of a group download.
class DownloaderItemBuilder {
 public:
  using Item = UiKit::GroupFileDownloader::Item;
  using Items = std::vector<Item>;

  // All that is needed to open it.
  static bool HasAllFiles(const SceneData& sceneData);
  // Each that arrives raises StoryEvent::DownloadSuccess.
  static Items BuildItems(const SceneData& sceneData);

  // The icon for the home page, in a group of its own that raises StoryEvent::EntranceDownloadSuccess. Null when it is
  // there already.
  static std::unique_ptr<UiKit::GroupFileDownloader> BuildEntranceItems(const SceneData& sceneData);

  // A picture behind the home page or the levels. Null when it is there already.
  static Item BuildBgDownloadItem(const std::string& url, const std::string& path);
};

}  // namespace Story
