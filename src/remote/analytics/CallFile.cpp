#include "remote/analytics/CallFile.h"

#include <filesystem>
#include <fstream>

#include "engine/base/Files.h"
#include "engine/base/Json.h"

namespace Remote {

namespace {
constexpr uintmax_t LargestSize = 4 << 20;
}

CallFile& CallFile::Instance() {
  static CallFile instance;
  return instance;
}

std::string CallFile::Path() { return Engine::Folders::Cache() / "outside-services.jsonl"; }

void CallFile::Write(const char* service, const char* call, Engine::Value::Object arguments) {
  Engine::Value::Object line{{"service", service}, {"call", call}};
  for (auto& [name, value] : arguments) line.Set(name, std::move(value));
  std::lock_guard lock(_lock);
  std::error_code none;
  std::filesystem::create_directories(Engine::Folders::Cache(), none);
  const uintmax_t size = std::filesystem::file_size(Path(), none);
  const bool isFull = !none && size > LargestSize;
  std::ofstream(Path(), isFull ? std::ios::trunc : std::ios::app) << Engine::Json::Write(std::move(line)) << '\n';
}

}  // namespace Remote
