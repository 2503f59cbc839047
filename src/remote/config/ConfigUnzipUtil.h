#pragma once

#include <string>

namespace Remote {

// Extracts the copied archives of tables, once for each version, and again when a table is missing or damaged. Throws
// when an archive is; what was extracted before stays then.
class ConfigUnzipUtil {
 public:
  static void UnzipRemoteConfigZipToFolder();
  static void UnzipLocalConfigZipToFolder();
  static void UnzipOneConfigZipToFolder(const std::string& archive);

  static bool ShouldUnzip(const std::string& archive);
  static void SetUnzipSuccess(const std::string& archive);
};

}  // namespace Remote
