#pragma once

#include <stdlib.h>

#include <filesystem>
#include <stdexcept>
#include <string>

#include "engine/base/Files.h"

namespace TestSupport {

// A folder for one test, gone afterwards. The game's persistent data lies in it meanwhile. It is in memory where the
// system allows that, since the game waits for the disk after each write.
class TestFolder {
 public:
  TestFolder() {
    std::string name = "/dev/shm/velmora_XXXXXX";
    if (!mkdtemp(name.data())) {
      name = (std::filesystem::temp_directory_path() / "velmora_XXXXXX").string();
      if (!mkdtemp(name.data())) throw std::runtime_error("No folder for the test at " + name);
    }
    _path = name;
    Engine::Folders::SetPersistent(_path / "data");
  }
  ~TestFolder() { std::filesystem::remove_all(_path); }
  TestFolder(const TestFolder&) = delete;
  TestFolder& operator=(const TestFolder&) = delete;

  std::string operator/(const std::string& name) const { return (_path / name).string(); }

 private:
  std::filesystem::path _path;
};

}  // namespace TestSupport
