#pragma once

#include <memory>

#include "foundation/pattern/Singleton.h"
#include "story/core/files/GroupDecoder.h"

namespace Story {

enum class PreloadingManagerStatus { Default = 0, Loading = 1, Loaded = 2, Failed = 3, Unloaded = 4 };

// Holds the one decoded scene that the story shows or will show next. The setting "story_scene_loading_type" says
// whether it is decoded before the player asks for it (2), and whether it is let go of when its page closes (1).
class PreloadManager : public Foundation::Singleton<PreloadManager>, public Engine::Tracked {
 public:
  static inline bool TempDisablePreload = false;  // while the player waits for a scene's files

  PreloadingManagerStatus Status() const { return _status; }
  const MainStoryResource::Ptr& GetCurrentSceneResource() const { return _currentSceneResources; }  // null: none
  bool HasSceneDataPreloaded(const SceneData::Ptr& sceneData) const;

  void TryPreloadCurrentScene();
  // What the player enters; false, and nothing happens, when it is not ready.
  bool SetCurrentSceneResources(const MainStoryResource::Ptr& resource);
  void ReleaseCurrentSceneResources();
  void UnloadCurrentSceneResourcesIfNeeded();  // the scene's page has closed

 protected:
  void OnCreate() override;

 private:
  void DownLoadSuccessCallback();
  void OnDecoded(UiKit::ResultCode code, const MainStoryResource::Ptr& resource);

  PreloadingManagerStatus _status = PreloadingManagerStatus::Default;
  MainStoryResource::Ptr _currentSceneResources;
  std::shared_ptr<GroupDecoder> _decoder;  // of the preload
};

}  // namespace Story
