#pragma once

#include <list>
#include <memory>
#include <string>

#include "engine/base/Event.h"
#include "engine/base/Tracked.h"
#include "foundation/download/QVDownloaderInterface.h"

namespace Foundation {

enum class QVDownloadQueueState { Working = 0, Paused = 1 };

// Runs jobs from the front, so many at once. New queues are paused: add the jobs, then call Resume.
// Jobs that have callbacks of their own are never seen to end and keep their place. Callbacks must not destroy it.
class QVDownloadQueue : public Engine::Tracked {
 public:
  using Job = std::shared_ptr<QVDownloaderInterface>;

  Engine::Event<QVDownloadQueue&, QVDownloaderInterface&> OneItemSuccess;
  Engine::Event<QVDownloadQueue&, QVDownloaderInterface&, const std::string&> OneItemFail;
  Engine::Event<> QueueFinished;  // whenever it looks for a waiting job and finds none

  QVDownloadQueueState State() const { return _state; }
  void SetMaxConcurrent(int count) { _maxConcurrentCount = count; }

  void Add(const std::string& url, const std::string& des);  // a plain file, to the front
  bool AddToFirst(Job job);  // a job that already waits for the same address is used instead
  bool AddToLast(Job job);   // false when a job already waits for the same address
  void RetryFailedItem(const Job& job);
  void Remove(const std::string& url);
  void Resume();
  void Pause();  // running jobs go on
  void PauseSpecificItem(const std::string& url, const std::string& des);

  std::list<Job> GetWorkingQueue() const { return _workingQueue; }
  std::list<Job> GetFinishQueue() const { return _finishedQueue; }

 private:
  void Enlist(const Job& job, bool isFirst);
  void StartMore();
  void OnSuccess(QVDownloaderInterface& job);
  void OnFail(QVDownloaderInterface& job, const std::string& error);

  QVDownloadQueueState _state = QVDownloadQueueState::Paused;
  int _maxConcurrentCount = 2;
  std::list<Job> _workingQueue;
  std::list<Job> _finishedQueue;
  std::list<Job> _running;
};

}  // namespace Foundation
