/*
 * Copies an archive from the package's folder to the runtime folder, unless the preferences name
 * the current version and the target still exists. The copy arrives in a temporary file and a
 * rename puts it in place. The version is recorded only after that rename, so a failed copy is
 * tried again at the next call. Such a failure is logged, since the callback of the archive
 * methods carries no result.
 */
#include "remote/config/QVRemoteConfigZipDownloader.h"

#include <filesystem>

#include "engine/web/WebClient.h"
#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "remote/config/QVConfigPathUtil.h"

namespace Remote {

using namespace Engine;
using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::LogModules;
using Foundation::QVPreferences;

namespace {
constexpr double CopyTimeoutSeconds = 5;

std::string DownloadedKeyOf(const std::string& archive) { return "QVRemoteConfigZipDownloader_" + archive; }

std::string TargetOf(const std::string& archive) {
  return QVConfigPathUtil::GetFileInitRuntimeFolder() + "/" + archive;
}
}  // namespace

void QVRemoteConfigZipDownloader::DownloadRemoteCSVZip(const Callback& done) {
  DownloadOneCSVZip(std::string(QVConfigPathUtil::RemoteCsvFolderName) + ".zip", done);
}

void QVRemoteConfigZipDownloader::DownloadLocalCSVZip(const Callback& done) {
  DownloadOneCSVZip(std::string(QVConfigPathUtil::LocalCsvFolderName) + ".zip", done);
}

void QVRemoteConfigZipDownloader::DownloadOneCSVZip(const std::string& archive, const Callback& done) {
  if (ShouldDownload(archive)) {
    const std::string source = QVConfigPathUtil::GetBundledZipFolder() + "/" + archive;
    // The web client takes a URL, so a plain path is turned into a file address, while a path that
    // already has a scheme stays as it is.
    const std::string address = source.find("://") == std::string::npos ? FileAddress(source) : source;
    const std::string target = TargetOf(archive);
    const std::string temporary = QVConfigPathUtil::GetFileInitRuntimeFolder() + "/Temp";
    // Capturing by reference works only because DownloadOneZipFile calls this before it returns.
    DownloadOneZipFile(address, target, temporary, [&](bool isSuccess, const std::string& error) {
      if (isSuccess) return SetDownloadSuccess(archive);
      LogManager::LogFatal("Download zip from bundle failurl:" + address + "target:" + target + "errMsg: " + error,
                           nullptr, LogModules::Auspex, FatalLevel::P1);
    });
  }
  done();
}

void QVRemoteConfigZipDownloader::DownloadOneZipFile(const std::string& address, const std::string& target,
                                                     const std::string& temporary,
                                                     const std::function<void(bool, const std::string&)>& done) {
  // The rename below does not create folders, so the target's folder must exist by then.
  std::filesystem::create_directories(std::filesystem::path(target).parent_path());
  WebCall call;
  call.Url = address;
  call.File = temporary;
  call.TimeoutSeconds = CopyTimeoutSeconds;
  const WebAnswer answer = WebClient::Send(call);
  if (!answer.IsSuccess()) return done(false, answer.Error);
  std::error_code error;
  std::filesystem::rename(temporary, target, error);
  if (!error) return done(true, "");
  LogManager::LogFatal("移动文件错误: " + error.message(), nullptr, LogModules::Auspex, FatalLevel::P2);
  // A second error code keeps the removal from overwriting the rename's error, which is still to
  // be reported.
  std::error_code ignored;
  std::filesystem::remove(temporary, ignored);
  done(false, error.message());
}

// The stored version alone does not suffice: the file can be gone while the preferences remain.
bool QVRemoteConfigZipDownloader::ShouldDownload(const std::string& archive) {
  return QVPreferences::GetString(DownloadedKeyOf(archive), "") != QVConfigPathUtil::VersionOf(archive) ||
         !std::filesystem::exists(TargetOf(archive));
}

void QVRemoteConfigZipDownloader::SetDownloadSuccess(const std::string& archive) {
  QVPreferences::SetString(DownloadedKeyOf(archive), QVConfigPathUtil::VersionOf(archive));
}

}  // namespace Remote
