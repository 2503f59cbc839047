/*
 * Collects the settings of a download and makes a FileDownloader from them in Build. The setters
 * return the builder for chaining and work in any order; calling one again replaces its earlier
 * values.
 */
#pragma once

#include <memory>
#include <string>
#include <utility>

#include "uikit/download/FileDownloader.h"

namespace UiKit {

// Makes a FileDownloader step by step.
class FileDownloaderBuilder {
 public:
  FileDownloaderBuilder& Url(std::string url, std::string path) {
    _url = std::move(url);
    _path = std::move(path);
    return *this;
  }
  FileDownloaderBuilder& Timeout(int sessionTimeout, int noResponseTimeout) {
    _sessionTimeout = sessionTimeout;
    _noResponseTimeout = noResponseTimeout;
    return *this;
  }
  FileDownloaderBuilder& OnSuccess(FileDownloader::SuccessAction action) {
    _successAction = std::move(action);
    return *this;
  }
  FileDownloaderBuilder& OnFail(FileDownloader::FailedAction action) {
    _failedAction = std::move(action);
    return *this;
  }
  FileDownloaderBuilder& OnProgress(FileDownloader::ProgressAction action) {
    _progressAction = std::move(action);
    return *this;
  }

  // Copies the settings instead of moving them, so the builder can be used again; each call gives
  // a separate downloader, which is not started here.
  std::shared_ptr<FileDownloader> Build() const {
    return std::make_shared<FileDownloader>(_url, _path, _sessionTimeout, _noResponseTimeout, _successAction,
                                            _failedAction, _progressAction);
  }

 private:
  std::string _url;
  std::string _path;
  // Left at 0, a time-out makes the FileDownloader keep its usual one.
  int _sessionTimeout = 0;
  int _noResponseTimeout = 0;
  // An action that was not set is handed on as it was default-made.
  FileDownloader::SuccessAction _successAction;
  FileDownloader::FailedAction _failedAction;
  FileDownloader::ProgressAction _progressAction;
};

}  // namespace UiKit
