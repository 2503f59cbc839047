#pragma once

#include <filesystem>
#include <string>

namespace Remote {

// Takes files out of zip archives. Both throw on an archive that cannot be read.
class ZipReader {
 public:
  // An entry whose name leads out of the folder fails it all before anything is written.
  static void ExtractAll(const std::filesystem::path& archive, const std::filesystem::path& folder);

  // One file at the archive's root; false when it is not there.
  static bool ExtractOne(const std::filesystem::path& archive, const std::string& name,
                         const std::filesystem::path& folder);
};

}  // namespace Remote
