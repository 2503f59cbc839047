/*
 * Takes the return addresses of the calling thread, at most 24 frames, and writes each as module
 * file name plus offset from the module's load address, so the numbers don't depend on where the
 * loader placed it.
 */
#include "engine/base/CallStack.h"

#include <dlfcn.h>
#include <execinfo.h>

#include <array>
#include <cstdio>
#include <filesystem>

namespace Engine {

std::string CallStack() {
  std::array<void*, 24> places{};
  const int count = backtrace(places.data(), static_cast<int>(places.size()));
  std::string stack;
  // Frame 0 is this function itself.
  for (int i = 1; i < count; ++i) {
    Dl_info module{};
    if (dladdr(places[i], &module) == 0) continue;
    std::array<char, 24> offset{};
    std::snprintf(offset.data(), offset.size(), "+%#tx\n",
                  static_cast<char*>(places[i]) - static_cast<char*>(module.dli_fbase));
    stack += std::filesystem::path(module.dli_fname).filename().string() + offset.data();
  }
  return stack;
}

}  // namespace Engine
