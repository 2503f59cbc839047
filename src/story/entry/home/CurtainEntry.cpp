/*
 * Handles the tap on the story's entrance: it opens the scene list or enters the current scene
 * through SceneEntry. A scene that is not preloaded gets a curtain and a time limit. Success,
 * failure and timeout meet in OnFinished, and the message about the connection waits until the
 * curtain has closed. NeedWaiting is raised while the curtain is still on its way up.
 */
#include "story/entry/home/CurtainEntry.h"

#include <algorithm>

#include "foundation/threading/CoroutineUtil.h"
#include "kit/story/MainStoryRepository.h"
#include "remote/analytics/ServerLog.h"
#include "story/core/DataManager.h"
#include "story/core/files/PreloadManager.h"
#include "story/entry/CurtainLoadingPopup.h"
#include "story/entry/MainStorySceneActions.h"
#include "story/entry/SceneEntry.h"
#include "story/entry/SceneNoInternetPopup.h"
#include "story/entry/list/SceneListPopup.h"

namespace Story {

using App::MainStoryRepository;
using Foundation::CoroutineUtil;

bool CurtainEntry::OnEntranceTapped() {
  DataManager& data = DataManager::Instance();
  MainStoryRepository::CoreProvider().PlayClickEffect(App::ClickSource::Entrance);
  if (!data.ConfigSwitch()) return false;
  Remote::ServerLog::Log(Remote::Platform::ES, "story_home_entrance_click",
                         {{"story_current_scene", data.GetCurrentScene()->Id()}});
  // With the list switched off, the tap leads straight into the current scene.
  if (!MainStoryRepository::ConfigProvider().ClientGameConfigBoolValue("story_scene_list_switch", false)) {
    return LoadingAndDecode();
  }
  data.MainStoryProvider().Show<SceneListPopup>(
      std::make_shared<SceneListPopupParam>(SceneListPopupParam{.IsClickShow = true}));
  return true;
}

bool CurtainEntry::LoadingAndDecode() {
  const SceneData::Ptr scene = DataManager::Instance().GetCurrentScene();
  if (scene->Finished()) return false;
  // The tap counts as handled while an entry is running. This check also comes before the deletion
  // below, so the files of a running entry are not touched.
  if (SceneEntry::IsRunning()) return true;
  LoadHelper::DeleteFileIfNeeded(*scene);
  Instance().TryToShowStoryScene(scene);
  return true;
}

void CurtainEntry::TryToShowStoryScene(const SceneData::Ptr& scene) {
  _needShowNoNetWorkPopUp = false;
  // A preloaded scene skips the whole block, so it has neither a curtain nor a time limit.
  if (!PreloadManager::Instance().HasSceneDataPreloaded(scene)) {
    _isCurtainOpen = true;
    // Raised before the curtain is shown, since OnCurtainUp is what clears it again.
    MainStorySceneActions::NeedWaiting = true;
    CurtainLoadingPopup::Show(Bind(this, &CurtainEntry::OnCurtainUp), Bind(this, &CurtainEntry::LoadingPopupClosed));
    const int timeout =
        MainStoryRepository::ConfigProvider().ClientGameConfigIntValue("story_scene_loading_timeout", 10);
    // The limit is never below 3 seconds: a setting of 1 gives 3, while the default of 10 stays
    // 10.
    CoroutineUtil::DispatchAfter(static_cast<float>(std::max(timeout, 3)), Bind(this, &CurtainEntry::OverTime));
  }
  SceneEntry::Start(
      scene, {.Opening = Bind(this, &CurtainEntry::OnOpening), .Finished = Bind(this, &CurtainEntry::OnFinished)});
}

void CurtainEntry::OnCurtainUp() { MainStorySceneActions::NeedWaiting = false; }

SceneLoadingHandle CurtainEntry::OnOpening() {
  // From here on SceneEntry::Stop does nothing, so the timeout must not fire any more and report a
  // failure for a scene that still opens.
  CoroutineUtil::CancelDispatch(Bind(this, &CurtainEntry::OverTime));
  return {.ProgressCallback = Bind(this, &CurtainEntry::OnLoadProgress)};
}

// The last step follows when the scene takes its place, which is not before the curtain is up.
void CurtainEntry::OnLoadProgress(float progress) {
  const bool isTakingPlace = progress > MainStorySceneActions::MainStoryLoadingThreshold;
  if (isTakingPlace && _isCurtainOpen) CurtainLoadingPopup::ClosePopup();
}

void CurtainEntry::OverTime() {
  // Stop drops the steps without calling Finished, so the failure is reported by hand in the next
  // line.
  SceneEntry::Stop();
  OnFinished(false);
}

void CurtainEntry::OnFinished(bool isOpen) {
  CoroutineUtil::CancelDispatch(Bind(this, &CurtainEntry::OverTime));
  // Needed here as well, because a failure can come before the curtain is up, and the flag would
  // otherwise stay raised.
  MainStorySceneActions::NeedWaiting = false;
  if (isOpen) return;
  _needShowNoNetWorkPopUp = true;
  // The flag above is set first because LoadingPopupClosed reads it. With a curtain that method
  // runs as its closing callback; without one it is called directly.
  _isCurtainOpen ? CurtainLoadingPopup::ClosePopup() : LoadingPopupClosed();
}

void CurtainEntry::LoadingPopupClosed() {
  _isCurtainOpen = false;
  if (_needShowNoNetWorkPopUp) DataManager::Instance().MainStoryProvider().Show<SceneNoInternetPopup>();
}

}  // namespace Story
