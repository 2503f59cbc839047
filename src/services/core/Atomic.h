#pragma once

#include <functional>
#include <future>
#include <memory>
#include <mutex>

namespace Services {

// Work that answers by calling the setter once, now or later, on any thread.
template <class T>
using AtomicRunnable = std::function<void(const std::function<void(T)>& setter)>;

// Starts the work. The future fails when the setter is dropped without a call, so nobody waits for a lost answer.
template <class T>
std::future<T> AnswerOf(const AtomicRunnable<T>& work) {
  const auto promise = std::make_shared<std::promise<T>>();
  std::future<T> answer = promise->get_future();
  work([promise](T value) { promise->set_value(std::move(value)); });
  return answer;
}

// A value that several threads read and set.
template <class T>
class Atomic {
 public:
  T Get() const {
    std::lock_guard lock(_lock);
    return _value;
  }
  void Set(T value) {
    std::lock_guard lock(_lock);
    _value = std::move(value);
  }

  // Starts the work and waits for its answer. Never on a thread that the answer itself needs.
  T Get(const AtomicRunnable<T>& work) {
    Set(AnswerOf<T>(work).get());
    return Get();
  }

 private:
  mutable std::mutex _lock;
  T _value{};
};

}  // namespace Services
