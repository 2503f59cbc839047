/*
 * Runs each download as a routine that sends a request, watches it frame by frame and then tells
 * the jobs how it ended. A start first looks for a running transfer of the same address and joins
 * it, otherwise it lists a new one. Files come under a temporary name and are moved to their
 * destination when they are whole, while pictures are decoded on the thread pool and then stored.
 * Each ending goes through Announce, which takes the transfer off the list before it calls the
 * jobs back.
 */
#include "foundation/download/QVDownloadManager.h"

#include <algorithm>
#include <chrono>
#include <filesystem>
#include <future>

#include "engine/base/Files.h"
#include "engine/base/GameTime.h"
#include "engine/base/Log.h"
#include "engine/base/ThreadPool.h"
#include "engine/device/DeviceProfile.h"
#include "engine/web/WebRequest.h"
#include "foundation/data/CSVUtils.h"
#include "foundation/data/FileUtils.h"
#include "foundation/data/Guid.h"
#include "foundation/download/DownloadHandlerFileRange.h"
#include "foundation/download/ITextureDecoder.h"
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

constexpr int64_t LargestFile = 64 << 20;  // bytes

void LogFault(const std::string& message) {
  // Finds the exception only while it is being handled, so this must be called from within a catch
  // block.
  const std::exception_ptr exception = std::current_exception();
  LogManager::LogFatal(message + Engine::Log::MessageOf(exception), exception, LogModules::Downloader, FatalLevel::P2);
}

// Replaces what is there.
bool Move(const std::string& file, const std::string& des) {
  try {
    // Both names lie in the same folder, since the temporary one is the destination with a suffix,
    // so no bytes need copying.
    std::filesystem::rename(file, des);
    return true;
  } catch (...) {
    LogFault("移动文件错误: ");
    std::error_code ignored;
    std::filesystem::remove(file, ignored);
    return false;
  }
}

}  // namespace

void QVDownloadManager::OnCreate() {
  constexpr int FirstLevelThatAborts = 24;
  _disableAbort = Engine::DeviceProfile::Current().ApiLevel < FirstLevelThatAborts;
}

QVDownloadManager::~QVDownloadManager() {
  // The routines are members of this object and use its list, so none may run on after it.
  for (const TransferPtr& transfer : _transfers) transfer->Routine.Stop();
}

void QVDownloadManager::StartFileDownload(std::shared_ptr<QVFileDownloader> job) {
  // The lambda may capture by reference because it is called before Start returns; the routine
  // itself takes its pointers by value and keeps them across frames.
  Start(job, [&](TransferPtr transfer) { return TransferFile(job, transfer); });
}
void QVDownloadManager::StartResumableFileDownload(std::shared_ptr<QVResumableDownloader> job) {
  Start(job, [&](TransferPtr transfer) { return TransferResumable(job, transfer); });
}
void QVDownloadManager::StartTextureDownload(std::shared_ptr<QVTextureDownloader> job) {
  Start(job, [&](TransferPtr transfer) { return TransferTexture(job, transfer); });
}

void QVDownloadManager::Start(const Job& job, const std::function<Routine(TransferPtr)>& transfer) {
  if (const TransferPtr running = Find(job->Url())) {
    // A job that is started twice is listed once, and so hears the result once.
    if (std::ranges::find(running->Jobs, job) == running->Jobs.end()) running->Jobs.push_back(job);
    return;
  }
  // A job that was stopped and starts again hears only how the new transfer ends.
  for (const TransferPtr& stopped : _transfers) {
    if (stopped->IsStopped) std::erase(stopped->Jobs, job);
  }
  const auto started = std::make_shared<Transfer>();
  started->Url = job->Url();
  started->Jobs = {job};
  // Listed before its routine starts: one that fails at once can then take itself off the list,
  // instead of being added after its end.
  _transfers.push_back(started);
  started->Routine = Engine::RoutineRunner::Shared().Start(transfer(started), "download of " + started->Url);
}

QVDownloadManager::TransferPtr QVDownloadManager::Find(const std::string& url) const {
  // A stopped transfer stays in the list until its request has ended, but takes no more jobs, so
  // it is passed over here.
  const auto found = std::ranges::find_if(_transfers, [&](const auto& t) { return t->Url == url && !t->IsStopped; });
  return found == _transfers.end() ? nullptr : *found;
}

Routine QVDownloadManager::TransferFile(std::shared_ptr<QVFileDownloader> job, TransferPtr transfer) {
  RemoveLeftovers(job->Des());
  // The fresh suffix keeps two transfers to one destination from writing into the same file.
  const std::string file = transfer->File = job->Des() + "." + Guid::New();
  job->SetState(DownloaderState::Ongoing);
  WebCall call;
  call.Url = transfer->Url;
  call.File = file;
  call.LargestBody = LargestFile;
  call.TimeoutSeconds = job->SessionTimeout();
  const auto request = std::make_shared<WebRequest>(std::move(call));
  co_await Watch(job, request, transfer);
  if (request->Answer().IsSuccess()) {
    AnnounceDelivery(transfer, Move(file, job->Des()));
  } else {
    AnnounceFailure(transfer, request->Answer().Error);
  }
}

Routine QVDownloadManager::TransferResumable(std::shared_ptr<QVResumableDownloader> job, TransferPtr transfer) {
  job->SetState(DownloaderState::Ongoing);
  WebCall call;
  call.Url = transfer->Url;
  call.TimeoutSeconds = job->SessionTimeout();
  call.LargestBody = LargestFile;
  std::unique_ptr<DownloadHandlerFileRange> handler;
  std::string failure;
  try {
    // The suffix depends on the address alone, so the next attempt finds the same partial file,
    // which a random name would prevent.
    handler =
        std::make_unique<DownloadHandlerFileRange>(job->Des() + "." + CSVUtils::MD5EncryptString(transfer->Url), call);
  } catch (const std::exception& error) {
    LogFault("下载文件: ");
    failure = error.what();
  }
  if (!handler) {
    AnnounceFailure(transfer, failure);
    co_return;
  }

  const auto request = std::make_shared<WebRequest>(std::move(call));
  // The handler lives in this routine while the request calls into it, and must not be released
  // before the wait is over.
  co_await Watch(job, request, transfer);
  // Closed before the move or the deletion, so that nothing is still open for writing.
  handler->Close();
  const Engine::WebAnswer& answer = request->Answer();
  if (answer.IsSuccess() && handler->IsComplete()) {
    const bool isThere = Move(handler->Path(), job->Des());
    handler->DeleteVersion();  // only now: a kill in between must not leave a partial file without its version
    AnnounceDelivery(transfer, isThere);
  } else {
    // A broken connection keeps what has come for the next attempt.
    if (answer.Outcome == WebOutcome::ProtocolError || handler->IsUseless()) handler->Delete();
    AnnounceFailure(transfer, answer.IsSuccess() ? "The file is not complete" : answer.Error);
  }
}

Routine QVDownloadManager::TransferTexture(std::shared_ptr<QVTextureDownloader> job, TransferPtr transfer) {
  const std::string des = job->Des();
  job->SetState(DownloaderState::Ongoing);
  std::error_code ignored;
  // A picture that is already at its destination is read from there and not fetched again.
  const bool isLocal = std::filesystem::is_regular_file(des, ignored);
  WebCall call;
  call.Url = isLocal ? Engine::FileAddress(des) : transfer->Url;
  call.TimeoutSeconds = job->SessionTimeout();
  const auto request = std::make_shared<WebRequest>(std::move(call));
  co_await Watch(job, request, transfer);

  const Engine::WebAnswer& answer = request->Answer();
  std::shared_ptr<Engine::Texture> texture;
  if (answer.IsSuccess()) {
    // Large pictures take longer than a frame.
    auto decoding = std::make_shared<std::packaged_task<std::shared_ptr<Engine::Texture>()>>(
        [request] { return ITextureDecoder::Current().Decode(request->Answer().Body); });
    // The future also carries an exception out of the decoder; get throws it again below, inside
    // the guard. The lambda holds the request, so the bytes outlive the decoding.
    auto decoded = decoding->get_future();
    Engine::ThreadPool::Run([decoding] { (*decoding)(); });
    while (decoded.wait_for(std::chrono::seconds(0)) != std::future_status::ready) co_await Engine::NextFrame();
    LogManager::Guard("下载图片: ", LogModules::Downloader, FatalLevel::P2, [&] { texture = decoded.get(); });
  }
  const bool isDamaged = !texture && isLocal && answer.IsSuccess();
  // Removing the file first makes the nested run find none and go to the address. If it cannot be
  // removed, the job fails instead of reading the same bytes over and over.
  if (isDamaged && std::filesystem::remove(des, ignored) && !transfer->IsStopped) {
    co_await TransferTexture(job, transfer);  // from its source
  } else if (!texture) {
    AnnounceFailure(transfer, answer.Error);
  } else if (isLocal) {
    AnnounceSuccess(transfer, texture);
  } else {
    // The routine ends without waiting for the write, so the callback holds the transfer and the
    // texture itself. Until it announces the result the transfer stays listed, and further jobs
    // for the address join it.
    FileUtils::WriteAllBytesAsyncWithCallback(
        des, {answer.Body.begin(), answer.Body.end()},
        [manager = Engine::Ref<QVDownloadManager>(this), transfer, texture](const WriteResult& result) {
          if (!manager) return;
          if (result.Success) return manager->AnnounceSuccess(transfer, texture);
          manager->AnnounceFailure(transfer, "文件写入错误: " + Engine::Log::MessageOf(result.Error));
        });
  }
}

Routine QVDownloadManager::Watch(std::shared_ptr<QVTimedDownloader> job, Request request, TransferPtr transfer) {
  transfer->Running = request;
  request->Send();
  // No real percentage equals -1, so the first round sets the time of the last response; left at
  // 0, it could look like a long silence.
  int lastPercent = -1;
  double lastResponse = 0;
  while (!request->IsDone()) {
    // Cut to whole percents: 0.429 gives 42. The time of the last response moves only when this
    // number changes.
    const int percent = static_cast<int>(request->Progress() * 100);
    // Stands still, as the transfer does, while the game is in the background.
    const double now = Engine::GameTime::RealNow();
    if (percent != lastPercent) lastResponse = now;
    lastPercent = percent;
    // Only asks for the end. The loop goes on until the request is done, and the calling routine
    // then announces the failure.
    if (now - lastResponse > job->NoResponseTimeout()) StopDownload(*job);
    if (!transfer->IsStopped) {
      // A callback may start another job for this address and so lengthen the list; the copy keeps
      // the loop valid.
      const std::vector<Job> jobs = transfer->Jobs;
      for (const Job& joined : jobs) joined->ProgressCallbacks.CallGuarded("download progress", *joined, percent);
    }
    co_await Engine::NextFrame();
  }
}

// What killed downloads to the same place have left.
void QVDownloadManager::RemoveLeftovers(const std::string& des) const {
  namespace fs = std::filesystem;
  const fs::path place(des);
  const std::string start = place.filename().string() + ".";
  constexpr size_t GuidLength = 36;
  std::error_code ignored;
  std::vector<fs::path> leftovers;
  for (const fs::directory_entry& entry : fs::directory_iterator(place.parent_path(), ignored)) {
    const std::string name = entry.path().filename().string();
    // For "a.png" the start has 6 characters, so only names of 42 match; "a.png.etag" with its 10
    // stays.
    const bool isTemporary = name.starts_with(start) && name.size() == start.size() + GuidLength;
    // Another address may be loading to the same destination right now, and its file must stay.
    const bool isRunning = std::ranges::any_of(_transfers, [&](const auto& t) { return t->File == entry.path(); });
    if (isTemporary && !isRunning) leftovers.push_back(entry.path());
  }
  // Removed after the walk, so that the folder does not change under the iterator.
  for (const fs::path& leftover : leftovers) fs::remove(leftover, ignored);
}

void QVDownloadManager::AnnounceDelivery(const TransferPtr& transfer, bool isThere) {
  if (isThere) return AnnounceSuccess(transfer);
  // The text is empty because Move has already logged the reason.
  AnnounceFailure(transfer, "");
}

void QVDownloadManager::AnnounceSuccess(const TransferPtr& transfer, const std::shared_ptr<Engine::Texture>& texture) {
  Announce(transfer, [&texture](QVDownloaderInterface& job) {
    job.SetState(DownloaderState::Success);
    // Jobs of different kinds can share a transfer, so the texture goes only to those that can
    // hold one.
    if (auto* picture = dynamic_cast<QVTextureDownloader*>(&job); picture && texture) picture->SetImageTexture(texture);
    job.SuccessCallbacks(job);
  });
}

void QVDownloadManager::AnnounceFailure(const TransferPtr& transfer, const std::string& error) {
  Announce(transfer, [&error](QVDownloaderInterface& job) {
    job.SetState(DownloaderState::Fail);
    job.SetErrorMsg(error);
    job.FailCallbacks(job, error);
  });
}

void QVDownloadManager::Announce(const TransferPtr& transfer, const std::function<void(QVDownloaderInterface&)>& tell) {
  // Off the list before the callbacks, so that a callback which starts the same address again gets
  // a new transfer and does not join the finished one. The caller must pass a pointer of its own,
  // not the list's element.
  std::erase(_transfers, transfer);
  const std::vector<Job> jobs = std::move(transfer->Jobs);
  for (const Job& job : jobs) {
    // Caught for each job, so that one failing callback does not keep the result from the others.
    try {
      tell(*job);
    } catch (...) {
      LogFault("执行下载队列的回调出错：");
    }
  }
}

void QVDownloadManager::StopDownload(QVDownloaderInterface& job, bool) {
  const TransferPtr transfer = Find(job.Url());
  // A listed transfer that is not stopped has at least one job, so front is valid. Before the
  // request exists, or after it is done, there is nothing to stop.
  if (!transfer || transfer->Jobs.front().get() != &job || !transfer->Running || transfer->Running->IsDone()) return;
  if (_disableAbort) return;
  // Marked before the abort, so that from here on a start for this address no longer finds the
  // transfer.
  transfer->IsStopped = true;
  transfer->Running->Abort();
}

bool QVDownloadManager::DownloaderStillActive(const QVDownloaderInterface& job) const {
  return Find(job.Url()) != nullptr;
}

bool QVDownloadManager::IsStreamingAssetsFile(const std::string& path) {
  return path.starts_with(Engine::FileAddress(Engine::Folders::Package()));
}

}  // namespace Foundation
