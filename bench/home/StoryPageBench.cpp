// A frame of the first scene's page, as it ships, with its bubbles, effects and character.

#include <benchmark/benchmark.h>

#include <chrono>
#include <thread>

#include "OpenHome.h"
#include "engine/base/FrameLoop.h"
#include "story/core/DataManager.h"
#include "story/entry/LoadHelper.h"
#include "story/entry/MainStorySceneActions.h"

using Engine::FrameLoop;
using Story::LoadHelper;

namespace {

// The files are copied and decoded beside the main thread.
Story::MainStoryResource::Ptr FirstScene() {
  const auto scene = Story::DataManager::Instance().GetCurrentScene();
  Story::MainStoryResource::Ptr decoded;
  LoadHelper::DownloadSceneData(
      scene, [](int) {}, [](int) {},
      [&](bool) {
        LoadHelper::DecodeSceneData(scene, [&](UiKit::ResultCode, const auto& resource) { decoded = resource; });
      });
  while (!decoded) {
    FrameLoop::Instance().Step(0.001);
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }
  return decoded;
}

void StoryPageFrame(benchmark::State& state) {
  OpenHome();
  LoadHelper::GotoScene(FirstScene());
  FrameLoop::Instance().StepFor(8);  // its film is over
  for (auto _ : state) FrameLoop::Instance().Step(1.0 / 60);
  Story::MainStorySceneActions::BackToHomeSceneFromMainStory();
  FrameLoop::Instance().StepFor(1);
}
BENCHMARK(StoryPageFrame)->Unit(benchmark::kMicrosecond);

}  // namespace
