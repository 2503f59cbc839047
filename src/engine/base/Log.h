#pragma once

#include <exception>
#include <string>
#include <string_view>

#include "engine/base/Delegate.h"

namespace Engine {

// The engine's own log; layers above it report faults to Foundation::LogManager. Entries may come from any thread;
// every sink is told on the writer's thread. They also go to standard error, unless that is switched off.
class Log {
 public:
  enum class Kind { Info, Warning, Error, Exception };
  struct Entry {
    Kind Is = Kind::Info;
    std::string Text;
    std::string Where;  // of an exception: what was running
  };
  using Sink = Delegate<void(const Entry&)>;

  static void Info(std::string_view text) { Write({Kind::Info, std::string(text), {}}); }
  static void Warn(std::string_view text) { Write({Kind::Warning, std::string(text), {}}); }
  static void Error(std::string_view text) { Write({Kind::Error, std::string(text), {}}); }
  // Only for exceptions that nobody caught: the last catch of a hook, routine, callback or thread.
  static void Exception(std::string_view where, const std::exception_ptr& exception);

  static void AddSink(Sink sink);
  static void RemoveSink(const Sink& sink);
  static void SetPrinting(bool isPrinting);  // to standard error, on at first

  static std::string MessageOf(const std::exception_ptr& exception);

 private:
  static void Write(const Entry& entry);
};

// Runs the action; an exception is logged under the name `where` and ends only this action.
template <class Callable>
bool Guarded(std::string_view where, Callable&& action) {
  try {
    action();
    return true;
  } catch (...) {
    Log::Exception(where, std::current_exception());
    return false;
  }
}

}  // namespace Engine
