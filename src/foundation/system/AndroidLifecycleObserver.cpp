/*
 * Connects the Java application class with listeners on this side. Init hands Java an adapter,
 * which raises the observer's two events when the application changes between foreground and
 * background. The two queries ask Java afresh at each call and keep no state here.
 */
#include "foundation/system/AndroidLifecycleObserver.h"

#include "foundation/system/ILifecycleListener.h"
#include "foundation/system/QVNativeBridge.h"

namespace Foundation {

namespace {
// Java class and method names are plain text here, so the compiler does not notice when they are
// renamed on the Java side.
constexpr const char* Application = "com.qvlib.base.BaseApplication";
}

// Holds the observer by reference without owning it, so the observer must outlive every call that
// Java makes through the adapter. Events are raised on the thread on which the call arrives.
class AndroidLifecycleObserver::LifecycleListenerAdapter : public ILifecycleListener {
 public:
  explicit LifecycleListenerAdapter(AndroidLifecycleObserver& observer) : _observer(observer) {}
  void OnApplicationFromBackgroundToForeground(bool isInGameScene) override {
    _observer._applicationFromBackgroundToForegroundAction(isInGameScene);
  }
  void OnApplicationFromForegroundToBackground(bool isInGameScene) override {
    _observer._applicationFromForegroundToBackgroundAction(isInGameScene);
  }

 private:
  AndroidLifecycleObserver& _observer;
};

// Listeners may be added before or after this, since the adapter looks up the observer's events at
// each call.
void AndroidLifecycleObserver::Init() {
  const std::shared_ptr<ILifecycleListener> listener = std::make_shared<LifecycleListenerAdapter>(*this);
  QVNativeBridge::CallAndroidJavaStaticFunc(Application, "setApplicationLifecycleListener", {listener});
}

void AndroidLifecycleObserver::AddApplicationFromBackgroundToForegroundListener(ObserverCallBack listener) {
  _applicationFromBackgroundToForegroundAction.Add(std::move(listener));
}
void AndroidLifecycleObserver::RemoveApplicationFromBackgroundToForegroundListener(const ObserverCallBack& listener) {
  _applicationFromBackgroundToForegroundAction.Remove(listener);
}
void AndroidLifecycleObserver::AddApplicationFromForegroundToBackgroundListener(ObserverCallBack listener) {
  _applicationFromForegroundToBackgroundAction.Add(std::move(listener));
}
void AndroidLifecycleObserver::RemoveApplicationFromForegroundToBackgroundListener(const ObserverCallBack& listener) {
  _applicationFromForegroundToBackgroundAction.Remove(listener);
}

bool AndroidLifecycleObserver::IsApplicationInForeground() {
  return QVNativeBridge::CallAndroidJavaStaticFunc<bool>(Application, "isOnForeground");
}
bool AndroidLifecycleObserver::IsMainActivityShowing() {
  return QVNativeBridge::CallAndroidJavaStaticFunc<bool>(Application, "isMainActivityShowing");
}

}  // namespace Foundation
