/*
 * Runs several file downloads as one job. StartDownload gives each file its share of the progress
 * and hooks the group's callbacks to the idle ones before it starts them. From then on the files
 * drive it: a callback finds its items by URL and updates them, and when a file ends, Judge
 * decides whether the whole job is over. The list is emptied before the final action runs, so that
 * action may fill the group anew.
 */
#include "uikit/download/GroupFileDownloader.h"

#include <algorithm>

namespace UiKit {

using Engine::Bind;
using Foundation::QVDownloaderInterface;

GroupFileDownloader::GroupFileDownloader(FileDownloader::SuccessAction successAction,
                                         FileDownloader::FailedAction failedAction,
                                         FileDownloader::ProgressAction progressAction)
    : _successAction(std::move(successAction)),
      _failedAction(std::move(failedAction)),
      _progressAction(std::move(progressAction)) {}

void GroupFileDownloader::AddItem(Item item) {
  // Without a downloader an item counts as failed from the beginning: a required one fails the
  // group at the next Judge, an optional one is passed over.
  item->Status = item->FileDownloader ? DownloadStatus::Idle : DownloadStatus::Failed;
  item->Progress = 0;
  _items.push_back(std::move(item));
}

void GroupFileDownloader::StartDownload() {
  _status = DownloadStatus::Loading;
  int64_t total = 0;
  for (const Item& item : _items) total += item->MaySizeKb;
  std::vector<Item> started;
  for (const Item& item : _items) {
    // Sizes of 100 and 300 give shares of 0.25 and 0.75. When the sizes add up to 0, four files
    // get 0.25 each.
    item->ProgressPercent = total > 0 ? static_cast<float>(item->MaySizeKb) / static_cast<float>(total)
                                      : 1 / static_cast<float>(_items.size());
    if (item->Status != DownloadStatus::Idle) continue;
    started.push_back(item);
    item->Status = DownloadStatus::Loading;
    FileDownloader& download = *item->FileDownloader;
    download.SuccessCallbacks.Add(Bind(this, &GroupFileDownloader::Success));
    download.ProgressCallbacks.Add(Bind(this, &GroupFileDownloader::DownloadProgress));
    download.FailCallbacks.Add(Bind(this, &GroupFileDownloader::Fail));
  }
  // There may be nothing to fetch. That, and a start that fails at once, may end this group, fill it anew or destroy
  // it.
  const Engine::Ref<GroupFileDownloader> self(this);
  Judge("");
  for (const Item& item : started) {
    // The group is tested first, because _items can be read only while it lives. A file that has
    // left the list must not start.
    if (!self || std::ranges::find(_items, item) == _items.end()) return;
    item->FileDownloader->StartDownload();
  }
}

void GroupFileDownloader::StopDownload() {
  _status = DownloadStatus::Idle;
  for (const Item& item : _items) {
    if (!item->FileDownloader) continue;
    // Finished files become idle too, so the next start fetches them again.
    item->Status = DownloadStatus::Idle;
    FileDownloader& download = *item->FileDownloader;
    download.SuccessCallbacks.Remove(Bind(this, &GroupFileDownloader::Success));
    download.ProgressCallbacks.Remove(Bind(this, &GroupFileDownloader::DownloadProgress));
    download.FailCallbacks.Remove(Bind(this, &GroupFileDownloader::Fail));
    download.StopDownload();
  }
}

void GroupFileDownloader::DestroyDownloadManager() {
  OnGroupTaskOver(false);
  // OnGroupTaskOver(false) leaves Failed behind, which would misreport files dropped on request.
  _status = DownloadStatus::Idle;
}

void GroupFileDownloader::DownloadProgress(QVDownloaderInterface& download, int percent) {
  float sum = 0;
  for (const Item& item : _items) {
    if (item->Url() == download.Url()) item->Progress = percent;
    sum += item->ProgressPercent * static_cast<float>(item->Progress);
  }
  // Shares of 0.25 and 0.75 at 50 and 100 percent make 87.5, reported as 87.
  _progressAction(static_cast<int>(sum));
}

void GroupFileDownloader::Success(QVDownloaderInterface& download) {
  SetStatus(download.Url(), DownloadStatus::Success);
  Judge("");
}

void GroupFileDownloader::Fail(QVDownloaderInterface& download, const std::string& message) {
  SetStatus(download.Url(), DownloadStatus::Failed);
  Judge(message);
}

void GroupFileDownloader::SetStatus(const std::string& url, DownloadStatus status) {
  for (const Item& item : _items) {
    if (item->Url() == url) item->Status = status;
  }
}

void GroupFileDownloader::Judge(const std::string& message) {
  const auto isLost = [](const Item& item) { return item->Required && item->Status == DownloadStatus::Failed; };
  // Leans on the order of DownloadStatus: what stands before Success counts as still open.
  const auto isOpen = [](const Item& item) { return item->Status < DownloadStatus::Success; };
  if (std::ranges::any_of(_items, isLost)) {
    OnGroupTaskOver(false);
    // Must stay the last step, since the action may destroy this group.
    _failedAction(message);
  } else if (std::ranges::none_of(_items, isOpen)) {
    OnGroupTaskOver(true);
    _successAction();
  }
}

void GroupFileDownloader::OnGroupTaskOver(bool isSuccess) {
  _status = isSuccess ? DownloadStatus::Success : DownloadStatus::Failed;
  // The local list keeps the files alive through the loop, while code called from there finds the
  // group empty.
  const std::vector<Item> items = std::move(_items);
  _items.clear();
  for (const Item& item : items) {
    if (item->FileDownloader) item->FileDownloader->DestroyDownloadManager();
  }
}

}  // namespace UiKit
