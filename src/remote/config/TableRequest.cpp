/*
 * Runs an update as a chain of callbacks: fetch the index, compare it with the one in use, fetch
 * the archives of the wanted tables, then extract and check each table. The stored update code is
 * Fail during the run and gets its final value in End, so an interrupted run does not count as an
 * update. The TableSet supplies paths and both indexes, and the steps share the list of needed
 * tables and the count of finished downloads.
 */
#include "remote/config/TableRequest.h"

#include <filesystem>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"
#include "foundation/data/FileUtils.h"
#include "foundation/download/QVDownloadQueue.h"
#include "foundation/download/QVFileDownloader.h"
#include "foundation/log/LogModules.h"
#include "remote/config/TableSet.h"
#include "remote/config/ZipReader.h"

namespace Remote {

using Engine::Bind;
using Foundation::FatalLevel;
using Foundation::FileUtils;
using Foundation::QVDownloaderInterface;
using Foundation::QVDownloadQueue;
namespace fs = std::filesystem;

namespace {
// The host keeps one archive for each table: "level.csv" is fetched as "level.zip".
std::string ArchiveOf(const std::string& table) { return Engine::Invariant::Replace(table, ".csv", ".zip"); }
}  // namespace

void TableRequest::Start(const std::string& baseUrl, AuspexRequestEvent event, SubmoduleFinish done) {
  _baseUrl = baseUrl.ends_with("/") ? baseUrl : baseUrl + "/";
  _event = event;
  _done = std::move(done);
  _isRunning = true;
  _needDownloadFiles.clear();
  _begin = std::chrono::steady_clock::now();
  FileUtils::DeleteFile(_tables.TempIndex());
  // From here on BestCsv no longer reads from Temp, whose tables this run may replace.
  _tables.WriteUpdateCode(SubmoduleInitStatus::Fail);
  RequestIndex();
}

void TableRequest::Stop() {
  if (_indexJsonDownloader) _indexJsonDownloader->Stop();
  if (_fileDownloadQueue) _fileDownloadQueue->Pause();
}

void TableRequest::RequestIndex() {
  fs::create_directories(_tables.TempFolder());
  _indexJsonDownloader = std::make_shared<Foundation::QVFileDownloader>();
  _indexJsonDownloader->SetUrl(_baseUrl + fs::path(_tables.TempIndex()).filename().string(), _tables.TempIndex());
  _indexJsonDownloader->SuccessCallbacks.Add(Bind(this, &TableRequest::OnIndex));
  _indexJsonDownloader->FailCallbacks.Add(
      Bind(this, [this](QVDownloaderInterface&, const std::string& error) { OnIndexFailed(error); }));
  _indexJsonDownloader->Start();
}

void TableRequest::OnIndexFailed(const std::string& error) {
  const auto tells = [&](const char* status) { return error.find(status) != std::string::npos; };
  // A host without an index is no fault.
  if (!error.empty() && !tells("404") && !tells("403")) {
    TableSet::LogFatal(
        std::string(_logTag) + " download json fail :" + _indexJsonDownloader->Url() + " message:" + error,
        FatalLevel::P2);
  }
  End(SubmoduleInitStatus::Fail);
}

void TableRequest::OnIndex() {
  const std::string name = fs::path(_tables.TempIndex()).stem();
  const int32_t current = _tables.Index()->Version;
  const auto index =
      IndexJsonModel::ParseIndexJsonModel(Engine::Files::ReadText(_indexJsonDownloader->Des()).value_or(""));
  if (!index) {
    TableSet::LogFatal("IndexJson格式异常 " + name, FatalLevel::P1);
    return End(SubmoduleInitStatus::Fail);
  }
  // An equal version goes on, because tables damaged here can still be repaired from it. With
  // version 12 in use, 11 is refused, 12 can only repair and 13 can update.
  if (index->Version < current) {
    TableSet::LogFatal(
        "IndexJson版本低 " + name + "  " + std::to_string(current) + "  " + std::to_string(index->Version),
        FatalLevel::P1);
    return End(SubmoduleInitStatus::Fail);
  }

  // IsWanted compares with the set's update index, so this must come before the loop.
  _tables.SetUpdateIndex(*index);
  for (const auto& [table, md5] : index->ResDic) {
    if (_tables.IsWanted(table, md5)) _needDownloadFiles.push_back(table);
  }
  if (!_needDownloadFiles.empty()) return RequestTables();
  // With nothing to fetch, a higher version still counts as an update: its changed tables may lie
  // in Temp from an earlier run.
  End(index->Version > current ? SubmoduleInitStatus::SuccessUpdated : SubmoduleInitStatus::SuccessNotUpdate);
}

void TableRequest::RequestTables() {
  _downloadedFiles = 0;
  _fileDownloadQueue = std::make_shared<QVDownloadQueue>();
  _fileDownloadQueue->SetMaxConcurrent(1);
  for (const std::string& name : _needDownloadFiles) {
    _fileDownloadQueue->Add(_baseUrl + ArchiveOf(name), _tables.TempFolder() + "/" + ArchiveOf(name));
  }
  // VerifyTables compares this count with the number of needed tables, so a single failed download
  // fails the whole update.
  _fileDownloadQueue->OneItemSuccess.Add(Bind(this, [this] { ++_downloadedFiles; }));
  _fileDownloadQueue->OneItemFail.Add(
      Bind(this, [this](QVDownloadQueue&, QVDownloaderInterface& job, const std::string& error) {
        TableSet::LogFatal(std::string(_logTag) + " download csv fail " + error + ": " + job.Url(), FatalLevel::P2);
      }));
  _fileDownloadQueue->QueueFinished.Add(Bind(this, &TableRequest::VerifyTables));
  _fileDownloadQueue->Resume();
}

void TableRequest::VerifyTables() {
  // A queue that finishes after End must not verify and report again.
  if (!_isRunning) return;
  bool isSound = _downloadedFiles == _needDownloadFiles.size();
  if (isSound) {
    try {
      // A wrong MD5 does not end the loop, so each such table is logged and deleted; an exception
      // does end it.
      for (const std::string& name : _needDownloadFiles) {
        if (!VerifyTable(name)) isSound = false;
      }
    } catch (const std::exception& error) {
      TableSet::LogFatal(std::string("md5校验 ") + error.what(), FatalLevel::P1, std::current_exception());
      isSound = false;
    }
  }
  End(isSound ? SubmoduleInitStatus::SuccessUpdated : SubmoduleInitStatus::Fail);
}

// Throws when the rest need not be looked at.
bool TableRequest::VerifyTable(const std::string& name) {
  const std::string folder = _tables.TempFolder();
  const std::string table = folder + "/" + name;
  const std::string archive = folder + "/" + ArchiveOf(name);
  if (!fs::exists(archive)) throw std::runtime_error("temp文件不存在: " + ArchiveOf(name));
  // If the extraction then fails, no table of an earlier run is left under this name.
  FileUtils::DeleteFile(table);
  if (!ZipReader::ExtractOne(archive, name, folder)) throw std::runtime_error("temp文件不存在: " + table);
  if (TableSet::HasMd5(table, _tables.UpdateIndex().ResDic.At(name))) return true;
  // DropStrangeFiles keeps every .csv after a failure, so the bad one has to go here.
  FileUtils::DeleteFile(table);
  TableSet::LogFatal("md5校验失败: " + name, FatalLevel::P1);
  return false;
}

// Only the index and tables stay. Those of a version that was given up before it was complete must not become part of
// this one.
void TableRequest::DropStrangeFiles(bool isComplete) const {
  // Paths are collected first, because removing entries while the iterator runs makes it
  // unspecified what it still visits. With the error code, a missing folder gives an empty loop
  // instead of an exception.
  std::vector<fs::path> strange;
  std::error_code missing;
  for (const fs::directory_entry& file : fs::directory_iterator(_tables.TempFolder(), missing)) {
    const fs::path& path = file.path();
    const std::string* md5 = _tables.UpdateIndex().ResDic.Find(path.filename().string());
    // After anything but a completed update every .csv stays, so the next run can skip those with
    // the right MD5. After a completed one a .csv must match its entry in the index. Archives go
    // in both cases.
    const bool isTable = path.extension() == ".csv" && (!isComplete || (md5 && TableSet::HasMd5(path, *md5)));
    if (!isTable && path != _tables.TempIndex()) strange.push_back(path);
  }
  for (const fs::path& path : strange) fs::remove_all(path);
}

void TableRequest::End(SubmoduleInitStatus status) {
  // Cleaning comes before the code is written: once SuccessUpdated is stored, tables may be read
  // from Temp.
  DropStrangeFiles(status == SubmoduleInitStatus::SuccessUpdated);
  const auto time = std::chrono::steady_clock::now() - _begin;
  // Counts the files asked for, not those received: three wanted tables give 4, even when a
  // download failed.
  _event.Files = 1 + static_cast<int>(_needDownloadFiles.size());  // the index too
  _event.Send(std::chrono::duration_cast<std::chrono::milliseconds>(time).count());
  // Cleared before the callback, which therefore sees the request as finished and may start
  // another.
  _isRunning = false;
  _tables.WriteUpdateCode(status);
  if (_done) _done(status);
}

}  // namespace Remote
