#pragma once

#include <memory>
#include <string>

#include "engine/base/Event.h"

namespace Foundation {

enum class DownloaderState { Pending = 0, Ongoing = 1, Success = 2, Fail = 3 };

// A download job: where from, where to, and who is told. Make jobs with std::make_shared; a running one is kept
// alive. Everything happens on the main thread.
class QVDownloaderInterface : public std::enable_shared_from_this<QVDownloaderInterface> {
 public:
  using Success = Engine::Delegate<void(QVDownloaderInterface&)>;
  using Fail = Engine::Delegate<void(QVDownloaderInterface&, const std::string& errorMessage)>;
  using DownloadProgress = Engine::Delegate<void(QVDownloaderInterface&, int percent)>;

  virtual ~QVDownloaderInterface() = default;

  Engine::Event<QVDownloaderInterface&> SuccessCallbacks;
  Engine::Event<QVDownloaderInterface&, const std::string&> FailCallbacks;
  Engine::Event<QVDownloaderInterface&, int> ProgressCallbacks;

  const std::string& Url() const { return _url; }
  const std::string& Des() const { return _des; }
  DownloaderState State() const { return _state; }
  void SetState(DownloaderState state) { _state = state; }
  const std::string& ErrorMsg() const { return _errorMsg; }
  void SetErrorMsg(std::string message) { _errorMsg = std::move(message); }

  virtual void SetUrl(const std::string& url, const std::string& des) {
    _url = url;
    _des = des;
  }
  virtual void Start() = 0;
  void Stop();

 private:
  std::string _url;
  std::string _des;
  DownloaderState _state = DownloaderState::Pending;
  std::string _errorMsg;
};

// A job that fetches a file, with time-outs in whole seconds: for the whole transfer, and without a change of the
// whole percent.
class QVTimedDownloader : public QVDownloaderInterface {
 public:
  void SetTimeoutSeconds(int sessionTimeout, int noResponseTimeout) {
    _sessionTimeout = sessionTimeout;
    _noResponseTimeout = noResponseTimeout;
  }
  int SessionTimeout() const { return _sessionTimeout; }
  int NoResponseTimeout() const { return _noResponseTimeout; }

 private:
  int _sessionTimeout = 300;
  int _noResponseTimeout = 10;
};

}  // namespace Foundation
