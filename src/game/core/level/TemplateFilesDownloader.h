#pragma once

#include <deque>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/base/Tracked.h"

namespace Foundation {
class QVDownloaderInterface;
class QVFileDownloader;
}  // namespace Foundation

namespace GameCore {

// Fetches missing level files one after another. A failed one has a second try after all others, and a file counts
// only once it has been loaded as a level.
class TemplateFilesDownloader : public Engine::Tracked {
 public:
  enum class Status { Idle = 0, Ongoing = 1 };
  static constexpr int MaxRetryTimes = 2;

  explicit TemplateFilesDownloader(const std::string& owner) : _tag("_" + owner) {}

  // Not one that is queued or there already.
  void TryEnqueue(const std::string& templateId);
  void Start();
  void Pause();
  Status GetStatus() const { return _status; }

 private:
  void StartDownload();
  void HandleFailedTemplates();
  void DownloadOne(const std::string& templateId);
  void DownloadOneFinish(const std::string& templateId, const std::string& message);
  void ContinueDownload(const std::string& templateId, bool needRetry);
  std::string Module() const { return "LevelTemplate" + _tag; }

  std::string _tag;
  Status _status = Status::Idle;
  std::deque<std::string> _queue;  // the first is in progress
  std::vector<std::string> _failed;
  std::unordered_map<std::string, int> _tries;  // failed ones
  std::shared_ptr<Foundation::QVFileDownloader> _download;
};

}  // namespace GameCore
