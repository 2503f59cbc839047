/*
 * Works out which files the coming scenes lack and downloads them in groups. Scene files and
 * backgrounds share one group, which a new run takes over, while entrance icons have a group for
 * each scene id. Both rely on DownloaderItemBuilder to leave out what is there already.
 */
#include "story/core/files/PreDownloadManager.h"

#include "kit/background/StoryBgPathHelper.h"
#include "story/core/DataManager.h"
#include "story/core/MainStoryLog.h"

namespace Story {

using App::StoryBgPathHelper;

std::vector<std::string> PreDownloadManager::GetNeedDownloadPicList() {
  std::vector<std::string> pictures;
  const SceneData::Ptr next = DataManager::Instance().GetNextScene();
  if (!next) return pictures;
  for (const std::string& name : {next->SceneRawMeta().HomeBg, next->SceneRawMeta().GameBg}) {
    std::string picture = StoryBgPathHelper::PictureOf(name);
    if (StoryBgPathHelper::NeedDownload(picture)) pictures.push_back(std::move(picture));
  }
  return pictures;
}

void PreDownloadManager::PreDownloadWhenColdStart() {
  const DataManager& data = DataManager::Instance();
  // Either scene may be null; DownloadStoryFiles passes over those.
  DownloadStoryFiles({data.GetCurrentScene(), data.GetNextScene()});
}

void PreDownloadManager::DownloadNextSceneData() {
  if (const SceneData::Ptr next = DataManager::Instance().GetNextScene()) DownloadStoryFiles({next});
}

void PreDownloadManager::PreDownloadEntrance() {
  const DataManager& data = DataManager::Instance();
  // The three may name the same scene. The second time round, its group is found Loading and is
  // left alone.
  for (const SceneData::Ptr& scene :
       {data.GetSceneMetaBySceneID(DataManager::DefaultSceneID), data.GetCurrentScene(), data.GetNextScene()}) {
    if (!scene) continue;
    auto& group = _entrances[scene->Id()];
    // Replacing a group destroys it, so one that is still loading is kept. One that has ended is
    // built anew, which gives a failed icon another try.
    if (group && group->Status() == UiKit::DownloadStatus::Loading) continue;
    // Null when the icon is there already; the map then keeps an empty entry for the scene.
    group = DownloaderItemBuilder::BuildEntranceItems(*scene);
    if (group) group->StartDownload();
  }
}

void PreDownloadManager::DownloadStoryFiles(const std::vector<SceneData::Ptr>& scenes) {
  const std::string about = "===== MainStoryPreDownloadHelper ";
  DownloaderItemBuilder::Items items;
  const auto add = [&](const char* what, const SceneData& scene, const DownloaderItemBuilder::Items& missing) {
    for (const auto& item : missing) {
      MainStoryLog::Log(about + what + "sceneID: " + std::to_string(scene.Id()) + " url: " + item->Url() +
                        " des: " + item->FileDownloader->Des());
      items.push_back(item);
    }
  };
  // Backgrounds belong to the next scene whatever scenes were passed in, and they are added ahead
  // of the scene files.
  DownloaderItemBuilder::Items backgrounds;
  for (const std::string& picture : GetNeedDownloadPicList()) {
    backgrounds.push_back(DownloaderItemBuilder::BuildBgDownloadItem(StoryBgPathHelper::DownloadUrl(picture),
                                                                     StoryBgPathHelper::GetFullDiskPath(picture)));
  }
  // The next scene can be dereferenced here: without one, GetNeedDownloadPicList returns an empty
  // list and so there are no backgrounds.
  if (!backgrounds.empty()) add("need download bg ", *DataManager::Instance().GetNextScene(), backgrounds);
  for (const SceneData::Ptr& scene : scenes) {
    if (scene) add("need download ", *scene, DownloaderItemBuilder::BuildItems(*scene));
  }
  // Returning before the group is touched leaves an earlier run as it is when nothing new is
  // needed.
  if (items.empty()) return MainStoryLog::Log(about + "no files need be download");

  // The earlier run is dropped first, so that the group holds only the items of this one.
  _groupFileDownloader.DestroyDownloadManager();
  for (const auto& item : items) _groupFileDownloader.AddItem(item);
  _groupFileDownloader.StartDownload();
}

void PreDownloadManager::DownloadSuccess() { MainStoryLog::Log("===== MainStoryPreDownloadHelper Download Success"); }

void PreDownloadManager::DownloadFail(const std::string& failReason) {
  MainStoryLog::Log("===== MainStoryPreDownloadHelper Download Fail reason: " + failReason);
}

}  // namespace Story
