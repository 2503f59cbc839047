#include "foundation/download/QVDownloadManager.h"

#include <filesystem>

#include "engine/base/Files.h"
#include "engine/base/GameTime.h"
#include "engine/base/Log.h"
#include "engine/device/DeviceProfile.h"
#include "engine/web/WebRequest.h"
#include "foundation/data/CSVUtils.h"
#include "foundation/data/FileUtils.h"
#include "foundation/data/Guid.h"
#include "foundation/download/DownloadHandlerFileRange.h"
#include "foundation/download/QVFileDownloader.h"
#include "foundation/download/QVResumableDownloader.h"
#include "foundation/download/QVTextureDownloader.h"
#include "foundation/log/LogManager.h"

namespace Foundation {

using Engine::Routine;
using Engine::WebCall;
using Engine::WebOutcome;
using Engine::WebRequest;

namespace {

void LogFault(const std::string& message) {
  const std::exception_ptr exception = std::current_exception();
  LogManager::LogFatal(message + Engine::Log::MessageOf(exception), exception, LogModules::Downloader, FatalLevel::P2);
}

}  // namespace

void QVDownloadManager::OnCreate() {
  constexpr int FirstLevelThatAborts = 24;
  _disableAbort = Engine::DeviceProfile::Current().ApiLevel < FirstLevelThatAborts;
}

QVDownloadManager::~QVDownloadManager() {
  for (const auto& [url, transfer] : _downloadingUrlDic) transfer.Routine.Stop();
}

void QVDownloadManager::StartFileDownload(std::shared_ptr<QVFileDownloader> job) {
  Start(job, [&] { return TransferFile(job); });
}
void QVDownloadManager::StartResumableFileDownload(std::shared_ptr<QVResumableDownloader> job) {
  Start(job, [&] { return TransferResumable(job); });
}
void QVDownloadManager::StartTextureDownload(std::shared_ptr<QVTextureDownloader> job) {
  Start(job, [&] { return TransferTexture(job); });
}

void QVDownloadManager::Start(const Job& job, const std::function<Routine()>& transfer) {
  if (_ongoingTable.Contains(job.get())) return;
  const std::string url = job->Url();
  if (Transfer* running = _downloadingUrlDic.Find(url)) {
    running->Jobs.push_back(job);
    return;
  }
  _downloadingUrlDic[url].Jobs.push_back(job);
  const auto routine = Engine::RoutineRunner::Shared().Start(transfer(), "download of " + url);
  Transfer* started = _downloadingUrlDic.Find(url);
  if (started && routine.IsRunning()) started->Routine = routine;
}

Routine QVDownloadManager::TransferFile(std::shared_ptr<QVFileDownloader> job) {
  const std::string url = job->Url();
  const std::string file = job->Des() + "." + Guid::New();
  job->SetState(DownloaderState::Ongoing);
  WebCall call;
  call.Url = url;
  call.File = file;
  call.TimeoutSeconds = job->SessionTimeout();
  const auto request = std::make_shared<WebRequest>(std::move(call));
  co_await Watch(job, request, url);
  if (request->Answer().IsSuccess()) {
    Deliver(*job, url, file);
  } else {
    AnnounceFailure(url, request->Answer().Error);
  }
}

Routine QVDownloadManager::TransferResumable(std::shared_ptr<QVResumableDownloader> job) {
  const std::string url = job->Url();
  job->SetState(DownloaderState::Ongoing);
  WebCall call;
  call.Url = url;
  call.TimeoutSeconds = job->SessionTimeout();
  std::unique_ptr<DownloadHandlerFileRange> handler;
  std::string failure;
  try {
    handler = std::make_unique<DownloadHandlerFileRange>(job->Des() + "." + CSVUtils::MD5EncryptString(url), call);
  } catch (const std::exception& error) {
    LogFault("下载文件: ");
    failure = error.what();
  }
  if (!handler) {
    AnnounceFailure(url, failure);
    co_return;
  }

  const auto request = std::make_shared<WebRequest>(std::move(call));
  co_await Watch(job, request, url);
  handler->Close();
  const Engine::WebAnswer& answer = request->Answer();
  if (answer.IsSuccess() && handler->IsComplete()) {
    handler->DeleteVersion();
    Deliver(*job, url, handler->Path());
  } else {
    // A broken connection keeps what has come for the next attempt.
    if (answer.Outcome == WebOutcome::ProtocolError || handler->IsUseless()) handler->Delete();
    AnnounceFailure(url, answer.IsSuccess() ? "The file is not complete" : answer.Error);
  }
}

Routine QVDownloadManager::TransferTexture(std::shared_ptr<QVTextureDownloader> job) {
  const std::string url = job->Url();
  const std::string des = job->Des();
  job->SetState(DownloaderState::Ongoing);
  std::error_code ignored;
  const bool isLocal = std::filesystem::is_regular_file(des, ignored);
  WebCall call;
  call.Url = isLocal ? Engine::FileAddress(des) : url;
  const auto request = std::make_shared<WebRequest>(std::move(call));
  _ongoingTable.Set(job.get(), request);
  request->Send();
  while (!request->IsDone()) co_await Engine::NextFrame();
  _ongoingTable.Erase(job.get());

  const Engine::WebAnswer& answer = request->Answer();
  const auto texture = answer.IsSuccess() ? QVTextureDownloader::Decode(answer.Body) : nullptr;
  if (!texture) {
    if (isLocal && answer.IsSuccess())
      std::filesystem::remove(des, ignored);  // damaged: the next start fetches it anew
    AnnounceFailure(url, answer.Error);
  } else if (isLocal) {
    AnnounceSuccess(url, texture);
  } else {
    FileUtils::WriteAllBytesAsyncWithCallback(
        des, {answer.Body.begin(), answer.Body.end()},
        [manager = Engine::Ref<QVDownloadManager>(this), url, texture](const WriteResult& result) {
          if (!manager) return;
          if (result.Success) return manager->AnnounceSuccess(url, texture);
          manager->AnnounceFailure(url, "文件写入错误: " + Engine::Log::MessageOf(result.Error));
        });
  }
}

Routine QVDownloadManager::Watch(std::shared_ptr<QVTimedDownloader> job, Request request, std::string url) {
  _ongoingTable.Set(job.get(), request);
  request->Send();
  int lastPercent = -1;
  double lastResponse = 0;
  while (!request->IsDone()) {
    const int percent = static_cast<int>(request->Progress() * 100);
    // Stands still, as the transfer does, while the game is in the background.
    const double now = Engine::GameTime::RealNow();
    if (percent != lastPercent) lastResponse = now;
    lastPercent = percent;
    if (now - lastResponse > job->NoResponseTimeout()) StopDownload(*job);
    if (const Transfer* transfer = _downloadingUrlDic.Find(url)) {
      const std::vector<Job> jobs = transfer->Jobs;
      for (const Job& joined : jobs) joined->ProgressCallbacks.CallGuarded("download progress", *joined, percent);
    }
    co_await Engine::NextFrame();
  }
  _ongoingTable.Erase(job.get());
}

void QVDownloadManager::Deliver(const QVDownloaderInterface& job, const std::string& url, const std::string& file) {
  try {
    std::filesystem::rename(file, job.Des());
  } catch (...) {
    LogFault("移动文件错误: ");
    std::error_code ignored;
    std::filesystem::remove(file, ignored);
    return AnnounceFailure(url, "");
  }
  AnnounceSuccess(url);
}

void QVDownloadManager::AnnounceSuccess(const std::string& url, const std::shared_ptr<Engine::Texture>& texture) {
  Announce(url, [&texture](QVDownloaderInterface& job) {
    job.SetState(DownloaderState::Success);
    if (auto* picture = dynamic_cast<QVTextureDownloader*>(&job); picture && texture) picture->SetImageTexture(texture);
    job.SuccessCallbacks(job);
  });
}

void QVDownloadManager::AnnounceFailure(const std::string& url, const std::string& error) {
  Announce(url, [&error](QVDownloaderInterface& job) {
    job.SetState(DownloaderState::Fail);
    job.SetErrorMsg(error);
    job.FailCallbacks(job, error);
  });
}

void QVDownloadManager::Announce(const std::string& url, const std::function<void(QVDownloaderInterface&)>& tell) {
  const Transfer* transfer = _downloadingUrlDic.Find(url);
  if (!transfer) return;
  const std::vector<Job> jobs = transfer->Jobs;
  _downloadingUrlDic.Erase(url);
  for (const Job& job : jobs) {
    try {
      tell(*job);
    } catch (...) {
      LogFault("执行下载队列的回调出错：");
    }
  }
}

void QVDownloadManager::StopDownload(QVDownloaderInterface& job, bool) {
  const Request* running = _ongoingTable.Find(&job);
  if (!running) return;
  const Request request = *running;
  _ongoingTable.Erase(&job);
  if (!_disableAbort) request->Abort();
}

bool QVDownloadManager::DownloaderStillActive(const QVDownloaderInterface& job) const {
  return _downloadingUrlDic.Contains(job.Url());
}

bool QVDownloadManager::IsStreamingAssetsFile(const std::string& path) {
  return path.starts_with(Engine::FileAddress(Engine::Folders::Package()));
}

}  // namespace Foundation
