#pragma once

#include <filesystem>

namespace Tools {

// The folder of the sources: the tools read and write its files, not those of the package. Empty where there are none.
struct Project {
  static inline std::filesystem::path Folder;
};

}  // namespace Tools
