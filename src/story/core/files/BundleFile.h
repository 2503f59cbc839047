#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace Story {

// A bundle as it lies on the disk: a scrambled archive.
class BundleFile {
 public:
  static constexpr int64_t Largest = 64 << 20;  // bytes, packed and unpacked; a scene has about 10 million

  struct Entry {
    std::string Name;  // with its ending
    std::string Content;
  };

  // In the archive's order. Nothing is written out. Throws when the file is missing, damaged or too large. Any thread.
  static std::vector<Entry> Read(const std::string& path, int sceneId);
};

}  // namespace Story
