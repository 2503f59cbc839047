// The film that introduces the first scene, played in real time. The time is what the main thread works in the longest
// frame.

#include <benchmark/benchmark.h>

#include <filesystem>
#include <thread>

#include "WorkSeconds.h"
#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/SharedHeap.h"
#include "engine/draw/Graphics.h"
#include "engine/scene/Node.h"
#include "engine/template/ComponentTypes.h"
#include "engine/video/VideoPlayer.h"
#include "story/core/files/StoryVideo.h"

namespace {

// In seconds. It is both the time that the frame loop is told has passed and the sleep after a
// step of playback, so real time runs at least as fast as the film's.
constexpr double Frame = 1.0 / 60;

void LongestFrameOfTheFilm(benchmark::State& state) {
  Engine::ShareHeap();  // as the game does
  Engine::RegisterEngineComponents();
  Engine::Graphics::Instance().OpenOffScreen();
  // Decoding is given a copy, so whatever it does to the file or beside it leaves the package
  // alone.
  const auto film = std::filesystem::temp_directory_path() / "101_opv.mp4";
  std::filesystem::copy_file(VELMORA_PACKAGE_FOLDER "/content/story/101/101_opv.mp4", film,
                             std::filesystem::copy_options::overwrite_existing);
  Story::StoryVideo::DoDecodeVideo(film);
  Engine::Node* node = Engine::Node::Create("film");
  auto* player = node->AddComponent<Engine::VideoPlayer>();
  for (auto _ : state) {
    player->Prepare(Story::StoryVideo::PlayablePath(film));
    while (!player->IsPrepared()) Engine::FrameLoop::Instance().Step(Frame);
    player->Play();
    // Counts only the steps during playback; decoding and preparing are over by now.
    double longest = 0;
    while (player->IsPlaying()) {
      // WorkSeconds counts the processor time of this thread, so a step that merely waits for
      // another thread does not look long.
      const double start = WorkSeconds();
      Engine::FrameLoop::Instance().Step(Frame);
      longest = std::max(longest, WorkSeconds() - start);
      std::this_thread::sleep_for(std::chrono::duration<double>(Frame));
    }
    state.SetIterationTime(longest);
  }
  node->DestroyNow();
}
BENCHMARK(LongestFrameOfTheFilm)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

}  // namespace
