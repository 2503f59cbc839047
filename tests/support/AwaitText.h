#pragma once

#include <chrono>
#include <filesystem>
#include <string>
#include <thread>

#include "engine/base/Files.h"

namespace TestSupport {

// The file's text once it holds a whole line, for programs that write it in their own time. Empty after ten seconds.
inline std::string AwaitText(const std::filesystem::path& file) {
  for (int tries = 0; tries < 2000; ++tries) {
    const std::string text = Engine::Files::ReadText(file).value_or("");
    if (text.ends_with('\n')) return text;
    std::this_thread::sleep_for(std::chrono::milliseconds(5));
  }
  return "";
}

}  // namespace TestSupport
