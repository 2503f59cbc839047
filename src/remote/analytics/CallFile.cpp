/*
 * Builds one JSON object from service, call and arguments and appends it as a line, creating the
 * folder if needed.
 */
#include "remote/analytics/CallFile.h"

#include <filesystem>
#include <fstream>
#include <mutex>

#include "engine/base/Files.h"
#include "engine/base/Json.h"

namespace Remote {

namespace {
constexpr uintmax_t LargestSize = 4 << 20;
std::mutex lock;
}  // namespace

std::string CallFile::Path() { return Engine::Folders::Cache() / "outside-services.jsonl"; }

void CallFile::Write(const char* service, const char* call, const Engine::Value::Object& arguments) {
  Engine::Value::Object line{{"service", service}, {"call", call}};
  for (const auto& [name, value] : arguments) line.Set(name, value);
  // Held from the size check to the end of the write, so that threads neither mix their lines nor
  // both empty the file.
  std::lock_guard guard(lock);
  std::error_code missing;
  std::filesystem::create_directories(Engine::Folders::Cache(), missing);
  const uintmax_t size = std::filesystem::file_size(Path(), missing);
  // If the size cannot be read, as before the first write, the file counts as not full. The check
  // precedes the write: a file may pass 4194304 bytes by one line, and the next call then starts
  // it anew with its own line.
  const bool isFull = !missing && size > LargestSize;
  std::ofstream(Path(), isFull ? std::ios::trunc : std::ios::app) << Engine::Json::Write(std::move(line)) << '\n';
}

}  // namespace Remote
