/*
 * Times reading one integer setting and passing one record through a queue kept in a file. For the
 * first, a table of 300 settings is written to a folder under the system's temporary directory,
 * QVAuspex is given sources that point to that table, and it is initialized with the mapper of
 * Settings before the lookups begin. The sources do no work of their own. Both benchmarks keep
 * their files in the same folder.
 */
#include <benchmark/benchmark.h>

#include <filesystem>

#include "engine/base/Describe.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "remote/config/ConfigBase.h"
#include "remote/records/FileRecordQueue.h"

namespace Remote {
namespace {

const std::filesystem::path Folder = std::filesystem::temp_directory_path() / "velmora-bench-remote";

struct Setting : IGroupGameConfigRawMata {
  std::string Name, Text;
  Engine::Value GetKey() const override { return Name; }
  const std::string& Predicate(int) const override { return Text; }
  static void Describe(Engine::TypeBuilder<Setting>& type) {
    type.Member("Key", &Setting::Name).Key();
    type.Member("Value", &Setting::Text);
  }
};

enum class Group { All };

struct Settings : ConfigBase<Setting, Group> {
  // The name config_game is also the key under which Tables lists the path of the file.
  Settings() : ConfigBase(MultiCsvProvider(), SingleCsvProvider({{"config_game", &RowType::Of<Setting>()}})) {}
  Group GetCurGroupEnum() const override { return Group::All; }
};

template <class Interface>
struct Ready : Interface {
  // Reports success before it returns, so nothing has to be waited for here.
  void Init(bool, bool, bool, SubmoduleFinish finish) override { finish(SubmoduleInitStatus::SuccessNotUpdate); }
  void SaveUpdateData(bool) override {}
  void ApxInitFinished() override {}
};

struct Tables : Ready<ITableSource> {
  int32_t GetVersion() const override { return 1; }
  Engine::OrderedMap<std::string, std::string> GetAllConfigCsvPaths(const std::vector<std::string>&) const override {
    return {{"config_game", Folder / "config_game.csv"}};
  }
  std::string ReplaceCsvPath(const std::string&, const std::string&) override { return ""; }
};

struct NoExperiments : Ready<IAbClient> {
  bool GetAbConfig(std::vector<AbRecordInfo>&) override { return false; }
  const std::vector<std::string>& GetAbAppliedCombList() const override { return Combinations; }
  void LogAppAction(const std::string&, const Engine::Value&) override {}
  void LogFeatureAction(const std::string&, const std::string&, const Engine::Value&) override {}
  // A member, since GetAbAppliedCombList returns a reference to it.
  std::vector<std::string> Combinations;
};

void ReadASetting(benchmark::State& state) {
  Engine::Log::SetPrinting(false);
  Engine::Folders::SetPersistent(Folder);
  // Two rows of empty cells stand between the header and the settings. Each setting holds its own
  // number, so the last one, some_setting_of_the_game_299, holds 299.
  std::string table = "Key,Value\n,\n,\n";
  for (int i = 0; i < 300; ++i) {
    table += "some_setting_of_the_game_" + std::to_string(i) + "," + std::to_string(i) + "\n";
  }
  Engine::Files::WriteSafely(Folder / "config_game.csv", table);
  Tables config, cms;
  NoExperiments experiments;
  QVAuspex::SetInstance(std::make_unique<QVAuspex>(QVAuspex::Submodules{config, cms, experiments, [] {}}));
  const Settings settings;
  QVAuspex::Instance().Initialize(settings.GetConfigMapper(), {}, nullptr, nullptr);
  for (auto _ : state) benchmark::DoNotOptimize(settings.GameIntValue("some_setting_of_the_game_299", 0));
  // The fallback is 0, so a lookup that finds nothing cannot pass for 299.
  if (settings.GameIntValue("some_setting_of_the_game_299", 0) != 299) state.SkipWithError("the setting was not read");
  // Lets go of the instance while the sources, which are locals here, still exist.
  QVAuspex::SetInstance(nullptr);
}
BENCHMARK(ReadASetting);

void KeepAndTakeARecord(benchmark::State& state) {
  // A benchmark filter may run this one alone, so it makes the folder itself.
  std::filesystem::create_directories(Folder);
  FileRecordQueue queue(Folder / "ring.data", 1024, 30000);
  const std::string record(800, 'x');
  for (auto _ : state) {
    queue.WriteRecord(record);
    benchmark::DoNotOptimize(queue.FetchRecord(1, true));
  }
}
BENCHMARK(KeepAndTakeARecord);

}  // namespace
}  // namespace Remote
