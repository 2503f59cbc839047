/*
 * Brings up the typed analytics service in steps: InitFirebase asks for a check of its
 * dependencies, and OnChecked acts on the result on the main thread. The instance id comes later
 * by a callback of its own.
 */
#include "remote/analytics/FirebaseInitializer.h"

#include <atomic>

#include "engine/base/MainThread.h"
#include "foundation/system/QVFAppInfo.h"
#include "remote/analytics/TypedAnalyticsService.h"

namespace Remote {

namespace {
// Atomic, so it can be read from any thread; the id below is a plain string, written on the main
// thread.
std::atomic<bool> firebaseAvailable = false;

std::string& InstanceId() {
  static std::string id;
  return id;
}

void OnChecked(int status) {
  TypedAnalyticsService& service = TypedAnalyticsService::Current();
  const bool isAvailable = status == TypedAnalyticsService::Available;
  if (isAvailable) {
    service.EnableCollection();
    service.SetUserId(Foundation::QVFAppInfo::GetCustomerUserId());
  }
  // Set after collection and user id, so the first event let through finds both in place.
  firebaseAvailable = isAvailable;
  // The id is copied into the posted task, because the reference may end with the callback.
  service.GetInstanceId([](const std::string& id) { Engine::MainThread::Post([id] { InstanceId() = id; }); });
}
}  // namespace

void FirebaseInitializer::InitFirebase() {
  TypedAnalyticsService::Current().CheckDependencies(
      [](int status) { Engine::MainThread::Post([status] { OnChecked(status); }); });
}

bool FirebaseInitializer::FirebaseAvailable() { return firebaseAvailable; }
std::string FirebaseInitializer::GetAppInstanceID() { return InstanceId(); }

}  // namespace Remote
