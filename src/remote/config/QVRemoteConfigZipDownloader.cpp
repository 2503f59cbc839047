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

// The error, or an empty text. The target keeps its old content until the new one is there.
std::string Fetch(const std::string& address, const std::string& target) {
  WebCall call;
  call.Url = address;
  call.File = target;
  call.TimeoutSeconds = CopyTimeoutSeconds;
  const WebAnswer answer = WebClient::Send(call);
  return answer.IsSuccess() ? "" : answer.Error;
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
    const std::string address = source.find("://") == std::string::npos ? FileAddress(source) : source;
    const std::string folder = QVConfigPathUtil::GetFileInitRuntimeFolder();
    const std::string temporary = folder + "/Temp";
    const std::string target = TargetOf(archive);
    std::filesystem::create_directories(folder);
    std::string error = Fetch(address, temporary);
    std::error_code moveError;
    if (error.empty()) std::filesystem::rename(temporary, target, moveError);
    if (moveError) {
      error = moveError.message();
      LogManager::LogFatal("移动文件错误: " + error, nullptr, LogModules::Auspex, FatalLevel::P2);
      std::filesystem::remove(temporary, moveError);
    }
    if (error.empty()) {
      SetDownloadSuccess(archive);
    } else {
      LogManager::LogFatal("Download zip from bundle failurl:" + address + "target:" + target + "errMsg: " + error,
                           nullptr, LogModules::Auspex, FatalLevel::P1);
    }
  }
  done();
}

bool QVRemoteConfigZipDownloader::ShouldDownload(const std::string& archive) {
  return QVPreferences::GetString(DownloadedKeyOf(archive), "") != QVConfigPathUtil::VersionOf(archive) ||
         !std::filesystem::exists(TargetOf(archive));
}

void QVRemoteConfigZipDownloader::SetDownloadSuccess(const std::string& archive) {
  QVPreferences::SetString(DownloadedKeyOf(archive), QVConfigPathUtil::VersionOf(archive));
}

}  // namespace Remote
