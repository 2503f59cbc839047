#include "remote/config/QVRemoteBaseMgr.h"

#include <algorithm>
#include <filesystem>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"
#include "engine/base/Log.h"
#include "foundation/data/CSVUtils.h"
#include "foundation/data/FileUtils.h"
#include "foundation/download/QVDownloadQueue.h"
#include "foundation/download/QVFileDownloader.h"
#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "remote/config/AuspexRequestEvent.h"
#include "remote/config/AuspexServerInfo.h"
#include "remote/config/QVConfigPathUtil.h"
#include "remote/config/ZipReader.h"

namespace Remote {

using namespace Engine;
using Foundation::CSVUtils;
using Foundation::FatalLevel;
using Foundation::FileUtils;
using Foundation::QVDownloaderInterface;
using Foundation::QVPreferences;
namespace fs = std::filesystem;

namespace {
bool HasMd5(const std::string& path, const std::string& md5) {
  return fs::exists(path) &&
         Invariant::EqualsIgnoringCase(CSVUtils::MD5EncryptString(CSVUtils::GetDiskFileContent(path)), md5);
}
}  // namespace

void QVRemoteBaseMgr::LogFatal(const std::string& message, std::string_view level, std::exception_ptr exception) {
  Foundation::LogManager::LogFatal(message, exception, Foundation::LogModules::Auspex, level);
}

std::string QVRemoteBaseMgr::MainFolder() const {
  return FileUtils::InternalPersistentDataPath() + "/" + _names.MainFolder;
}

std::string QVRemoteBaseMgr::ShippedIndex() const {
  return QVConfigPathUtil::GetInitCsvFilePath(_names.MainFolder, _names.IndexJson, "json");
}

SubmoduleInitStatus QVRemoteBaseMgr::UpdateCode() const {
  return static_cast<SubmoduleInitStatus>(QVPreferences::GetInt(_names.UpdateCodeKey, -1));
}

void QVRemoteBaseMgr::WriteUpdateCode(SubmoduleInitStatus status) const {
  QVPreferences::SetInt(_names.UpdateCodeKey, static_cast<int>(status));
}

void QVRemoteBaseMgr::Init(bool isFirstInstall, bool isUpgradeUser, bool dontUpdate, SubmoduleFinish finish) {
  _isFirstInstall = isFirstInstall;
  _isUpgradeUser = isUpgradeUser;
  _dontUpdate = dontUpdate;
  if (isFirstInstall) {
    FileUtils::DeleteFolder(MainFolder());
    TakeShippedIndex();
    Request(std::move(finish));
  } else if (isUpgradeUser) {
    DoInitForUpgradeUser(finish);
  } else {
    TakeDiskIndex();
    finish(UpdateCode());
  }
}

void QVRemoteBaseMgr::SetCurrentIndex(std::optional<IndexJsonModel> index) {
  if (index) _currentIndex = std::move(index);
}

void QVRemoteBaseMgr::TakeShippedIndex() {
  if (!fs::exists(ShippedIndex())) return LogFatal("Resources 目录下没有 " + ShippedIndex(), FatalLevel::P1);
  try {
    SetCurrentIndex(IndexJsonModel::ParseIndexJsonModel(CSVUtils::GetDiskFileContent(ShippedIndex())));
  } catch (...) {
    LogFatal("解析Asset-Json错误", FatalLevel::P1, std::current_exception());
  }
}

void QVRemoteBaseMgr::TakeDiskIndex() {
  if (!fs::exists(DiskIndex())) return TakeShippedIndex();
  try {
    SetCurrentIndex(IndexJsonModel::ParseIndexJsonModel(CSVUtils::GetDiskFileContent(DiskIndex())));
  } catch (...) {
    LogFatal("解析Disk-Json错误", FatalLevel::P1, std::current_exception());
  }
}

OrderedMap<std::string, std::string> QVRemoteBaseMgr::GetAllConfigCsvPaths(
    const std::vector<std::string>& tables) const {
  const bool hasUpdate = UpdateCode() == SubmoduleInitStatus::SuccessUpdated;
  OrderedMap<std::string, std::string> paths;
  for (const std::string& given : tables) {
    const std::string table = fs::path(given).stem();
    if (table.empty()) {
      LogFatal("fileNameWithoutExtension 为空", FatalLevel::P1);
      continue;
    }
    std::string path = TempFolder() + "/" + table + ".csv";
    if (!hasUpdate || !fs::exists(path)) path = MainFolder() + "/Disk/" + table + ".csv";
    if (!fs::exists(path)) path = QVConfigPathUtil::GetInitCsvFilePath(_names.MainFolder, table, "csv");
    paths.Set(table, path);
  }
  return paths;
}

void QVRemoteBaseMgr::SaveUpdateData(bool save) {
  if (!save || UpdateCode() != SubmoduleInitStatus::SuccessUpdated) return;
  if (fs::exists(TempFolder())) {
    FileUtils::CopyFolder(TempFolder(), MainFolder() + "/Disk");
    TakeDiskIndex();
  }
  if (_indexJsonDownloader) _indexJsonDownloader->Stop();
  if (_fileDownloadQueue) _fileDownloadQueue->Pause();
  FileUtils::DeleteFolder(TempFolder());
  WriteUpdateCode(SubmoduleInitStatus::SuccessNotUpdate);
}

void QVRemoteBaseMgr::ApxInitFinished() {
  if (!_isRequesting) Request(nullptr);
}

void QVRemoteBaseMgr::Request(SubmoduleFinish done) {
  _requestDone = std::move(done);
  if (_dontUpdate || !_currentIndex || GetBaseUrl().empty()) {
    WriteUpdateCode(SubmoduleInitStatus::SuccessNotUpdate);
    if (_requestDone) _requestDone(SubmoduleInitStatus::SuccessNotUpdate);
    return;
  }
  _isRequesting = true;
  _requestFiles = 0;
  _requestBegin = std::chrono::steady_clock::now();
  FileUtils::DeleteFile(TempFolder() + "/" + _names.IndexJson + ".json");
  WriteUpdateCode(SubmoduleInitStatus::Fail);
  RequestIndex();
}

std::string QVRemoteBaseMgr::AddressOf(const std::string& file) const {
  const std::string base = GetBaseUrl();
  return base.ends_with("/") ? base + file : base + "/" + file;
}

void QVRemoteBaseMgr::RequestIndex() {
  ++_requestFiles;
  const std::string file = std::string(_names.IndexJson) + ".json";
  fs::create_directories(TempFolder());
  _indexJsonDownloader = std::make_shared<Foundation::QVFileDownloader>();
  _indexJsonDownloader->SetUrl(AddressOf(file), TempFolder() + "/" + file);
  _indexJsonDownloader->SuccessCallbacks.Add(Bind(this, [this](QVDownloaderInterface&) { OnIndex(); }));
  _indexJsonDownloader->FailCallbacks.Add(
      Bind(this, [this](QVDownloaderInterface&, const std::string& error) { OnIndexFailed(error); }));
  _indexJsonDownloader->Start();
}

void QVRemoteBaseMgr::OnIndexFailed(const std::string& error) {
  const auto tells = [&](const char* status) { return error.find(status) != std::string::npos; };
  // A host without an index is no fault.
  if (!error.empty() && !tells("404") && !tells("403")) {
    LogFatal(std::string(_names.LogTag) + " download json fail :" + _indexJsonDownloader->Url() + " message:" + error,
             FatalLevel::P2);
  }
  EndRequest(SubmoduleInitStatus::Fail);
}

void QVRemoteBaseMgr::OnIndex() {
  const std::string text = Files::ReadText(_indexJsonDownloader->Des()).value_or("");
  const std::optional<IndexJsonModel> index = IndexJsonModel::ParseIndexJsonModel(text);
  if (!index) {
    LogFatal(std::string("IndexJson格式异常 ") + _names.IndexJson, FatalLevel::P1);
    return EndRequest(SubmoduleInitStatus::Fail);
  }
  if (index->Version < _currentIndex->Version) {
    LogFatal(std::string("IndexJson版本低 ") + _names.IndexJson + "  " + std::to_string(_currentIndex->Version) + "  " +
                 std::to_string(index->Version),
             FatalLevel::P1);
    return EndRequest(SubmoduleInitStatus::Fail);
  }
  if (index->Version == _currentIndex->Version) return EndRequest(SubmoduleInitStatus::SuccessNotUpdate);

  _newIndex = *index;
  _needDownloadFiles.clear();
  for (const auto& [name, md5] : _newIndex.ResDic) {
    if (IsWanted(name, md5)) _needDownloadFiles.push_back(name);
  }
  if (_needDownloadFiles.empty()) return EndRequest(SubmoduleInitStatus::SuccessUpdated);
  RequestTables();
}

// Changed, known to this version of the game, and not here already from an earlier request.
bool QVRemoteBaseMgr::IsWanted(const std::string& name, const std::string& md5) const {
  const std::string* currentMd5 = _currentIndex->ResDic.Find(name);
  return currentMd5 && !Invariant::EqualsIgnoringCase(*currentMd5, md5) && !HasMd5(TempFolder() + "/" + name, md5);
}

void QVRemoteBaseMgr::RequestTables() {
  _requestFiles += static_cast<int>(_needDownloadFiles.size());
  _downloadedFiles = 0;
  _fileDownloadQueue = std::make_shared<Foundation::QVDownloadQueue>();
  _fileDownloadQueue->SetMaxConcurrent(1);
  for (const std::string& name : _needDownloadFiles) {
    const std::string archive = Invariant::Replace(name, ".csv", ".zip");
    _fileDownloadQueue->Add(AddressOf(archive), TempFolder() + "/" + archive);
  }
  _fileDownloadQueue->OneItemSuccess.Add(
      Bind(this, [this](Foundation::QVDownloadQueue&, QVDownloaderInterface&) { ++_downloadedFiles; }));
  _fileDownloadQueue->OneItemFail.Add(
      Bind(this, [this](Foundation::QVDownloadQueue&, QVDownloaderInterface& job, const std::string& error) {
        LogFatal(std::string(_names.LogTag) + " download csv fail " + error + ": " + job.Url(), FatalLevel::P2);
      }));
  _fileDownloadQueue->QueueFinished.Add(Bind(this, [this] { VerifyTables(); }));
  _fileDownloadQueue->Resume();
}

void QVRemoteBaseMgr::VerifyTables() {
  if (!_isRequesting) return;
  bool isSound = _downloadedFiles == _needDownloadFiles.size();
  if (isSound) {
    try {
      for (const std::string& name : _needDownloadFiles) {
        if (!VerifyTable(name)) isSound = false;
      }
    } catch (const std::exception& error) {
      LogFatal(std::string("md5校验 ") + error.what(), FatalLevel::P1, std::current_exception());
      isSound = false;
    }
  }
  EndRequest(isSound ? SubmoduleInitStatus::SuccessUpdated : SubmoduleInitStatus::Fail);
}

// Throws when the rest need not be looked at.
bool QVRemoteBaseMgr::VerifyTable(const std::string& name) {
  const std::string archive = Invariant::Replace(name, ".csv", ".zip");
  const std::string table = TempFolder() + "/" + name;
  if (!fs::exists(TempFolder() + "/" + archive)) throw std::runtime_error("temp文件不存在: " + archive);
  FileUtils::DeleteFile(table);
  const bool isThere = ZipReader::ExtractOne(TempFolder() + "/" + archive, name, TempFolder());
  FileUtils::DeleteFile(TempFolder() + "/" + archive);
  if (!isThere) throw std::runtime_error("temp文件不存在: " + table);
  if (HasMd5(table, _newIndex.ResDic.At(name))) return true;
  FileUtils::DeleteFile(table);
  LogFatal("md5校验失败: " + name, FatalLevel::P1);
  return false;
}

// Tables of a version that was given up before it was complete must not become part of this one.
void QVRemoteBaseMgr::DropStrangeTables() {
  std::vector<fs::path> strange;
  for (const fs::directory_entry& file : fs::directory_iterator(TempFolder())) {
    const std::string* md5 = _newIndex.ResDic.Find(file.path().filename().string());
    if (file.path().extension() != ".json" && (!md5 || !HasMd5(file.path(), *md5))) strange.push_back(file.path());
  }
  for (const fs::path& path : strange) fs::remove_all(path);
}

void QVRemoteBaseMgr::EndRequest(SubmoduleInitStatus status) {
  if (status == SubmoduleInitStatus::SuccessUpdated) DropStrangeTables();
  const auto time = std::chrono::steady_clock::now() - _requestBegin;
  AuspexRequestEvent{_isFirstInstall, _isUpgradeUser, _names.EsType, _requestFiles}.Send(
      std::chrono::duration_cast<std::chrono::milliseconds>(time).count());
  _isRequesting = false;
  WriteUpdateCode(status);
  if (_requestDone) _requestDone(status);
}

QVRemoteConfigMgr::QVRemoteConfigMgr()
    : QVRemoteBaseMgr(
          {"config_index", "RemoteCSV/Config", "QVRemoteConfigMgrUpdateCodeKey", "MasterLog Config", "config"}) {}

QVRemoteConfigMgr& QVRemoteConfigMgr::Instance() {
  static QVRemoteConfigMgr instance;
  return instance;
}

std::string QVRemoteConfigMgr::GetBaseUrl() const { return AuspexServerInfo::RemoteConfigUrl(); }

void QVRemoteConfigMgr::DoInitForUpgradeUser(const SubmoduleFinish& finish) {
  FileUtils::DeleteFolder(MainFolder());
  TakeShippedIndex();
  WriteUpdateCode(SubmoduleInitStatus::SuccessNotUpdate);
  finish(SubmoduleInitStatus::SuccessNotUpdate);
}

QVRemoteCmsMgr::QVRemoteCmsMgr()
    : QVRemoteBaseMgr({"cms_index", "RemoteCSV/CMS", "QVRemoteCmsMgrUpdateCodeKey", "MasterLog CMS", "cms"}) {}

QVRemoteCmsMgr& QVRemoteCmsMgr::Instance() {
  static QVRemoteCmsMgr instance;
  return instance;
}

std::string QVRemoteCmsMgr::GetBaseUrl() const { return AuspexServerInfo::RemoteCmsUrl(); }

void QVRemoteCmsMgr::DoInitForUpgradeUser(const SubmoduleFinish& finish) {
  if (!fs::exists(ShippedIndex())) return LogFatal("Resources 目录下没有 " + ShippedIndex(), FatalLevel::P1);
  std::optional<IndexJsonModel> index;
  bool isDiskNewer = false;
  try {
    index = IndexJsonModel::ParseIndexJsonModel(CSVUtils::GetDiskFileContent(ShippedIndex()));
    if (fs::exists(DiskIndex())) {
      const auto onDisk = IndexJsonModel::ParseIndexJsonModel(CSVUtils::GetDiskFileContent(DiskIndex()));
      isDiskNewer = onDisk && index && index->Version < onDisk->Version;
      if (isDiskNewer) index = onDisk;
    }
  } catch (const std::exception& error) {
    Log::Error(std::string("DoInitForUpgradeUser: ") + error.what());
    index.reset();
    isDiskNewer = false;
  }
  FileUtils::DeleteFolder(isDiskNewer ? TempFolder() : MainFolder());
  WriteUpdateCode(SubmoduleInitStatus::SuccessNotUpdate);
  SetCurrentIndex(std::move(index));
  finish(SubmoduleInitStatus::SuccessNotUpdate);
}

}  // namespace Remote
