#pragma once

#include <chrono>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/Tracked.h"
#include "remote/config/AuspexRequestEvent.h"
#include "remote/config/IMasterSubmodule.h"

namespace Foundation {
class QVDownloadQueue;
class QVFileDownloader;
}  // namespace Foundation

namespace Remote {

class TableSet;

// Asks a file host for newer tables of a set. Changed ones are fetched into its Temp folder and verified there, all or
// none. One request runs at a time.
class TableRequest : public Engine::Tracked {
 public:
  TableRequest(TableSet& tables, const char* logTag) : _tables(tables), _logTag(logTag) {}

  // baseUrl: the host's folder with the index and the archives. The set must have an index.
  void Start(const std::string& baseUrl, AuspexRequestEvent event, SubmoduleFinish done);
  bool IsRunning() const { return _isRunning; }
  void Stop();

 private:
  void RequestIndex();
  void OnIndexFailed(const std::string& error);
  void OnIndex();
  void RequestTables();
  void VerifyTables();
  bool VerifyTable(const std::string& name);
  void DropStrangeFiles(bool isComplete) const;
  void End(SubmoduleInitStatus status);

  TableSet& _tables;
  const char* const _logTag;
  std::string _baseUrl;  // ends with a slash
  AuspexRequestEvent _event;
  SubmoduleFinish _done;
  bool _isRunning = false;
  std::chrono::steady_clock::time_point _begin;
  std::vector<std::string> _needDownloadFiles;
  size_t _downloadedFiles = 0;
  std::shared_ptr<Foundation::QVFileDownloader> _indexJsonDownloader;
  std::shared_ptr<Foundation::QVDownloadQueue> _fileDownloadQueue;
};

}  // namespace Remote
