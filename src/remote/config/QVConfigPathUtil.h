#pragma once

#include <string>

namespace Remote {

// Where the tables lie that ship with the game.
class QVConfigPathUtil {
 public:
  static constexpr const char* RemoteCsvFolderName = "RemoteCSV";
  static constexpr const char* LocalCsvFolderName = "LocalCSV";

  static std::string GetBundledZipFolder();       // in the package
  static std::string GetFileInitRuntimeFolder();  // of the copies and of what they hold
  static std::string GetInitCsvFilePath(const std::string& folder, const std::string& fileName,
                                        const std::string& fileExtension);

  // What the steps remember after a success: the app's version, and which archive it was. Here the package may
  // change without a new version.
  static std::string VersionOf(const std::string& archive);
};

}  // namespace Remote
