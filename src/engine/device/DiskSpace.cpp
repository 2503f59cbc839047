#include "engine/device/DiskSpace.h"

#include <filesystem>

#include "engine/base/Files.h"

namespace Engine {

namespace {

constexpr uintmax_t Megabyte = 1024 * 1024;

std::filesystem::space_info Ask() {
  const std::filesystem::path folder = Folders::Persistent();
  std::filesystem::create_directories(folder);
  return std::filesystem::space(folder);
}

}  // namespace

int DiskSpace::Free() { return static_cast<int>(Ask().available / Megabyte); }
int DiskSpace::Total() { return static_cast<int>(Ask().capacity / Megabyte); }

}  // namespace Engine
