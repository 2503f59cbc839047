#pragma once

#include <string>

#include "engine/base/Delegate.h"
#include "foundation/download/QVResumableDownloader.h"

namespace UiKit {

// One file on its way, with plain actions for its end and its progress in percent. Make it with std::make_shared.
class FileDownloader : public Foundation::QVResumableDownloader {
 public:
  using SuccessAction = Engine::Action;
  using FailedAction = Engine::Delegate<void(const std::string& message)>;
  using ProgressAction = Engine::Delegate<void(int percent)>;

  // Time-outs of 0 keep those of every download.
  FileDownloader(const std::string& url, const std::string& path, int sessionTimeout, int noResponseTimeout,
                 SuccessAction successAction, FailedAction failedAction, ProgressAction progressAction);

  void StartDownload() { Start(); }
  void StopDownload() { Stop(); }
  // Nobody hears of it any more.
  void DestroyDownloadManager();

 private:
  void OnSuccess();
  void OnFail(QVDownloaderInterface&, const std::string& message);
  void OnProgress(QVDownloaderInterface&, int percent) { _progressAction(percent); }

  SuccessAction _successAction;
  FailedAction _failedAction;
  ProgressAction _progressAction;
};

}  // namespace UiKit
