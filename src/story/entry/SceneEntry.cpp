/*
 * Takes the player into one scene at a time through a chain of callbacks: download, decode, load,
 * then the report to the caller. The caller's steps and the two flags are static, so every stage
 * shares them, and both Finish and Stop empty them for the next run.
 */
#include "story/entry/SceneEntry.h"

#include <utility>

#include "kit/story/MainStoryRepository.h"
#include "story/core/MainStoryLog.h"
#include "story/entry/MainStorySceneActions.h"

namespace Story {

using App::MainStoryRepository;

void SceneEntry::Start(const SceneData::Ptr& scene, SceneEntrySteps steps) {
  // Sets the flag and tests its old value in one go. A second caller is dropped and its Finished
  // is not called.
  if (std::exchange(_isRunning, true)) return;
  MainStoryLog::Log("RGLoading>>> [StartLoading]");
  _steps = std::move(steps);
  LoadHelper::DownloadSceneData(scene, _steps.FakeProgress, _steps.Progress, [scene](bool isSuccess) {
    isSuccess ? LoadHelper::DecodeSceneData(scene, &SceneEntry::OnDecoded) : Finish(false);
  });
}

void SceneEntry::Stop() {
  // Once the load has begun the call is ignored, and Finished still comes from OnSceneLoaded.
  if (!_isRunning || _isOpening) return;
  LoadHelper::StopLoadingAndDecoding();
  _steps = {};
  _isRunning = false;
}

void SceneEntry::OnDecoded(UiKit::ResultCode, const MainStoryResource::Ptr& resource) {
  if (!resource || !resource->Ready()) {
    MainStoryLog::LogFatal("Scene Resource Not Ready");
    return Finish(false);
  }
  _isOpening = true;
  MainStoryRepository::CoreProvider().ShowClickMask(true);
  SceneLoadingHandle handle = _steps.Opening();
  handle.FinishedCallback = &SceneEntry::OnSceneLoaded;
  LoadHelper::LoadScene(resource, handle);
}

void SceneEntry::OnSceneLoaded() {
  MainStoryRepository::CoreProvider().ShowClickMask(false);
  _isOpening = false;
  Finish(MainStorySceneActions::IsOpen());  // not when its page could not be built
}

void SceneEntry::Finish(bool isOpen) {
  // The steps are taken out and the flag is cleared before the call, so Finished may itself start
  // another entry.
  const SceneEntrySteps steps = std::exchange(_steps, {});
  _isRunning = false;
  steps.Finished(isOpen);
}

}  // namespace Story
