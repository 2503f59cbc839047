#pragma once

#include <cstdint>
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

using Bytes = std::vector<uint8_t>;

// Reading and writing whole files.
namespace Files {
std::optional<std::string> ReadText(const std::filesystem::path& path);  // nothing when it cannot be read
std::optional<Bytes> ReadBytes(const std::filesystem::path& path);

// Writes beside the file, flushes to the disk and renames: a kill at any moment leaves the old content or the
// new. Missing folders are made. Answers whether the new content is in place.
bool WriteSafely(const std::filesystem::path& path, std::string_view content);
bool WriteSafely(const std::filesystem::path& path, const Bytes& content);
}  // namespace Files

// Where the game's files lie. Tests set folders of their own; VELMORA_DATA, VELMORA_CACHE and VELMORA_PACKAGE
// set them from outside.
class Folders {
 public:
  static std::filesystem::path Persistent();  // saves and settings
  static std::filesystem::path Cache();       // may be emptied at any time
  static std::filesystem::path Package();     // what ships with the game, read only
  static void SetPersistent(std::filesystem::path folder);
  static void SetCache(std::filesystem::path folder);
  static void SetPackage(std::filesystem::path folder);
};

// Files that ship with the game under resources/, named by a path without its extension. Missing gives nothing.
namespace Resources {
std::optional<std::string> Text(std::string_view path);
std::optional<Bytes> Data(std::string_view path);
std::optional<std::filesystem::path> Find(std::string_view path);
}  // namespace Resources

}  // namespace Engine
