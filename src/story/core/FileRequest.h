#pragma once

#include <filesystem>
#include <string>

namespace Story {

// One file of a scene: where it is fetched from, and where it lies then.
struct FileRequest {
  std::string Url;
  std::string Path;
  std::string StreamUrl;  // of the copy that shipped with the game; empty when there is none

  const std::string& GetUrl() const { return StreamUrl.empty() ? Url : StreamUrl; }
  bool Exists() const {
    std::error_code ignored;
    return std::filesystem::exists(Path, ignored);
  }
};

}  // namespace Story
