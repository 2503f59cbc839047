/*
 * Measures the disk under the folder of the saves, anew at each call, and cuts down to whole
 * megabytes.
 */
#include "engine/device/DiskSpace.h"

#include <filesystem>

#include "engine/base/Files.h"
#include "engine/device/DesktopHelper.h"

namespace Engine {

namespace {

constexpr uintmax_t Megabyte = 1024 * 1024;

std::filesystem::space_info Ask() {
  const std::filesystem::path folder = Folders::Persistent();
  // The folder may not exist yet, and a missing path cannot be measured.
  std::filesystem::create_directories(folder);
  return std::filesystem::space(folder);
}

}  // namespace

int DiskSpace::Free() { return static_cast<int>(Ask().available / Megabyte); }
int DiskSpace::Total() { return static_cast<int>(Ask().capacity / Megabyte); }
void DiskSpace::OpenSettings() { DesktopHelper::Open(Folders::Persistent().string()); }

}  // namespace Engine
