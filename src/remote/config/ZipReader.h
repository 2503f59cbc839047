#pragma once

#include <filesystem>
#include <string>

namespace Remote {

// Takes files out of zip archives. All throw on an archive that cannot be read.
class ZipReader {
 public:
  // Bytes; no table, and no set of them, comes near, so more is refused.
  static constexpr size_t LargestFile = 32 << 20;
  static constexpr size_t LargestArchive = 128 << 20;

  // An entry whose name leads out of the folder fails it all before anything is written.
  static void ExtractAll(const std::filesystem::path& archive, const std::filesystem::path& folder);
  // Whether the folder holds all the files as they are in the archive.
  static bool IsExtracted(const std::filesystem::path& archive, const std::filesystem::path& folder);

  // One file at the archive's root; false when it is not there.
  static bool ExtractOne(const std::filesystem::path& archive, const std::string& name,
                         const std::filesystem::path& folder);
};

}  // namespace Remote
