/*
 * Keeps jobs waiting in a list and starts them from the front while fewer than the allowed number
 * run. A job moves from the waiting list to the running one when it starts, and its success or
 * failure callback takes it off again, tells the listeners and fills the free place. Pausing stops
 * new starts, and a job that fails during a pause returns to the waiting list.
 */
#include "foundation/download/QVDownloadQueue.h"

#include <algorithm>

#include "foundation/download/QVFileDownloader.h"
#include "foundation/download/QVTextureDownloader.h"

namespace Foundation {

namespace {

auto FindUrl(std::list<QVDownloadQueue::Job>& jobs, const std::string& url) {
  return std::find_if(jobs.begin(), jobs.end(), [&url](const auto& job) { return job->Url() == url; });
}

}  // namespace

void QVDownloadQueue::Add(const std::string& url, const std::string& des) {
  const auto job = std::make_shared<QVFileDownloader>();
  job->SetUrl(url, des);
  AddToFirst(job);
}

bool QVDownloadQueue::AddToFirst(Job job) {
  const auto waiting = FindUrl(_workingQueue, job->Url());
  if (waiting != _workingQueue.end()) {
    // The waiting job moves to the front with its own callbacks; the one handed in is dropped.
    job = *waiting;
    _workingQueue.erase(waiting);
  }
  Enlist(job, true);
  return true;
}

bool QVDownloadQueue::AddToLast(Job job) {
  if (FindUrl(_workingQueue, job->Url()) != _workingQueue.end()) return false;
  Enlist(job, false);
  return true;
}

void QVDownloadQueue::RetryFailedItem(const Job& job) {
  _finishedQueue.remove(job);
  AddToLast(job);
}

void QVDownloadQueue::Remove(const std::string& url) {
  const auto waiting = FindUrl(_workingQueue, url);
  if (waiting != _workingQueue.end()) {
    const Job job = *waiting;
    _workingQueue.erase(waiting);
    job->SuccessCallbacks.Clear();
    job->FailCallbacks.Clear();
    job->ProgressCallbacks.Clear();
  }
  const auto finished = FindUrl(_finishedQueue, url);
  if (finished != _finishedQueue.end()) _finishedQueue.erase(finished);
}

void QVDownloadQueue::Resume() {
  _state = QVDownloadQueueState::Working;
  StartMore();
}

void QVDownloadQueue::Pause() {
  _state = QVDownloadQueueState::Paused;
  for (const Job& job : GetWorkingQueue()) job->Stop();
}

void QVDownloadQueue::PauseSpecificItem(const std::string& url, const std::string& des) {
  for (const Job& job : GetWorkingQueue()) {
    if (job->Url() == url && job->Des() == des) job->Stop();
  }
}

void QVDownloadQueue::Enlist(const Job& job, bool isFirst) {
  job->SetState(DownloaderState::Pending);
  // Bound only when empty, so a job that is enlisted again does not report its end twice.
  if (job->SuccessCallbacks.IsEmpty()) job->SuccessCallbacks.Add(Engine::Bind(this, &QVDownloadQueue::OnSuccess));
  if (job->FailCallbacks.IsEmpty()) job->FailCallbacks.Add(Engine::Bind(this, &QVDownloadQueue::OnFail));
  _workingQueue.insert(isFirst ? _workingQueue.begin() : _workingQueue.end(), job);
  StartMore();
}

void QVDownloadQueue::StartMore() {
  if (_state == QVDownloadQueueState::Paused) return;
  if (_workingQueue.empty()) {
    // When the last two jobs run and none waits, this is raised as each of them ends.
    QueueFinished();
    return;
  }
  // A start may fail at once and start more from inside: the list is looked at anew each time round.
  while (_state == QVDownloadQueueState::Working && static_cast<int>(_running.size()) < _maxConcurrentCount) {
    const auto next = std::find_if(_workingQueue.begin(), _workingQueue.end(),
                                   [](const Job& job) { return job->State() == DownloaderState::Pending; });
    if (next == _workingQueue.end()) return;
    const Job job = *next;
    _workingQueue.erase(next);
    // Listed before the start, because a job that ends at once is taken off again from inside
    // Start. With a limit of 2 and three jobs, the third waits until one ends.
    _running.push_back(job);
    job->Start();
  }
}

void QVDownloadQueue::OnSuccess(QVDownloaderInterface& job) {
  // The list may hold the last pointer to the job; this one keeps it alive to the end of the
  // method.
  const Job kept = job.shared_from_this();
  _running.remove(kept);
  OneItemSuccess(*this, job);
  // The job lets go of its texture here, so a listener that needs it longer must take its own
  // pointer during the event.
  if (auto* picture = dynamic_cast<QVTextureDownloader*>(&job)) picture->SetImageTexture(nullptr);
  StartMore();
}

void QVDownloadQueue::OnFail(QVDownloaderInterface& job, const std::string& error) {
  const Job kept = job.shared_from_this();
  _running.remove(kept);
  if (_state == QVDownloadQueueState::Paused) {
    // A failure during a pause counts as an interruption: listeners hear nothing, and Resume can
    // start the job again.
    job.SetState(DownloaderState::Pending);
    if (std::find(_workingQueue.begin(), _workingQueue.end(), kept) == _workingQueue.end()) {
      _workingQueue.push_back(kept);
    }
  } else {
    OneItemFail(*this, job, error);
  }
  StartMore();
}

}  // namespace Foundation
