#pragma once

#include <filesystem>

namespace Engine {

// Keeps the present content of a file under another name, for when the file itself cannot be read any more.
class SecondName {
 public:
  // "save.json" with ".last" is "save.json.last".
  static std::filesystem::path Beside(std::filesystem::path file, const char* ending) { return file += ending; }

  // Gives the file a second name, whoever had that name before. The file itself stays in place.
  static void Give(const std::filesystem::path& file, const std::filesystem::path& name);
};

}  // namespace Engine
