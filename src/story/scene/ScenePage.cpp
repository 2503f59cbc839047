/*
 * Takes a scene's resource through its steps: DataManager gets it, the SceneView builds from it,
 * and play starts, after the introductory film if there is one. A failed build deletes the scene's
 * files and leads home. Leave ends in OnClose, which tells DataManager that the scene is closed.
 */
#include "story/scene/ScenePage.h"

#include <filesystem>

#include "engine/scene/Node.h"
#include "kit/story/MainStoryRepository.h"
#include "remote/analytics/ServerLog.h"
#include "story/core/DataManager.h"
#include "story/core/MainStoryLog.h"
#include "story/core/files/PreloadManager.h"
#include "story/entry/MainStorySceneActions.h"
#include "story/scene/SceneReport.h"
#include "uikit/screen/_Global.h"

namespace Story {

void ScenePage::OnCreated() { UiKit::_Global::Init(); }

SceneView& ScenePage::View() const { return *Owner()->Get<SceneView>(); }

bool ScenePage::SetParams(const MainStoryResource::Ptr& resource) {
  _sceneData = resource->Input();
  // Build has already left the page when it returns false, so neither the back action nor the
  // enter event may follow.
  if (!Build(resource)) return false;
  View().SetBackAction(Engine::Bind(this, &ScenePage::OnBackClicked));
  OnDidAppear();
  return true;
}

bool ScenePage::Build(const MainStoryResource::Ptr& resource) {
  const bool isBuilt = MainStoryLog::Guard("RG game init failed.", [&] {
    DataManager::Instance().OnSceneCreate(resource);
    View().Init(resource);
  });
  if (!isBuilt) {
    DropFiles();
    Leave();
    return false;
  }
  // The result of Guard is dropped on purpose: without its film the scene is still playable, and
  // _isHaveVideo then stays false.
  MainStoryLog::Guard("RGVideo: it cannot be set up", [&] { _isHaveVideo = _intro->TrySetVideo(); });
  return true;
}

// The next try fetches and decodes it anew.
void ScenePage::DropFiles() const {
  // With an error code remove does not throw, so one missing file does not keep the others from
  // being deleted.
  std::error_code ignored;
  for (const FileRequest* file : {&_sceneData->Ab, &_sceneData->AbPrefab, &_sceneData->Json}) {
    std::filesystem::remove(file->Path, ignored);
  }
  PreloadManager::Instance().ReleaseCurrentSceneResources();
}

void ScenePage::OnDidAppear() {
  Remote::ServerLog::Log(Remote::Platform::ES, "story_scene_enter", SceneReport::Scene());
  Remote::ServerLog::LogABAppAction("story_scene_enter", 1);
  const Engine::Action start = Bind(&View(), &SceneView::StartPlay);
  // StartPlay is handed to the film as its callback, so play waits for it; without a film it runs
  // at once.
  _isHaveVideo ? _intro->PlayStartVideo(start) : start();
}

// From a finished scene the way leads over its last popup.
void ScenePage::OnBackClicked() {
  if (DataManager::Instance().GetCurrentScene()->Finished()) return;
  App::MainStoryRepository::CoreProvider().PlayClickEffect(App::ClickSource::SceneBack);
  Leave();
}

void ScenePage::Leave() {
  MainStorySceneActions::BackToHomeSceneFromMainStory();
  OnClose();
}

void ScenePage::OnClose() { DataManager::Instance().OnSceneClose(); }

}  // namespace Story
