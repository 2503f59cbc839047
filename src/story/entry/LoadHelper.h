#pragma once

#include <memory>

#include "story/core/files/GroupDecoder.h"
#include "story/entry/SceneLoadingHandle.h"
#include "uikit/download/GroupFileDownloader.h"

namespace Story {

// The steps that lead into a scene: its files are fetched and decoded, then the story's scene is loaded, which shows
// them. One scene at a time: whoever enters one sees to it.
class LoadHelper {
 public:
  using Percent = Engine::Delegate<void(int)>;
  using Downloaded = Engine::Delegate<void(bool isSuccess)>;
  using Decoded = GroupDecoder::Finished;

  // Fetches what is missing. fakeProgressUpdate: told 30 when nothing is.
  static void DownloadSceneData(const SceneData::Ptr& scene, const Percent& fakeProgressUpdate,
                                const Percent& progressUpdate, const Downloaded& finished);
  // Answers at once when the scene was decoded ahead.
  static void DecodeSceneData(const SceneData::Ptr& scene, const Decoded& callback);
  // Ends both without a word. A scene that was decoded already stays.
  static void StopLoadingAndDecoding();

  static void LoadScene(const MainStoryResource::Ptr& resource, const SceneLoadingHandle& handle);
  static void GotoScene(const MainStoryResource::Ptr& resource);  // at once

  // Whether the layout that was fetched belongs to another number of items than the player's progress. A layout that
  // cannot be read is deleted.
  static bool IsPointChange(const SceneData& scene);
  static void DeleteFileIfNeeded(const SceneData& scene);  // all of them, when that is so

 private:
  static inline std::unique_ptr<UiKit::GroupFileDownloader> _groupFileDownloader;
  static inline std::shared_ptr<GroupDecoder> _rgGroupDecoder;
};

}  // namespace Story
