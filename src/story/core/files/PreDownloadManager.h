#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "foundation/pattern/Singleton.h"
#include "story/core/files/DownloaderItemBuilder.h"

namespace Story {

// Fetches what the player will need next while he does something else.
class PreDownloadManager : public Foundation::Singleton<PreDownloadManager>, public Engine::Tracked {
 public:
  void PreDownloadWhenColdStart();  // the current scene and the next one
  void DownloadNextSceneData();
  // The next scene's pictures that stand behind the home page and the levels, where they neither ship nor are there.
  static std::vector<std::string> GetNeedDownloadPicList();
  void PreDownloadEntrance();  // the home page's icons for the first, the current and the next scene

 private:
  void DownloadStoryFiles(const std::vector<SceneData::Ptr>& scenes);
  void DownloadSuccess();
  void DownloadFail(const std::string& failReason);

  // One run at a time; another one takes its place.
  UiKit::GroupFileDownloader _groupFileDownloader{Bind(this, &PreDownloadManager::DownloadSuccess),
                                                  Bind(this, &PreDownloadManager::DownloadFail), nullptr};
  std::map<int, std::unique_ptr<UiKit::GroupFileDownloader>> _entrances;  // by the scene's id
};

}  // namespace Story
