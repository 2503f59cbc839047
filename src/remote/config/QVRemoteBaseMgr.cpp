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
  std::error_code error;
  return fs::is_regular_file(path, error) &&
         Invariant::EqualsIgnoringCase(CSVUtils::MD5EncryptString(CSVUtils::GetDiskFileContent(path)), md5);
}

// Nothing when it is missing or damaged.
std::optional<IndexJsonModel> ReadIndex(const std::string& path) {
  const auto text = Files::ReadText(path);
  return text ? IndexJsonModel::ParseIndexJsonModel(*text) : std::nullopt;
}

void Write(const std::string& path, const std::string& text) {
  if (!Files::WriteSafely(path, text)) throw std::runtime_error("cannot write " + path);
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

std::string QVRemoteBaseMgr::ShippedCsv(const std::string& name) const {
  return QVConfigPathUtil::GetInitCsvFilePath(_names.MainFolder, fs::path(name).stem(), "csv");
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
    TakeNewestIndex();
    if (UpdateCode() == SubmoduleInitStatus::SuccessUpdated && !IsUpdateWhole()) {
      LogFatal("md5校验失败: " + TempFolder(), FatalLevel::P1);
      WriteUpdateCode(SubmoduleInitStatus::Fail);
    }
    finish(UpdateCode());
  }
}

void QVRemoteBaseMgr::SetCurrentIndex(std::optional<IndexJsonModel> index) {
  if (index) _currentIndex = std::move(index);
}

void QVRemoteBaseMgr::TakeShippedIndex() {
  if (!fs::exists(ShippedIndex())) return LogFatal("Resources 目录下没有 " + ShippedIndex(), FatalLevel::P1);
  const auto index = ReadIndex(ShippedIndex());
  if (!index) LogFatal("解析Asset-Json错误", FatalLevel::P1);
  SetCurrentIndex(index);
}

// The package may have changed without a new version of the game.
void QVRemoteBaseMgr::TakeNewestIndex() {
  const auto shipped = ReadIndex(ShippedIndex());
  const auto onDisk = ReadIndex(DiskIndex());
  if (onDisk && (!shipped || shipped->Version <= onDisk->Version)) return SetCurrentIndex(onDisk);
  if (!onDisk && fs::exists(DiskIndex())) LogFatal("解析Disk-Json错误", FatalLevel::P1);
  FileUtils::DeleteFolder(MainFolder() + "/Disk");
  TakeShippedIndex();
}

// What an earlier launch has verified may have been damaged since, or belong to another package.
bool QVRemoteBaseMgr::IsUpdateWhole() {
  const auto index = ReadIndex(TempIndex());
  if (!index || !_currentIndex || index->Version < _currentIndex->Version) return false;
  _newIndex = *index;
  return std::none_of(index->ResDic.begin(), index->ResDic.end(),
                      [this](const auto& file) { return IsWanted(file.first, file.second); });
}

OrderedMap<std::string, std::string> QVRemoteBaseMgr::GetAllConfigCsvPaths(
    const std::vector<std::string>& tables) const {
  OrderedMap<std::string, std::string> paths;
  for (const std::string& given : tables) {
    const std::string table = fs::path(given).stem();
    if (table.empty()) {
      LogFatal("fileNameWithoutExtension 为空", FatalLevel::P1);
    } else {
      paths.Set(table, BestCsv(table + ".csv"));
    }
  }
  return paths;
}

// The newest file whose text is the one that its index tells; the shipped one is the last resort.
std::string QVRemoteBaseMgr::BestCsv(const std::string& name) const {
  const auto isGood = [&](const std::string& path, const IndexJsonModel& index) {
    const std::string* md5 = index.ResDic.Find(name);
    return md5 && !_unreadable.contains(path) && HasMd5(path, *md5);
  };
  const std::string updated = TempFolder() + "/" + name;
  if (UpdateCode() == SubmoduleInitStatus::SuccessUpdated && isGood(updated, _newIndex)) return updated;
  if (_currentIndex && isGood(DiskCsv(name), *_currentIndex)) return DiskCsv(name);
  return ShippedCsv(name);
}

std::string QVRemoteBaseMgr::ReplaceCsvPath(const std::string& table, const std::string& unreadablePath) {
  _unreadable.insert(unreadablePath);
  const std::string next = BestCsv(table + ".csv");
  return _unreadable.contains(next) ? "" : next;
}

// The index comes last: until then the tables here are those of the update, or count as damaged and are not read.
void QVRemoteBaseMgr::SaveUpdateData(bool save) {
  if (!save || !_currentIndex || UpdateCode() != SubmoduleInitStatus::SuccessUpdated) return;
  IndexJsonModel index = *_currentIndex;
  index.Version = _newIndex.Version;
  for (const auto& [name, md5] : _newIndex.ResDic) {
    const std::string updated = TempFolder() + "/" + name;
    const auto text = Files::ReadText(updated);
    if (!text || _unreadable.contains(updated)) continue;
    Write(DiskCsv(name), *text);
    index.ResDic.Set(name, md5);
  }
  Write(DiskIndex(), index.ToJson());
  _currentIndex = std::move(index);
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
  FileUtils::DeleteFile(TempIndex());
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
  _indexJsonDownloader->SuccessCallbacks.Add(Bind(this, &QVRemoteBaseMgr::OnIndex));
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

  _newIndex = *index;
  _needDownloadFiles.clear();
  for (const auto& [name, md5] : _newIndex.ResDic) {
    if (IsWanted(name, md5)) _needDownloadFiles.push_back(name);
  }
  if (!_needDownloadFiles.empty()) return RequestTables();
  const bool isNewer = _newIndex.Version > _currentIndex->Version;
  EndRequest(isNewer ? SubmoduleInitStatus::SuccessUpdated : SubmoduleInitStatus::SuccessNotUpdate);
}

// Known to this version of the game, changed by a newer set or damaged here, and not fetched already by an earlier
// request.
bool QVRemoteBaseMgr::IsWanted(const std::string& name, const std::string& md5) const {
  const std::string* currentMd5 = _currentIndex->ResDic.Find(name);
  if (!currentMd5) return false;
  const bool isSame = _newIndex.Version == _currentIndex->Version || Invariant::EqualsIgnoringCase(*currentMd5, md5);
  const bool isHere = HasMd5(DiskCsv(name), *currentMd5) || HasMd5(ShippedCsv(name), *currentMd5);
  return !(isSame && isHere) && !HasMd5(TempFolder() + "/" + name, md5);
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
  if (!ZipReader::ExtractOne(TempFolder() + "/" + archive, name, TempFolder()))
    throw std::runtime_error("temp文件不存在: " + table);
  if (HasMd5(table, _newIndex.ResDic.At(name))) return true;
  FileUtils::DeleteFile(table);
  LogFatal("md5校验失败: " + name, FatalLevel::P1);
  return false;
}

// Only the index and tables stay. Those of a version that was given up before it was complete must not become part of
// this one.
void QVRemoteBaseMgr::DropStrangeFiles(bool isComplete) {
  std::vector<fs::path> strange;
  std::error_code missing;
  for (const fs::directory_entry& file : fs::directory_iterator(TempFolder(), missing)) {
    const fs::path& path = file.path();
    const std::string* md5 = _newIndex.ResDic.Find(path.filename().string());
    const bool isTable = path.extension() == ".csv" && (!isComplete || (md5 && HasMd5(path, *md5)));
    if (!isTable && path != TempIndex()) strange.push_back(path);
  }
  for (const fs::path& path : strange) fs::remove_all(path);
}

void QVRemoteBaseMgr::EndRequest(SubmoduleInitStatus status) {
  DropStrangeFiles(status == SubmoduleInitStatus::SuccessUpdated);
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
