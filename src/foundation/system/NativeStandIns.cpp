/*
 * Builds local objects that answer the calls meant for the phone's Java classes, with values from
 * DeviceProfile, AppEvents and StoredSettings. Each Make function fills a NativeObject with
 * lambdas, and state that several lambdas need lives in a shared_ptr they capture.
 * MakeNativeStandIns puts the objects in a table by class name. Results travel in std::any, so
 * their types must match exactly what the callers cast to.
 */
#include "foundation/system/NativeStandIns.h"

#include "engine/device/AppEvents.h"
#include "engine/device/DeviceProfile.h"
#include "engine/device/StoredSettings.h"
#include "foundation/data/Guid.h"
#include "foundation/system/ILifecycleListener.h"

namespace Foundation {

namespace {

using Arguments = NativeObject::Arguments;
using Object = std::shared_ptr<NativeObject>;
using Engine::AppEvents;
using Engine::DeviceProfile;

// Minimising the window is the move to the background.
class Lifecycle {
 public:
  void SetListener(std::shared_ptr<ILifecycleListener> listener) {
    // Subscribes with the first listener only; a later listener takes the place of the former
    // without a second subscription, which would report each move twice.
    if (!_listener) AppEvents::Instance().VisibilityChanged.Add(Engine::Bind(this, &Lifecycle::OnVisibilityChanged));
    _listener = std::move(listener);
  }

 private:
  void OnVisibilityChanged(bool isVisible) {
    // Read when the visibility changes, so the listener learns the scene of that moment.
    const bool isInGameScene = AppEvents::Instance().IsInGameScene();
    if (isVisible) {
      _listener->OnApplicationFromBackgroundToForeground(isInGameScene);
    } else {
      _listener->OnApplicationFromForegroundToBackground(isInGameScene);
    }
  }

  std::shared_ptr<ILifecycleListener> _listener;
};

Object MakeContext() {
  auto packageInfo = std::make_shared<NativeObject>();
  auto packageManager = std::make_shared<NativeObject>();
  packageManager->Add("getPackageInfo", [](const Arguments&) {
    auto info = std::make_shared<NativeObject>();
    // QVFAppInfo::GetVersionCode casts this field to int, so it must hold exactly that type.
    info->SetField("versionCode", DeviceProfile::Current().AppVersionCode);
    return std::any(info);
  });
  auto context = std::make_shared<NativeObject>();
  // The capture keeps the package manager alive as long as the context.
  context->Add("getPackageManager", [packageManager](const Arguments&) { return std::any(packageManager); });
  context->Add("getPackageName", [](const Arguments&) { return std::any(DeviceProfile::Current().AppIdentifier); });
  return context;
}

Object MakeApplication() {
  auto lifecycle = std::make_shared<Lifecycle>();
  auto application = std::make_shared<NativeObject>();
  // The lambda owns the Lifecycle, whose address is bound to the visibility event.
  application->Add("setApplicationLifecycleListener", [lifecycle](const Arguments& arguments) {
    // The caller must pass a shared_ptr of the interface type itself; a shared_ptr to a derived
    // class fails the cast.
    lifecycle->SetListener(std::any_cast<std::shared_ptr<ILifecycleListener>>(arguments.at(0)));
    return std::any();
  });
  application->Add("isOnForeground", [](const Arguments&) { return std::any(AppEvents::Instance().IsVisible()); });
  // There is one window, so its visibility answers for the activity as well as for the app.
  application->Add("isMainActivityShowing",
                   [](const Arguments&) { return std::any(AppEvents::Instance().IsVisible()); });
  application->Add("getContext", [context = MakeContext()](const Arguments&) { return std::any(context); });
  return application;
}

// The profile is read at each call, so a change of the current profile shows at once. The
// arguments are ignored.
Object MakeSystemInfo() {
  auto info = std::make_shared<NativeObject>();
  info->Add("getSimCountryCode", [](const Arguments&) { return std::any(DeviceProfile::Current().SimCountry); });
  info->Add("getSettingCountryCode",
            [](const Arguments&) { return std::any(DeviceProfile::Current().SettingsCountry); });
  info->Add("getStoreCountryCode", [](const Arguments&) { return std::any(DeviceProfile::Current().StoreCountry); });
  return info;
}

// The identifiers of a device. The user id is the advertising id or, where that is withheld, one made for the install.
class Identifiers {
 public:
  using Named = std::pair<std::string, std::string>;

  void Init() { _isInit = true; }
  void SetCuid(const std::string& id) { _cuid = id; }

  // Tries the id from setCUID, then the advertising id, then the stored install id. The result
  // nests as ((id, kind), error), the shape that ToCuid in IDs.cpp unpacks, with names that its
  // tables know.
  std::pair<Named, std::string> GetCuid() const {
    if (!_isInit) return {{"", "NULL"}, "NOT_INIT"};
    if (!_cuid.empty()) return {{_cuid, "UUID"}, "NOT_ERR"};
    const std::string advertisingId = DeviceProfile::Current().AdvertisingId;
    if (!advertisingId.empty()) return {{advertisingId, "GAID"}, "NOT_ERR"};
    constexpr const char* Key = "InstallUserId";
    // Made only when no id is stored yet, so later runs of the install get the same one.
    if (!Engine::StoredSettings::HasKey(Key)) Engine::StoredSettings::SetText(Key, Guid::New());
    return {{Engine::StoredSettings::GetText(Key), "UUID"}, "NOT_ERR"};
  }

  Named GetGaid() const {
    if (!_isInit) return {"", "NOT_INIT"};
    const std::string id = DeviceProfile::Current().AdvertisingId;
    // Unlike GetCuid, this has no substitute: an empty advertising id is reported as NOT_GOT.
    return {id, id.empty() ? "NOT_GOT" : "NOT_ERR"};
  }

 private:
  bool _isInit = false;
  std::string _cuid;
};

Object MakeIds() {
  // One object shared by all the lambdas below, so that init and setCUID affect the later reads.
  auto identifiers = std::make_shared<Identifiers>();
  auto instance = std::make_shared<NativeObject>();
  instance->Add("init", [identifiers](const Arguments&) {
    identifiers->Init();
    return std::any();
  });
  instance->Add("setCUID", [identifiers](const Arguments& arguments) {
    identifiers->SetCuid(std::any_cast<std::string>(arguments.at(0)));
    return std::any();
  });
  instance->Add("getCUID", [identifiers](const Arguments&) { return std::any(identifiers->GetCuid()); });
  instance->Add("getGAID", [identifiers](const Arguments&) { return std::any(identifiers->GetGaid()); });
  const auto answer = [](const Arguments& arguments, std::any result) {
    // Runs the listener on the calling thread before the call returns, so a caller must not hold a
    // lock that its listener needs.
    std::any_cast<std::function<void(const std::any&)>>(arguments.at(0))(result);
    return std::any();
  };
  // Captures copies, because the local variables are gone when the member is called.
  instance->Add("getCUIDAsync", [=](const Arguments& arguments) { return answer(arguments, identifiers->GetCuid()); });
  instance->Add("getGAIDAsync", [=](const Arguments& arguments) { return answer(arguments, identifiers->GetGaid()); });
  auto ids = std::make_shared<NativeObject>();
  ids->SetField("instance", instance);
  return ids;
}

}  // namespace

std::map<std::string, Object> MakeNativeStandIns() {
  auto player = std::make_shared<NativeObject>();
  // An object without members: it is only handed on as the context or activity.
  player->SetField("currentActivity", std::make_shared<NativeObject>());
  auto utilities = std::make_shared<NativeObject>();
  utilities->Add("GetAndroidVersion", [](const Arguments&) { return std::any(DeviceProfile::Current().ApiLevel); });
  // The names must equal those that callers pass to NativeClasses::Find, which throws on any
  // other.
  return {{"com.qvlib.base.BaseApplication", MakeApplication()},
          {"com.qvframework.nativebridge.SystemInfo", MakeSystemInfo()},
          {"com.qvframework.nativebridge.AndroidUtils", utilities},
          {"com.velmora.tiles.ids.IDs", MakeIds()},
          {"com.velmora.tiles.Player", player}};
}

}  // namespace Foundation
