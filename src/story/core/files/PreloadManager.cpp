/*
 * Decodes the current scene ahead of time and keeps the result for whoever shows it. A preload is
 * tried when a file arrives and when the scene's page closes; it goes through GroupDecoder and
 * comes back in OnDecoded. A resource set from outside takes the same way in, through
 * SetCurrentSceneResources, which also ends the preload under way.
 */
#include "story/core/files/PreloadManager.h"

#include "foundation/threading/ResourcesUtil.h"
#include "kit/story/MainStoryRepository.h"
#include "story/core/DataManager.h"
#include "story/core/MainStoryLog.h"
#include "story/core/StoryEvent.h"
#include "story/core/files/DownloaderItemBuilder.h"

namespace Story {

using App::MainStoryRepository;
using Status = PreloadingManagerStatus;

namespace {

enum LoadingType { ReleasesAtClose = 1, Preloads = 2 };

int GetLoadingType() {
  return MainStoryRepository::ConfigProvider().ClientGameConfigIntValue("story_scene_loading_type", 0);
}

}  // namespace

void PreloadManager::OnCreate() {
  MainStoryRepository::EventApi().Subscribe(StoryEvent::DownloadSuccess,
                                            Bind(this, &PreloadManager::DownLoadSuccessCallback));
}

bool PreloadManager::HasSceneDataPreloaded(const SceneData::Ptr& sceneData) const {
  // Compares the scene pointers, not the ids: a resource made from another SceneData object does
  // not count.
  return sceneData && _currentSceneResources && _currentSceneResources->Input() == sceneData &&
         _currentSceneResources->Ready();
}

void PreloadManager::TryPreloadCurrentScene() {
  if (GetLoadingType() != Preloads || TempDisablePreload) return;
  const SceneData::Ptr scene = DataManager::Instance().GetCurrentScene();
  if (!scene || !DownloaderItemBuilder::HasAllFiles(*scene)) return;
  if (HasSceneDataPreloaded(scene)) {
    _status = Status::Loaded;
    return;
  }
  MainStoryLog::Log("===== PreloadManager begin to preload " + std::to_string(scene->Id()));
  _status = Status::Loading;
  // The local pointer keeps the decoder alive through Start, since OnDecoded may clear _decoder
  // before Start returns.
  const auto decoder = _decoder = std::make_shared<GroupDecoder>(scene);
  decoder->FinishCallback = Bind(this, &PreloadManager::OnDecoded);
  decoder->Start();
}

void PreloadManager::OnDecoded(UiKit::ResultCode, const MainStoryResource::Ptr& resource) {
  // The id is read first because SetCurrentSceneResources lets go of _decoder when it succeeds.
  const std::string id = std::to_string(_decoder->Scene()->Id());
  const bool isTaken = SetCurrentSceneResources(resource);
  if (!isTaken) _status = Status::Failed;
  MainStoryLog::Log("===== PreloadManager preload " + std::string(isTaken ? "succeed " : "failed ") + id);
}

void PreloadManager::DownLoadSuccessCallback() {
  // The event comes for single files, so it may arrive many times for one scene. After Failed or
  // Unloaded, a further file starts another try.
  if (_status == Status::Loading || _status == Status::Loaded) return;
  TryPreloadCurrentScene();
}

bool PreloadManager::SetCurrentSceneResources(const MainStoryResource::Ptr& resource) {
  if (!resource || !resource->Ready()) return false;
  _decoder = nullptr;  // a preload that is still under way would come too late, and take this one's place
  _currentSceneResources = resource;
  _status = Status::Loaded;
  return true;
}

void PreloadManager::ReleaseCurrentSceneResources() {
  _currentSceneResources = nullptr;
  _status = Status::Unloaded;
}

void PreloadManager::UnloadCurrentSceneResourcesIfNeeded() {
  const bool isOver = _currentSceneResources && _currentSceneResources->Input()->Finished();
  // An unfinished scene is kept unless the setting is 1. With 2, TryPreloadCurrentScene below then
  // finds it ready and only sets the status.
  if (isOver || GetLoadingType() == ReleasesAtClose) ReleaseCurrentSceneResources();
  Foundation::ResourcesUtil::UnloadUnusedAsset();
  // Comes after the release, so that a finished scene makes room before the current one is
  // decoded.
  TryPreloadCurrentScene();
}

}  // namespace Story
