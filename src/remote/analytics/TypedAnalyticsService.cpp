/*
 * Writes each call to the CallFile under one service name and, where an answer is owed, gives it
 * from the thread pool. The check always answers Available, and the instance id is kept in the
 * preferences.
 */
#include "remote/analytics/TypedAnalyticsService.h"

#include "engine/base/ThreadPool.h"
#include "foundation/data/Guid.h"
#include "foundation/settings/QVPreferences.h"
#include "remote/analytics/CallFile.h"

namespace Remote {

using Foundation::QVPreferences;

namespace {
constexpr const char* TypedName = "typed analytics";
constexpr const char* InstanceIdKey = "TypedAnalyticsServiceInstanceId";
}  // namespace

void TypedAnalyticsService::CheckDependencies(std::function<void(int)> done) {
  CallFile::Write(TypedName, "check", {});
  // The callback is moved into the task, as the call returns without waiting for it.
  Engine::ThreadPool::Run([done = std::move(done)] { done(Available); });
}

void TypedAnalyticsService::GetInstanceId(std::function<void(const std::string&)> done) {
  CallFile::Write(TypedName, "instance id", {});
  Engine::ThreadPool::Run([done = std::move(done)] {
    // The first request makes the id and stores it, so later ones, in later launches too, are
    // answered with the same id.
    if (!QVPreferences::HasKey(InstanceIdKey)) QVPreferences::SetString(InstanceIdKey, Foundation::Guid::NewCompact());
    done(QVPreferences::GetString(InstanceIdKey));
  });
}

void TypedAnalyticsService::EnableCollection() { CallFile::Write(TypedName, "enable", {}); }
void TypedAnalyticsService::SetUserId(const std::string& id) { CallFile::Write(TypedName, "user", {{"id", id}}); }
void TypedAnalyticsService::LogEvent(const std::string& name, const Engine::Value::Object& param) {
  CallFile::Write(TypedName, "log", {{"name", name}, {"param", param}});
}

}  // namespace Remote
