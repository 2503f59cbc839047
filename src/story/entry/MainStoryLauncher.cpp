/*
 * Takes over once the story's scene has started: it fetches the resource that LoadHelper left in
 * PreloadManager and gives it to the page. Without a ready resource it turns back to the home
 * scene.
 */
#include "story/entry/MainStoryLauncher.h"

#include "foundation/threading/CoroutineUtil.h"
#include "kit/story/IEventApi.h"
#include "story/core/StoryEvent.h"
#include "story/core/files/PreloadManager.h"
#include "story/entry/MainStorySceneActions.h"

namespace Story {

void MainStoryLauncher::OnStart() {
  const MainStoryResource::Ptr resource = PreloadManager::Instance().GetCurrentSceneResource();
  const bool isReady = resource && resource->Ready();
  isReady ? ShowGamePage(resource) : MainStorySceneActions::BackToHomeSceneFromMainStory();
}

void MainStoryLauncher::ShowGamePage(const MainStoryResource::Ptr& resource) {
  if (!Game->SetParams(resource)) return;  // the player is on the way home already
  const Engine::Action activeCamera = Bind(this, &MainStoryLauncher::ActiveCamera);
  // With a video the event comes a tenth of a second later. When the scene came through LoadScene,
  // this event is what switches the home scene off, so until then it stays on underneath.
  Game->IsHaveVideo() ? Foundation::CoroutineUtil::DispatchAfter(0.1f, activeCamera) : activeCamera();
}

void MainStoryLauncher::ActiveCamera() { App::IEventApi::Current().Raise(StoryEvent::SceneCameraActive); }

void MainStoryLauncher::Describe(Engine::TypeBuilder<MainStoryLauncher>& type) {
  type.Members<&MainStoryLauncher::Game>();
}

}  // namespace Story
