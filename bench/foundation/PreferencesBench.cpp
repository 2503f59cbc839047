#include <benchmark/benchmark.h>

#include "engine/base/Files.h"
#include "foundation/settings/QVPreferences.h"

namespace Foundation {
namespace {

// What a banner that loads in a level leaves in the settings, on a real disk. The frame waits for it.
void SetThreeValues(benchmark::State& state) {
  const bool isGathered = state.range(0) == 1;
  const auto folder = std::filesystem::current_path() / "preferences_bench";
  Engine::Folders::SetPersistent(folder);
  QVPreferences::Reset();
  for (int i = 0; i < 200; ++i) QVPreferences::SetInt("another setting " + std::to_string(i), i);
  int count = 0;
  for (auto _ : state) {
    ++count;
    const auto oneWrite = isGathered ? QVPreferences::Gather() : nullptr;
    QVPreferences::SetInt("user_banner_count", count);
    QVPreferences::SetFloat("user_banner_ltv", static_cast<float>(count));
    QVPreferences::SetInt("max_limit_Banner_count", count);
  }
  std::filesystem::remove_all(folder);
}
BENCHMARK(SetThreeValues)->ArgName("gathered")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace Foundation
