#include "remote/config/ConfigUnzipUtil.h"

#include <filesystem>

#include "engine/base/Invariant.h"
#include "foundation/data/FileUtils.h"
#include "foundation/settings/QVPreferences.h"
#include "remote/config/QVConfigPathUtil.h"
#include "remote/config/QVRemoteConfigZipDownloader.h"
#include "remote/config/ZipReader.h"

namespace Remote {

using Foundation::FileUtils;
using Foundation::QVPreferences;

namespace {
std::string UnzippedKeyOf(const std::string& archive) { return "ConfigZipUtil_" + archive; }
}  // namespace

void ConfigUnzipUtil::UnzipRemoteConfigZipToFolder() {
  UnzipOneConfigZipToFolder(std::string(QVConfigPathUtil::RemoteCsvFolderName) + ".zip");
}

void ConfigUnzipUtil::UnzipLocalConfigZipToFolder() {
  UnzipOneConfigZipToFolder(std::string(QVConfigPathUtil::LocalCsvFolderName) + ".zip");
}

void ConfigUnzipUtil::UnzipOneConfigZipToFolder(const std::string& archive) {
  const std::string source = QVConfigPathUtil::GetFileInitRuntimeFolder() + "/" + archive;
  const std::string folder = Engine::Invariant::Replace(source, ".zip", "");
  const std::string beside = folder + ".new";
  try {
    if (!ShouldUnzip(archive) && ZipReader::IsExtracted(source, folder)) return;
    // What is there stays until all of the new is.
    if (!ZipReader::IsExtracted(source, beside)) ZipReader::ExtractAll(source, beside);
    FileUtils::DeleteFolder(folder);
    std::filesystem::rename(beside, folder);
  } catch (...) {
    FileUtils::DeleteFile(source);  // the next start copies it anew
    FileUtils::DeleteFolder(beside);
    throw;
  }
  // After a failed copy this was the archive of an earlier version: the right one is still to come.
  if (!QVRemoteConfigZipDownloader::ShouldDownload(archive)) SetUnzipSuccess(archive);
}

bool ConfigUnzipUtil::ShouldUnzip(const std::string& archive) {
  return QVPreferences::GetString(UnzippedKeyOf(archive), "") != QVConfigPathUtil::VersionOf(archive);
}

void ConfigUnzipUtil::SetUnzipSuccess(const std::string& archive) {
  QVPreferences::SetString(UnzippedKeyOf(archive), QVConfigPathUtil::VersionOf(archive));
}

}  // namespace Remote
