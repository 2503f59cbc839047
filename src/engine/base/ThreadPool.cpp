/*
 * Runs actions on detached threads that share one queue under one lock. Run adds an action and,
 * where needed, a thread; each thread takes actions until it has found none for IdleTime, then
 * leaves.
 */
#include "engine/base/ThreadPool.h"

#include <chrono>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

#include "engine/base/Log.h"

namespace Engine {

namespace {

constexpr int MostThreads = 64;
constexpr auto IdleTime = std::chrono::seconds(10);

struct Pool {
  std::mutex Lock;
  std::condition_variable HasWork;
  std::condition_variable IsDone;
  std::deque<std::function<void()>> Waiting;
  int Threads = 0;
  int Idle = 0;

  // An empty queue is not enough: a thread that still runs an action is not counted as idle.
  bool HasEnded() const { return Waiting.empty() && Idle == Threads; }

  void Work() {
    std::unique_lock lock(Lock);
    while (true) {
      ++Idle;
      const bool isAwake = HasWork.wait_for(lock, IdleTime, [this] { return !Waiting.empty(); });
      --Idle;
      if (!isAwake) break;
      {
        // The inner scope destroys the action, with all it captured, before the lock is taken
        // again and waiters are told.
        const auto action = std::move(Waiting.front());
        Waiting.pop_front();
        lock.unlock();
        Guarded("pool thread", action);
      }
      lock.lock();
      IsDone.notify_all();
    }
    --Threads;
    IsDone.notify_all();
  }
};

// Never destroyed: its threads may still wait in it while the process ends.
Pool& Shared() {
  static Pool* pool = new Pool;
  return *pool;
}

}  // namespace

void ThreadPool::Run(std::function<void()> action) {
  Pool& pool = Shared();
  std::scoped_lock lock(pool.Lock);
  pool.Waiting.push_back(std::move(action));
  // Compared with the whole queue, because a woken thread counts as idle until it has the lock:
  // with one idle and two waiting, another is started.
  if (pool.Idle < static_cast<int>(pool.Waiting.size()) && pool.Threads < MostThreads) {
    ++pool.Threads;
    std::thread([&pool] { pool.Work(); }).detach();
  }
  pool.HasWork.notify_one();
}

bool ThreadPool::IsIdle() {
  Pool& pool = Shared();
  std::scoped_lock lock(pool.Lock);
  return pool.HasEnded();
}

void ThreadPool::Finish() {
  Pool& pool = Shared();
  std::unique_lock lock(pool.Lock);
  pool.IsDone.wait(lock, [&pool] { return pool.HasEnded(); });
}

}  // namespace Engine
