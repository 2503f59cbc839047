/*
 * Drives the progress bar of an entry into a scene. StartLoading shows the bar and gives
 * SceneEntry the callbacks that resize it; at the opening, OnOpening hands the bar's present and
 * full width to the scene load, which fills the rest. A flag tells whether switching the bar off
 * must still stop the entry.
 */
#include "story/entry/LoadScript.h"

#include <algorithm>
#include <utility>

#include "engine/scene/Node.h"
#include "story/core/MainStoryLog.h"

namespace Story {

using Engine::Bind;

void LoadScript::StartLoading(const SceneData::Ptr& scene, const Finished& finishedCallback) {
  // The callback is not told of a start that is refused here.
  if (SceneEntry::IsRunning()) return;
  _isRgSceneLoading = true;
  Owner()->SetActive(true);
  UpdateProgressSize(0);
  SceneEntry::Start(scene, {.FakeProgress = Bind(this, &LoadScript::OnFakeProgressUpdated),
                            .Progress = Bind(this, &LoadScript::OnProgressUpdate),
                            .Opening = Bind(this, &LoadScript::OnOpening),
                            .Finished = Bind(this, [this, finishedCallback](bool isOpen) {
                              // Cleared before the bar goes off, or OnDisabled would stop an entry
                              // that has just ended.
                              _isRgSceneLoading = false;
                              Owner()->SetActive(false);
                              finishedCallback(isOpen);
                            })});
}

void LoadScript::OnFakeProgressUpdated(int progressNum) {
  const Engine::Vec2 size{DefaultProgressValue.X * static_cast<float>(progressNum) / 100, DefaultProgressValue.Y};
  _growing = Engine::Tween::Resize(*_progress, size, 0.09f);
}

// The last tenth belongs to the load of the scene.
void LoadScript::OnProgressUpdate(int progressNum) {
  // At 90 the bar is 347.4 of 386 wide; higher numbers are dropped.
  if (progressNum <= 90) UpdateProgressSize(DefaultProgressValue.X * static_cast<float>(progressNum) / 100);
}

void LoadScript::UpdateProgressSize(float sizeX) {
  MainStoryLog::Log("RGLoading>>> [Progress] " + std::to_string(sizeX / DefaultProgressValue.X));
  // A tween still running would go on resizing the bar against the width set here.
  _growing.Kill();
  _progress->SetSize({std::min(sizeX, DefaultProgressValue.X), DefaultProgressValue.Y});
}

SceneLoadingHandle LoadScript::OnOpening() {
  _isRgSceneLoading = false;
  return {.StartProgress = _progress->Size().X,
          .TargetProgress = DefaultProgressValue.X,
          .ProgressCallback = Bind(this, &LoadScript::UpdateProgressSize)};
}

void LoadScript::OnDisabled() {
  if (std::exchange(_isRgSceneLoading, false)) SceneEntry::Stop();
}

}  // namespace Story
