// Decoding each scene as it ships. The time is what the main thread works in the longest frame meanwhile; "held"
// are the megabytes that the decoded scene takes, "grown" what is left of them after all rounds.

#include <benchmark/benchmark.h>

#include <filesystem>
#include <thread>

#include "WorkSeconds.h"
#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/SharedHeap.h"
#include "engine/device/MemoryUse.h"
#include "engine/draw/Graphics.h"
#include "engine/template/ComponentTypes.h"
#include "foundation/threading/ResourcesUtil.h"
#include "story/StoryComponents.h"
#include "story/core/files/GroupDecoder.h"

namespace {

using Story::MainStoryResource;
using Story::SceneData;

// Lays the shipped files of one scene into the persistent folder and makes up the table rows that
// belong to them. The folder is emptied first, because each scene is copied to the same place.
SceneData::Ptr StoredScene(int id) {
  const auto folder = std::filesystem::temp_directory_path() / "velmora_bench_story";
  std::filesystem::remove_all(folder);
  Engine::Folders::SetPackage(VELMORA_PACKAGE_FOLDER);
  Engine::Folders::SetPersistent(folder);
  std::filesystem::create_directories(folder / "PictureData");
  // Without the recursive option this takes the files directly in the folder and leaves out those
  // in subfolders.
  std::filesystem::copy(Engine::Folders::Package() / "content/story" / std::to_string(id),
                        folder / "PictureData/mgame");
  Player::ConfigStorySceneRawMeta row;
  row.Id = id;
  row.SceneResourceUrl = "http://127.0.0.1";
  SceneData::Actions items;
  const std::string layout = folder / "PictureData/mgame" / (std::to_string(id) + "_pdata.json");
  // Four entries count as one action, and a remainder is dropped: 42 entries would give 10
  // actions, with ids from 1 to 10.
  const auto count = static_cast<int>(Story::ObjectRawDataList::Read(layout).RawDataArray.size() / 4);
  for (int order = 1; order <= count; ++order) {
    Player::ConfigStoryActionRawMeta item;
    item.Scene = row.Id;
    item.Id = item.Order = order;
    items.emplace_back(item);
  }
  return SceneData::Build(row, items);
}

// Empties the bin and collects resources before it reads, so that what they free is not counted as
// held.
int Megabytes() {
  Engine::Graphics::Instance().EmptyBin();
  Foundation::ResourcesUtil::GCCollect();
  return Engine::MemoryUse();
}

void LongestFrameWhileDecoding(benchmark::State& state) {
  Engine::ShareHeap();  // as the game does
  Engine::RegisterEngineComponents();
  Story::RegisterStoryComponents();
  Engine::Graphics::Instance().OpenOffScreen();
  const SceneData::Ptr scene = StoredScene(static_cast<int>(state.range(0)));
  MainStoryResource::Ptr resource;
  Story::GroupDecoder decoder(scene);
  decoder.FinishCallback = [&](UiKit::ResultCode, const MainStoryResource::Ptr& made) { resource = made; };
  const auto decode = [&] {
    // Must be cleared, or the loop below would end at once on the resource of the round before and
    // return 0.
    resource = nullptr;
    double longest = 0;
    decoder.Start();
    while (!resource) {
      const double start = WorkSeconds();
      Engine::FrameLoop::Instance().Step(1.0 / 60);
      longest = std::max(longest, WorkSeconds() - start);
      // Gives other threads time to work, outside the measured span.
      std::this_thread::sleep_for(std::chrono::milliseconds(2));
    }
    return longest;
  };

  // One round is decoded and let go before the first reading, so that what is only set up once
  // does not count as held.
  decode();
  resource = nullptr;
  Engine::FrameLoop::Instance().Step(1.0 / 60);
  const int before = Megabytes();
  decode();
  state.counters["held"] = Megabytes() - before;
  for (auto _ : state) state.SetIterationTime(decode());
  // The same release and step as before the first reading, so that the two readings compare like
  // with like.
  resource = nullptr;
  Engine::FrameLoop::Instance().Step(1.0 / 60);
  state.counters["grown"] = Megabytes() - before;
}
// Makes one run for each entry of the folder. Its name must begin with a number, as std::stoi
// throws otherwise; 101 becomes the argument 101, from which StoredScene forms the path again.
void ShippedScenes(benchmark::internal::Benchmark* bench) {
  for (const auto& scene : std::filesystem::directory_iterator(VELMORA_PACKAGE_FOLDER "/content/story")) {
    bench->Arg(std::stoi(scene.path().filename()));
  }
}
BENCHMARK(LongestFrameWhileDecoding)
    ->Apply(ShippedScenes)
    ->UseManualTime()
    ->Iterations(3)
    ->Unit(benchmark::kMillisecond);

}  // namespace
