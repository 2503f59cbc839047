#include <benchmark/benchmark.h>
#include <fcntl.h>
#include <unistd.h>

#include <cstdio>
#include <filesystem>
#include <future>

#include "framework/data/attributes/Ferrule.h"

using namespace Framework;

// A named action with its save against the least that a safe save takes: writing the same bytes beside the file,
// flushing them and renaming. Only with the folder flushed as well has the new name reached the disk too.
namespace {

const std::filesystem::path Folder = std::filesystem::temp_directory_path() / "velmora_bench_save";

class Things : public AttrNode {
 public:
  using AttrNode::AttrNode;
  Leaf<int32_t> Coins{this, "coins", 1};
  Leaf<Engine::OrderedMap<int32_t, int32_t>> Costs{this, "costs", 2};  // of 1000 levels, as in a long played game
};

class Root : public RootAttr {
 public:
  Root() : RootAttr(10000) {
    for (int i = 0; i < 1000; ++i) Things.Costs.Edit()[i] = i * 10;
  }
  ::Things Things{this, "things", 1};
};

class Actions : public ActionCollection {
 public:
  Actions() {
    Register(
        "gain", +[](int coins) { static_cast<Root*>(Ferrule::RootAttr())->Things.Coins += coins; });
  }
};

void ActionWithSave(benchmark::State& state) {
  std::promise<void> finished;
  Ferrule::Init(
      {Folder / "tree.buf", [] { return std::make_unique<Root>(); }, [] { return std::make_unique<Actions>(); }},
      [&] { finished.set_value(); });
  finished.get_future().get();
  for (auto _ : state) benchmark::DoNotOptimize(Ferrule::DoAction("gain", 1));
}

void SameBytesByHand(benchmark::State& state) {
  std::filesystem::create_directories(Folder);
  const std::string bytes = Root().ToBytes();
  const std::string file = Folder / "plain", beside = Folder / "plain.new";
  for (auto _ : state) {
    const int out = open(beside.c_str(), O_WRONLY | O_CREAT | O_TRUNC, 0644);
    if (write(out, bytes.data(), bytes.size()) < 0 || fsync(out) != 0) state.SkipWithError("cannot write");
    close(out);
    std::rename(beside.c_str(), file.c_str());
    if (state.range(0) == 0) continue;
    const int folder = open(Folder.c_str(), O_RDONLY | O_DIRECTORY);
    fsync(folder);
    close(folder);
  }
}

void EncodingTheTree(benchmark::State& state) {
  Root root;
  for (auto _ : state) benchmark::DoNotOptimize(root.ToBytes());
}

}  // namespace

BENCHMARK(SameBytesByHand)->ArgName("folder")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond)->UseRealTime();
BENCHMARK(ActionWithSave)->Unit(benchmark::kMicrosecond)->UseRealTime();
BENCHMARK(EncodingTheTree)->Unit(benchmark::kMicrosecond);
