#include "remote/records/EsLogger.h"

#include "engine/base/CallStack.h"
#include "remote/records/DevErrorKit.h"
#include "remote/records/ErrorRecordPause.h"

namespace Remote {

using Engine::Log;

void EsLogger::LogFatal(const std::string& message, const std::exception_ptr& exception, std::string_view level) {
  if (ErrorRecordPause::IsOn()) return;
  try {
    DevErrorKit::LogError({{"msg", message},
                           {"callstack", exception ? Engine::CallStack() : ""},
                           {"exception", exception ? Log::MessageOf(exception) : ""},
                           {"fatal_level", level}});
  } catch (...) {
    // A fault log must not fail.
  }
}

void EsLogger::DoInit() { Log::AddSink(Engine::Bind(this, &EsLogger::OnEngineLog)); }
void EsLogger::DoDestroy() { Log::RemoveSink(Engine::Bind(this, &EsLogger::OnEngineLog)); }

void EsLogger::OnEngineLog(const Log::Entry& entry) {
  if (entry.Is == Log::Kind::Exception) LogFatal(entry.Text + entry.Where, nullptr, "P0");
}

}  // namespace Remote
