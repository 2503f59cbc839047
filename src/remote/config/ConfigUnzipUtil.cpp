#include "remote/config/ConfigUnzipUtil.h"

#include "engine/base/Invariant.h"
#include "foundation/data/FileUtils.h"
#include "foundation/settings/QVPreferences.h"
#include "remote/config/QVConfigPathUtil.h"
#include "remote/config/QVRemoteConfigZipDownloader.h"
#include "remote/config/ZipReader.h"

namespace Remote {

using Foundation::QVPreferences;

namespace {
std::string KeyOf(const std::string& archive) { return "ConfigZipUtil_" + archive; }
}  // namespace

void ConfigUnzipUtil::UnzipRemoteConfigZipToFolder() {
  UnzipOneConfigZipToFolder(std::string(QVConfigPathUtil::RemoteCsvFolderName) + ".zip");
}

void ConfigUnzipUtil::UnzipLocalConfigZipToFolder() {
  UnzipOneConfigZipToFolder(std::string(QVConfigPathUtil::LocalCsvFolderName) + ".zip");
}

void ConfigUnzipUtil::UnzipOneConfigZipToFolder(const std::string& archive) {
  if (!ShouldUnzip(archive)) return;
  const std::string source = QVConfigPathUtil::GetFileInitRuntimeFolder() + "/" + archive;
  const std::string folder = Engine::Invariant::Replace(source, ".zip", "");
  Foundation::FileUtils::DeleteFolder(folder);
  ZipReader::ExtractAll(source, folder);
  // After a failed copy this was the archive of an earlier version: the right one is still to come.
  if (!QVRemoteConfigZipDownloader::ShouldDownload(archive)) SetUnzipSuccess(archive);
}

bool ConfigUnzipUtil::ShouldUnzip(const std::string& archive) {
  return QVPreferences::GetString(KeyOf(archive), "") != QVConfigPathUtil::VersionOf(archive);
}

void ConfigUnzipUtil::SetUnzipSuccess(const std::string& archive) {
  QVPreferences::SetString(KeyOf(archive), QVConfigPathUtil::VersionOf(archive));
}

}  // namespace Remote
