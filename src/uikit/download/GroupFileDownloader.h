#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Tracked.h"
#include "uikit/download/DownloadItem.h"

namespace UiKit {

// Fetches files together and reports one progress and one end: failure as soon as a required file fails, success when
// nothing is on its way any more. Then it is empty and may be filled again, from inside its own actions too.
class GroupFileDownloader : public Engine::Tracked {
 public:
  using Item = std::shared_ptr<DownloadItem>;

  GroupFileDownloader(FileDownloader::SuccessAction successAction, FileDownloader::FailedAction failedAction,
                      FileDownloader::ProgressAction progressAction);
  ~GroupFileDownloader() override { OnGroupTaskOver(false); }

  DownloadStatus Status() const { return _status; }

  void AddItem(Item item);  // one that another group has ended with is fetched again
  // Without files it succeeds at once.
  void StartDownload();
  // Keeps its files for another start; nothing is reported.
  void StopDownload();
  // Drops all files; nothing is reported.
  void DestroyDownloadManager();

 private:
  void Success(Foundation::QVDownloaderInterface& download);
  void Fail(Foundation::QVDownloaderInterface& download, const std::string& message);
  void DownloadProgress(Foundation::QVDownloaderInterface& download, int percent);
  void SetStatus(const std::string& url, DownloadStatus status);
  // Ends the group when its files allow it.
  void Judge(const std::string& message);
  void OnGroupTaskOver(bool isSuccess);

  std::vector<Item> _items;
  DownloadStatus _status = DownloadStatus::Idle;
  FileDownloader::SuccessAction _successAction;
  FileDownloader::FailedAction _failedAction;
  FileDownloader::ProgressAction _progressAction;
};

}  // namespace UiKit
