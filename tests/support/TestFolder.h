#pragma once

#include <stdlib.h>

#include <filesystem>
#include <string>

#include "engine/base/Files.h"

namespace TestSupport {

// A folder for one test, gone afterwards. The game's persistent data lies in it meanwhile.
class TestFolder {
 public:
  TestFolder() {
    std::string name = (std::filesystem::temp_directory_path() / "velmora_XXXXXX").string();
    _path = mkdtemp(name.data());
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
