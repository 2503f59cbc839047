/*
 * Keeps one loaded bundle per scene id for the home page's pictures. A request passes through the
 * loader map while it runs and ends in the template map, which later lookups read. A bundle that
 * fails to load has its file deleted, and the caller is told either way once the load has ended.
 */
#include "story/entry/home/IconDecoder.h"

#include <filesystem>

#include "story/core/MainStoryLog.h"
#include "story/core/files/PreDownloadManager.h"

namespace Story {

Bundle::Ptr IconDecoder::GetTemplate(int sceneId) const {
  const auto found = _templateDic.find(sceneId);
  return found == _templateDic.end() ? nullptr : found->second;
}

void IconDecoder::DecodeAndLoadIcon(const SceneData& scene, const Engine::Action& answered) {
  const int id = scene.Id();
  // A second request for the same id is dropped together with its action, so a caller that needs
  // the picture has to look it up with GetTemplate.
  if (_templateDic.contains(id) || IsDecoding(id)) return;
  const std::string path = scene.SmallIcon.Path;
  if (!scene.SmallIcon.Exists()) {
    return MainStoryLog::Log("RescueGameFloatingWindow Icon path: " + path + " doesn't Exists !");
  }
  MainStoryLog::Log("-->> rescue game-" + std::to_string(id) + " at:\n " + path);
  _decodingIcons[id].Start(path, id, Bind(this, [this, id, path, answered](const Bundle::Ptr& bundle) {
                             _decodingIcons.erase(id);
                             if (bundle && bundle->Template) {
                               _templateDic[id] = bundle;
                             } else {
                               MainStoryLog::Log("-->> rescue game Icon failed to load ab");
                               std::error_code ignored;
                               std::filesystem::remove(path, ignored);
                               // Once, since what the server has may be damaged too.
                               if (_fetchedAnew.insert(id).second) PreDownloadManager::Instance().PreDownloadEntrance();
                             }
                             answered();
                           }));
}

}  // namespace Story
