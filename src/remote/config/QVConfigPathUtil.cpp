/*
 * Builds the paths of the shipped archives and of the folder they are copied to, and a text that
 * changes when the app's version or an archive's write time does.
 */
#include "remote/config/QVConfigPathUtil.h"

#include <filesystem>

#include "engine/base/Files.h"
#include "foundation/data/FileUtils.h"
#include "foundation/system/QVFAppInfo.h"

namespace Remote {

std::string QVConfigPathUtil::GetBundledZipFolder() { return Engine::Folders::Package() / "config"; }

std::string QVConfigPathUtil::GetFileInitRuntimeFolder() {
  return Foundation::FileUtils::InternalPersistentDataPath() + "/InitConfig";
}

std::string QVConfigPathUtil::GetInitCsvFilePath(const std::string& folder, const std::string& fileName,
                                                 const std::string& fileExtension) {
  return GetFileInitRuntimeFolder() + "/" + folder + "/" + fileName + "." + fileExtension;
}

std::string QVConfigPathUtil::VersionOf(const std::string& archive) {
  std::error_code missing;
  const auto time = std::filesystem::last_write_time(GetBundledZipFolder() + "/" + archive, missing);
  const std::string version = Foundation::QVFAppInfo::GetAppVersion();
  // The error_code overload reports a missing archive without throwing. The text is then the
  // version alone; otherwise the file clock's count follows after a space.
  return missing ? version : version + " " + std::to_string(time.time_since_epoch().count());
}

}  // namespace Remote
