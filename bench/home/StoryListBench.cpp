// Opening the list of the story's scenes for a player who is at the last one.

#include <benchmark/benchmark.h>

#include "OpenHome.h"
#include "engine/base/FrameLoop.h"
#include "framework/popup/PopupManager.h"
#include "kit/features/IStoryFeatures.h"
#include "player/Ferrule.h"
#include "story/core/DataManager.h"

using Engine::FrameLoop;

namespace {

void OpenStoryList(benchmark::State& state) {
  OpenHome();
  Player::Ferrule::RootAttr().level.current_level = 300;
  auto& story = Story::DataManager::Instance();
  for (const auto& scene : story.SceneMetas()) {
    if (scene == story.SceneMetas().back()) continue;
    for (Story::SceneActionData& item : scene->components) item.FinishComponent();
  }
  // Saved before loading, because LoadData would otherwise read the progress from before the
  // scenes were finished.
  story.SaveProgress();
  story.LoadData();
  for (auto _ : state) {
    // The opening and its first frame are timed. Closing the popup and the half second after it
    // are not, so the next opening does not meet the remains of this one.
    App::IStoryFeatures::Current().ShowSceneListPopup({}, {});
    FrameLoop::Instance().Step(1.0 / 60);
    state.PauseTiming();
    Framework::PopupManager::Instance().PopAll();
    FrameLoop::Instance().StepFor(0.5);
    state.ResumeTiming();
  }
}
BENCHMARK(OpenStoryList)->Unit(benchmark::kMillisecond);

}  // namespace
