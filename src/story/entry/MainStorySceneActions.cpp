/*
 * Loads the story's scene on top of the home scene and later takes it off again. LoadScene loads
 * it held back while a routine moves the progress bar; once released, it becomes active, and the
 * camera event then switches the home scene's objects off. GotoMainStoryScene does this in one go.
 * The way back switches on just the objects that were remembered as switched off.
 */
#include "story/entry/MainStorySceneActions.h"

#include "foundation/threading/CoroutineUtil.h"
#include "kit/scenes/SceneActions.h"
#include "kit/story/MainStoryRepository.h"
#include "story/core/DataManager.h"
#include "story/core/StoryEvent.h"

namespace Story {

using App::MainStoryRepository;
using Engine::SceneLoader;

void MainStorySceneActions::LoadScene(const SceneLoadingHandle& handle) {
  const auto load = SceneLoader::LoadLater(MainStorySceneName, Engine::SceneMode::OnTop);
  load->SetHeld(true);
  load->Done.Add(&MainStorySceneActions::GameSceneLoaded);
  static const Engine::Action disablePreScene = &MainStorySceneActions::DisablePreScene;
  // Taking the subscription off first keeps it single however often a scene is loaded; the static
  // keeps one and the same action for both calls.
  MainStoryRepository::EventApi().UnSubscribe(StoryEvent::SceneCameraActive, disablePreScene);
  MainStoryRepository::EventApi().Subscribe(StoryEvent::SceneCameraActive, disablePreScene);
  Foundation::CoroutineUtil::StartCoroutine(Handle(load, handle));
}

Engine::Routine MainStorySceneActions::Handle(std::shared_ptr<Engine::SceneStep> load, SceneLoadingHandle handle) {
  const float way = handle.TargetProgress - handle.StartProgress;
  while (load->Progress() < MainStoryLoadingThreshold) {
    handle.ProgressCallback(handle.StartProgress + way * load->Progress());
    co_await Engine::NextFrame();
  }
  // From 347.4 towards 386 this gives 382.14, as nine tenths of the remaining 38.6 are added.
  const float loaded = handle.StartProgress + way * MainStoryLoadingThreshold;
  handle.ProgressCallback(loaded);
  // Waits at least one frame, then for as long as the curtain needs.
  do {
    co_await Engine::NextFrame();
  } while (NeedWaiting);

  load->SetHeld(false);
  // In that example part goes from 0.99 to 1.09 in a single step; LoadScript cuts the width at the
  // full bar.
  for (float part = loaded / handle.TargetProgress; part < 1;) {
    part += 0.1f;
    handle.ProgressCallback(part * handle.TargetProgress);
    co_await Engine::NextFrame();
  }
  co_await Engine::Seconds(0.5);
  co_await Engine::NextFrame();
  handle.FinishedCallback();
}

void MainStorySceneActions::GotoMainStoryScene() {
  Engine::Scene* story = SceneLoader::Load(MainStorySceneName, Engine::SceneMode::OnTop);
  if (!story) return;
  // Must come before DisablePreScene, which does nothing unless the story is the active scene.
  SceneLoader::SetActive(story);
  DisablePreScene();
  MainStoryRepository::CoreProvider().ToggleBgm(false);
}

void MainStorySceneActions::GameSceneLoaded() {
  if (Engine::Scene* story = SceneLoader::Find(MainStorySceneName)) SceneLoader::SetActive(story);
}

bool MainStorySceneActions::IsOpen() {
  const Engine::Scene* active = SceneLoader::Active();
  return active && active->Name() == MainStorySceneName;
}

void MainStorySceneActions::DisablePreScene() {
  const Engine::Scene* home = SceneLoader::Find(App::SceneActions::HomeSceneName);
  if (!home || !IsOpen()) return;
  for (Engine::Node* root : home->Roots()) {
    // Objects that were off already are not remembered, so the way back does not switch them on.
    if (!root->IsActive()) continue;
    _switchedOff.emplace_back(root);
    root->SetActive(false);
  }
}

void MainStorySceneActions::BackToHomeSceneFromMainStory() {
  if (Engine::Scene* story = SceneLoader::Find(MainStorySceneName)) {
    SceneLoader::UnloadLater(story);
    // The unloading comes later, so the objects are hidden now. The loop walks a copy, as the
    // scene's own list could change meanwhile.
    for (Engine::Node* root : std::vector<Engine::Node*>(story->Roots())) root->SetActive(false);
  }
  DataManager::Instance().OnSceneClose();
  if (Engine::Scene* home = SceneLoader::Find(App::SceneActions::HomeSceneName)) SceneLoader::SetActive(home);
  // The list is emptied first, so the next visit starts with none; a reference whose object is
  // gone is skipped.
  for (const auto& root : std::exchange(_switchedOff, {})) {
    if (root) root->SetActive(true);
  }
  MainStoryRepository::CoreProvider().ToggleBgm(true);
}

}  // namespace Story
