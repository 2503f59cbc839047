/*
 * Connects the callback lists of the resumable download to three plain actions given at
 * construction. The object listens to its own lists, so others can add themselves there beside it.
 * The end actions run under a guard that knows the url; progress goes straight to its action.
 */
#include "uikit/download/FileDownloader.h"

#include "foundation/log/LogManager.h"

namespace UiKit {

using Engine::Bind;
using Foundation::FatalLevel;
using Foundation::LogManager;

FileDownloader::FileDownloader(const std::string& url, const std::string& path, int sessionTimeout,
                               int noResponseTimeout, SuccessAction successAction, FailedAction failedAction,
                               ProgressAction progressAction)
    : _successAction(std::move(successAction)),
      _failedAction(std::move(failedAction)),
      _progressAction(std::move(progressAction)) {
  SetUrl(url, path);
  // Each time-out is decided by itself: 30 and 0 set the session to 30 and keep the usual limit
  // for no response. Negative values count as 0.
  SetTimeoutSeconds(sessionTimeout > 0 ? sessionTimeout : SessionTimeout(),
                    noResponseTimeout > 0 ? noResponseTimeout : NoResponseTimeout());
  SuccessCallbacks.Add(Bind(this, &FileDownloader::OnSuccess));
  FailCallbacks.Add(Bind(this, &FileDownloader::OnFail));
  ProgressCallbacks.Add(Bind(this, &FileDownloader::OnProgress));
}

void FileDownloader::DestroyDownloadManager() {
  // Cleared before the stop, so that nothing the stop may report gets through. This removes the
  // listeners others have added as well.
  SuccessCallbacks.Clear();
  FailCallbacks.Clear();
  ProgressCallbacks.Clear();
  StopDownload();
}

// A group that waits for the file must hear of its end even when the file's own action fails.
void FileDownloader::OnSuccess() {
  LogManager::Guard("Success action of " + Url(), Foundation::LogModules::Downloader, FatalLevel::P2,
                    [&] { _successAction(); });
}

void FileDownloader::OnFail(QVDownloaderInterface&, const std::string& message) {
  LogManager::Guard("Failure action of " + Url(), Foundation::LogModules::Downloader, FatalLevel::P2,
                    [&] { _failedAction(message); });
}

}  // namespace UiKit
