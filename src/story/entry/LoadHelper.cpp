/*
 * Carries a scene from its files to the screen: download, decode, then hand the resource to
 * PreloadManager and open the story's scene. The running downloader and decoder are held in
 * statics, so that they outlive the call that began them and can be stopped from elsewhere. A flag
 * in PreloadManager is raised for the download and lowered when decoding ends or the way in is
 * broken off.
 */
#include "story/entry/LoadHelper.h"

#include <algorithm>
#include <filesystem>

#include "story/core/DataManager.h"
#include "story/core/MainStoryLog.h"
#include "story/core/StoryUtils.h"
#include "story/core/files/DownloaderItemBuilder.h"
#include "story/core/files/PreloadManager.h"
#include "story/entry/MainStorySceneActions.h"

namespace Story {

void LoadHelper::DownloadSceneData(const SceneData::Ptr& scene, const Percent& fakeProgressUpdate,
                                   const Percent& progressUpdate, const Downloaded& finished) {
  if (DownloaderItemBuilder::HasAllFiles(*scene)) {
    fakeProgressUpdate(30);
    return finished(true);
  }
  // Success leaves this set, since decoding is to follow; a failed download, the end of decoding
  // or StopLoadingAndDecoding clears it. Whoever gets true must therefore go on to one of these
  // two.
  PreloadManager::TempDisablePreload = true;
  const auto succeed = [finished] {
    MainStoryLog::Log("RGLoading>>> [Download] Over success");
    finished(true);
  };
  const Engine::Action fail = [finished] {
    PreloadManager::TempDisablePreload = false;
    MainStoryLog::Log("RGLoading>>> [Download] Over failed");
    finished(false);
  };
  _groupFileDownloader = std::make_unique<UiKit::GroupFileDownloader>(succeed, fail, progressUpdate);
  for (const auto& item : DownloaderItemBuilder::BuildItems(*scene)) _groupFileDownloader->AddItem(item);
  _groupFileDownloader->StartDownload();
}

void LoadHelper::DecodeSceneData(const SceneData::Ptr& scene, const Decoded& callback) {
  auto& preload = PreloadManager::Instance();
  if (preload.HasSceneDataPreloaded(scene)) {
    MainStoryLog::Log("RGLoading>>> [Decode] by preload");
    PreloadManager::TempDisablePreload = false;
    return callback(UiKit::ResultCode::Ok, MainStoryResource::Ptr(preload.GetCurrentSceneResource()));
  }
  const auto decoder = _rgGroupDecoder = std::make_shared<GroupDecoder>(scene);
  decoder->FinishCallback = [callback](UiKit::ResultCode code, const MainStoryResource::Ptr& resource) {
    MainStoryLog::Log("RGLoading>>> [Decode] Over");
    callback(code, resource);
    // The callback has run by now, so it still finds the flag set.
    PreloadManager::TempDisablePreload = false;
  };
  decoder->Start();
}

void LoadHelper::StopLoadingAndDecoding() {
  // Either may be null, as the way in can end before its step began or skip the download when no
  // file is missing.
  if (_groupFileDownloader) _groupFileDownloader->DestroyDownloadManager();
  if (_rgGroupDecoder) _rgGroupDecoder->Cancel();
  PreloadManager::TempDisablePreload = false;  // nobody will tell of an end any more
}

void LoadHelper::LoadScene(const MainStoryResource::Ptr& resource, const SceneLoadingHandle& handle) {
  // Set before the load begins, because MainStoryLauncher asks PreloadManager for it when the
  // story's scene starts.
  PreloadManager::Instance().SetCurrentSceneResources(resource);
  MainStorySceneActions::LoadScene(handle);
}

void LoadHelper::GotoScene(const MainStoryResource::Ptr& resource) {
  PreloadManager::Instance().SetCurrentSceneResources(resource);
  MainStorySceneActions::GotoMainStoryScene();
}

bool LoadHelper::IsPointChange(const SceneData& scene) {
  constexpr int LayersOfItem = 4;
  if (!scene.Json.Exists()) return false;
  size_t layers = 0;
  try {
    layers = ObjectRawDataList::Read(scene.Json.Path).RawDataArray.size();
  } catch (const std::exception&) {
    // The count stays 0, which answers false below: an unreadable layout is no proof of a change.
    std::error_code ignored;
    std::filesystem::remove(scene.Json.Path, ignored);
  }
  const auto& progress = DataManager::Instance().FerruleData().ProgressData();
  if (layers == 0 || !progress) return false;
  const auto stored = std::ranges::find(*progress, scene.Id(), &StoryProgressData::Id);
  // A layout has four entries for each item: 80 entries fit 20 stored points, while 21 points
  // would need 84 and count as a change. A scene without stored progress has nothing to compare
  // and gives false.
  return stored != progress->end() && stored->Points.size() * LayersOfItem != layers;
}

void LoadHelper::DeleteFileIfNeeded(const SceneData& scene) {
  if (IsPointChange(scene)) StoryUtils::DeleteDiscardRes(scene);
}

}  // namespace Story
