#pragma once

#include <chrono>
#include <memory>
#include <optional>
#include <string>
#include <unordered_set>
#include <vector>

#include "engine/base/Tracked.h"
#include "remote/config/IMasterSubmodule.h"
#include "remote/config/IndexJsonModel.h"

namespace Foundation {
class QVDownloadQueue;
class QVFileDownloader;
}  // namespace Foundation

namespace Remote {

// Keeps one set of tables current. They ship with the game; a file host may have newer ones. Changed tables are
// fetched into a Temp folder and verified; the next launch reads them from there and makes them the Disk set,
// all or none. Main thread only.
class QVRemoteBaseMgr : public Engine::Tracked, public ITableSource {
 public:
  void Init(bool isFirstInstall, bool isUpgradeUser, bool dontUpdate, SubmoduleFinish finish) override;
  void SaveUpdateData(bool save) override;
  void ApxInitFinished() override;
  int32_t GetVersion() const override { return _currentIndex ? _currentIndex->Version : -1; }
  Engine::OrderedMap<std::string, std::string> GetAllConfigCsvPaths(
      const std::vector<std::string>& tables) const override;
  std::string ReplaceCsvPath(const std::string& table, const std::string& unreadablePath) override;

 protected:
  struct Names {
    const char* IndexJson;
    const char* MainFolder;     // below the persistent data, and below the extracted archive
    const char* UpdateCodeKey;  // the preference with the state of the last update
    const char* LogTag;
    const char* EsType;
  };
  explicit QVRemoteBaseMgr(const Names& names) : _names(names) {}

  virtual std::string GetBaseUrl() const = 0;
  virtual void DoInitForUpgradeUser(const SubmoduleFinish& finish) = 0;

  std::string MainFolder() const;
  std::string TempFolder() const { return MainFolder() + "/Temp"; }
  std::string DiskIndex() const { return MainFolder() + "/Disk/" + _names.IndexJson + ".json"; }
  std::string ShippedIndex() const;
  void TakeShippedIndex();
  void WriteUpdateCode(SubmoduleInitStatus status) const;
  void SetCurrentIndex(std::optional<IndexJsonModel> index);
  static void LogFatal(const std::string& message, std::string_view level, std::exception_ptr exception = nullptr);

 private:
  std::string TempIndex() const { return TempFolder() + "/" + _names.IndexJson + ".json"; }
  std::string DiskCsv(const std::string& name) const { return MainFolder() + "/Disk/" + name; }
  std::string ShippedCsv(const std::string& name) const;
  std::string BestCsv(const std::string& name) const;
  SubmoduleInitStatus UpdateCode() const;
  void TakeNewestIndex();
  bool IsUpdateWhole();

  void Request(SubmoduleFinish done);
  void RequestIndex();
  void OnIndexFailed(const std::string& error);
  void OnIndex();
  bool IsWanted(const std::string& name, const std::string& md5) const;
  void RequestTables();
  void VerifyTables();
  bool VerifyTable(const std::string& name);
  void DropStrangeFiles(bool isComplete);
  void EndRequest(SubmoduleInitStatus status);
  std::string AddressOf(const std::string& file) const;

  Names _names;
  std::optional<IndexJsonModel> _currentIndex;
  bool _isFirstInstall = false;
  bool _isUpgradeUser = false;
  bool _dontUpdate = false;
  std::unordered_set<std::string> _unreadable;  // files

  // The request that runs, of which there is one at a time.
  bool _isRequesting = false;
  SubmoduleFinish _requestDone;
  std::chrono::steady_clock::time_point _requestBegin;
  int _requestFiles = 0;
  IndexJsonModel _newIndex;  // of the tables in Temp
  std::vector<std::string> _needDownloadFiles;
  size_t _downloadedFiles = 0;
  std::shared_ptr<Foundation::QVFileDownloader> _indexJsonDownloader;
  std::shared_ptr<Foundation::QVDownloadQueue> _fileDownloadQueue;
};

// The configuration tables. A new version of the game begins with its shipped ones.
class QVRemoteConfigMgr : public QVRemoteBaseMgr {
 public:
  QVRemoteConfigMgr();
  static QVRemoteConfigMgr& Instance();

 protected:
  std::string GetBaseUrl() const override;
  void DoInitForUpgradeUser(const SubmoduleFinish& finish) override;
};

// The content tables. A new version of the game keeps downloaded ones that are newer than its own.
class QVRemoteCmsMgr : public QVRemoteBaseMgr {
 public:
  QVRemoteCmsMgr();
  static QVRemoteCmsMgr& Instance();

 protected:
  std::string GetBaseUrl() const override;
  void DoInitForUpgradeUser(const SubmoduleFinish& finish) override;
};

}  // namespace Remote
