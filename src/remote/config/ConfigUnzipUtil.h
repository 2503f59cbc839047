#pragma once

#include <string>

namespace Remote {

// Extracts the copied archives of tables, once for each version. Throws when an archive is missing or damaged.
class ConfigUnzipUtil {
 public:
  static void UnzipRemoteConfigZipToFolder();
  static void UnzipLocalConfigZipToFolder();
  static void UnzipOneConfigZipToFolder(const std::string& archive);

  static bool ShouldUnzip(const std::string& archive);
  static void SetUnzipSuccess(const std::string& archive);
};

}  // namespace Remote
