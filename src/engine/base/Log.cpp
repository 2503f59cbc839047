/*
 * Prints entries to standard error and passes them on to the sinks. Threads share the sink list
 * under SinksLock, while the printing switch is atomic and needs no lock.
 */
#include "engine/base/Log.h"

#include <atomic>
#include <cstdio>
#include <mutex>
#include <vector>

namespace Engine {

namespace {
std::mutex SinksLock;
std::vector<Log::Sink> Sinks;
std::atomic<bool> IsPrinting = true;

const char* NameOf(Log::Kind kind) {
  switch (kind) {
    case Log::Kind::Info: return "info";
    case Log::Kind::Warning: return "warning";
    case Log::Kind::Error: return "error";
    case Log::Kind::Exception: return "exception";
  }
  return "";
}
}  // namespace

void Log::AddSink(Sink sink) {
  std::scoped_lock lock(SinksLock);
  Sinks.push_back(std::move(sink));
}

void Log::RemoveSink(const Sink& sink) {
  std::scoped_lock lock(SinksLock);
  std::erase(Sinks, sink);
}

void Log::SetPrinting(bool isPrinting) { IsPrinting = isPrinting; }

std::string Log::MessageOf(const std::exception_ptr& exception) {
  try {
    // Throwing it again is how its type and message can be reached; a null pointer must not be
    // rethrown.
    if (exception) std::rethrow_exception(exception);
    return "no exception";
  } catch (const std::exception& error) {
    return error.what();
  } catch (...) {
    return "an exception without a message";
  }
}

void Log::Exception(std::string_view where, const std::exception_ptr& exception) {
  Write({Kind::Exception, MessageOf(exception), std::string(where)});
}

void Log::Write(const Entry& entry) {
  if (IsPrinting) {
    const std::string where = entry.Where.empty() ? "" : entry.Where + ": ";
    std::fprintf(stderr, "[%s] %s%s\n", NameOf(entry.Is), where.c_str(), entry.Text.c_str());
  }
  // Sinks run from a copy, outside the lock, so they may log or add and remove sinks without a
  // deadlock. A sink removed meanwhile can still get this entry.
  std::vector<Sink> sinks;
  {
    std::scoped_lock lock(SinksLock);
    sinks = Sinks;
  }
  for (const Sink& sink : sinks) {
    try {
      sink(entry);
    } catch (...) {
      // A log that fails has nobody left to tell.
    }
  }
}

}  // namespace Engine
