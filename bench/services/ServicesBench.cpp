#include <benchmark/benchmark.h>

#include <filesystem>

#include "services/gameserver/GsService.h"
#include "services/http/Http.h"
#include "services/http/HttpService.h"
#include "services/logger/LoggerService.h"
#include "services/storage/AesStringCrypto.h"
#include "services/storage/Storage.h"
#include "services/storage/StorageService.h"

namespace Services {
namespace {

// A bus with all services.
struct Bus : Router {
  Bus() {
    Use("logger://", std::make_shared<LoggerService>(Folder + "/logic"));
    Use(std::regex(Http::Pattern), std::make_shared<HttpService>());
    const auto crypto = std::make_shared<AesStringCrypto>(std::string(32, 'k'), std::string(16, 'i'));
    Use("storage://", std::make_shared<StorageService>(Folder + "/store", crypto));
    Use("gameserver://", std::make_shared<GsService>("http://127.0.0.1", *this));
  }

  static inline const std::string Folder = std::filesystem::temp_directory_path() / "velmora_bench";
};

// What the start of the game pays on the main thread. Once in a run: much of it is only made once.
void SetUpFourServices(benchmark::State& state) {
  std::filesystem::remove_all(Bus::Folder);
  std::unique_ptr<Bus> bus;
  for (auto _ : state) bus = std::make_unique<Bus>();
}
BENCHMARK(SetUpFourServices)->Iterations(1)->Unit(benchmark::kMicrosecond);

void SetWhileTheDiskWorks(benchmark::State& state) {
  Bus bus;
  Storage::Get("a", bus);  // it is loaded
  int i = 0;
  for (auto _ : state) Storage::Set("some.path" + std::to_string(++i % 100), "a short text", bus);
}
BENCHMARK(SetWhileTheDiskWorks)->Iterations(500)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace Services
