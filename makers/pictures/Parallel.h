#pragma once

#include <algorithm>
#include <atomic>
#include <exception>
#include <mutex>
#include <thread>
#include <vector>

// Calls work(0) … work(count - 1) on all cores. The first failure is thrown again once all threads have stopped.
template <typename Work>
void Parallel(size_t count, Work work) {
  std::atomic<size_t> next = 0;
  std::exception_ptr failure;
  std::mutex lock;
  {
    std::vector<std::jthread> threads(std::min<size_t>(count, std::max(1u, std::thread::hardware_concurrency())));
    for (auto& thread : threads) {
      thread = std::jthread([&] {
        try {
          for (size_t i = next++; i < count; i = next++) {
            work(i);
          }
        } catch (...) {
          std::lock_guard guard(lock);
          failure = std::current_exception();
          next = count;
        }
      });
    }
  }
  if (failure) {
    std::rethrow_exception(failure);
  }
}
