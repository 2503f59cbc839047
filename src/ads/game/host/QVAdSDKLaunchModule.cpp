/*
 * Starts the adverts as one step of the game's launch. Launch checks whether adverts are enabled;
 * if so, InitQVAdSDK sets up the records, fills one configuration with host objects, interceptors
 * and reporters, and hands it to the SDK. Some rules are shared objects that stand in several
 * lists and also listen to the SDK, so what they note about shown adverts counts in their later
 * decisions.
 */
#include "ads/game/host/QVAdSDKLaunchModule.h"

#include "ads/game/host/AnalyticsKitReporters.h"
#include "ads/game/host/ESKitReporter.h"
#include "ads/game/host/GEAdLogKitReporter.h"
#include "ads/game/host/GEAdReportParamsProvider.h"
#include "ads/game/host/GameAdAuspex.h"
#include "ads/game/host/GameAdPreferences.h"
#include "ads/game/host/GameAdProvider.h"
#include "ads/game/policy/QVAdAdChanceInterceptor.h"
#include "ads/game/policy/QVAdIAPInterceptor.h"
#include "ads/game/policy/QVAdInterstitialIntervalInterceptor.h"
#include "ads/game/policy/QVAdLevelInterceptor.h"
#include "ads/game/policy/QVAdSessionTimeInterceptor.h"
#include "ads/game/policy/QVAdTypeConfigInterceptor.h"
#include "ads/game/policy/QVAdTypeShowLimitCountInterceptor.h"
#include "ads/game/policy/TileAdListener.h"
#include "ads/game/policy/TileAdUtil.h"
#include "ads/game/records/GEAdReporter.h"
#include "ads/game/records/GEKits.h"
#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/reports/ABTestAdReporter.h"
#include "ads/sdk/reports/AFAdReporter.h"
#include "ads/sdk/reports/ESAdReporter.h"
#include "ads/sdk/reports/FireBaseAdReporter.h"
#include "ads/sdk/reports/FlurryAdReporter.h"
#include "ads/sdk/rules/QVAdBlackListInterceptor.h"
#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "player/config/ClientConfig.h"
#include "player/config/ConfigDeviceBlacklistRawMeta.h"
#include "player/config/ConfigOsBlacklistRawMeta.h"
#include "remote/analytics/EsAppCommonFields.h"
#include "remote/analytics/QVGdpr.h"
#include "remote/records/DMLoopThread.h"

namespace Ads {

using Foundation::QVFAppInfo;
using Framework::LaunchState;
using Player::ClientConfig;
using std::make_shared;

namespace {

// Each kit has a guard of its own, so a kit that fails is logged and the rest of the start goes
// on.
void AddRecordKit(const std::shared_ptr<GERecordKit>& kit) {
  Foundation::LogManager::Guard("No records of adverts", "AD", Foundation::FatalLevel::P2, [&] {
    // Comes first, so that a kit that throws here is not added to the thread.
    kit->Init();
    Remote::DMLoopThread::Instance().AddKit(kit);
  });
}

template <class Row>
QVAdBlockedTypes BlockedTypes(const Row& row) {
  // Only the exact text “T” blocks a type; “F”, “t” or an empty cell leaves it open. The flags are
  // told apart by their place alone, so the order must match QVAdBlockedTypes.
  return {row.AdBanner == "T", row.AdInterstitial == "T", row.AdReward == "T"};
}

// Reads both tables once, during the start: rows that change later are not picked up by this
// object.
std::shared_ptr<QVAdBlackListInterceptor> MakeBlackList() {
  std::vector<QVAdBlackDeviceData> devices;
  for (const auto* row : ClientConfig::GetRawMetas<Player::ConfigDeviceBlacklistRawMeta>()) {
    devices.push_back({row->DeviceBrand, row->DeviceModel, BlockedTypes(*row)});
  }
  std::vector<QVAdBlackOsVersionData> systems;
  for (const auto* row : ClientConfig::GetRawMetas<Player::ConfigOsBlacklistRawMeta>()) {
    systems.push_back({row->OS, BlockedTypes(*row)});
  }
  const std::string brand = QVFAppInfo::GetDeviceBrand();
  // The device is described as text: brand “X” with model “Y” gives “X” and “X Y”, and API level
  // 33 gives “a-33”.
  return make_shared<QVAdBlackListInterceptor>(brand, brand + " " + QVFAppInfo::GetDeviceModel(),
                                               "a-" + std::to_string(QVFAppInfo::GetAndroidSDKAPILevel()), devices,
                                               systems);
}

// One reporter for each destination, each built around the game's object that sends for it. The
// last also needs the provider of facts about app and device.
std::vector<std::shared_ptr<IAdAnalysisReporter>> MakeReporters() {
  return {make_shared<ESAdReporter>(make_shared<ESKitReporter>()),
          make_shared<AFAdReporter>(make_shared<AFKitReporter>()),
          make_shared<FlurryAdReporter>(make_shared<FlurryKitReporter>()),
          make_shared<FireBaseAdReporter>(make_shared<FireBaseKitReporter>()),
          make_shared<ABTestAdReporter>(make_shared<ABTestKitReporter>()),
          make_shared<GEAdReporter>(make_shared<GEAdReportParamsProvider>(), make_shared<GEAdLogKitReporter>())};
}

}  // namespace

Engine::Routine QVAdSDKLaunchModule::Launch() {
  // Stays false when the guarded work throws, so an exception ends the step as a failure.
  bool hasAdverts = false;
  // The check stands first: with adverts disabled nothing is set up, not even the record kits.
  Foundation::LogManager::Guard("The adverts cannot start", "AD", Foundation::FatalLevel::P2,
                                [&] { hasAdverts = TileAdUtil::AdSDKEnable() && InitQVAdSDK(); });
  // Stands outside the guard, so the step reports its end after an error too.
  Finish(hasAdverts ? LaunchState::Success : LaunchState::Fail);
  co_return;
}

bool QVAdSDKLaunchModule::InitQVAdSDK() {
  // Held until the method returns, by any path, so it spans what the SDK writes to the settings
  // while it starts.
  const auto oneWrite = Foundation::QVPreferences::Gather();
  AddRecordKit(make_shared<GEAdLogKit>());
  AddRecordKit(make_shared<GEDeviceInfoKit>());
  // This new object needs no link to the reporter made later: the fields are static, so it hands
  // out what any ESKitReporter has set.
  Remote::EsAppCommonFields::RegisterProvider(make_shared<ESKitReporter::CommonFields>());

  // These five have names because each is used more than once below. A second object in place of a
  // shared one would miss what the first has noted.
  const auto typeSwitch = make_shared<QVAdTypeConfigInterceptor>();
  const auto blackList = MakeBlackList();
  const auto removal = make_shared<QVAdIAPInterceptor>();
  const auto interval = make_shared<QVAdInterstitialIntervalInterceptor>();
  const auto dailyLimit = make_shared<QVAdTypeShowLimitCountInterceptor>();

  const auto& build = Framework::InfrastructureConfigMgr::Instance();
  QVAdSdkInitConfig config;
  config.SdkKey = build.AdSdkKey();
  config.UserId = QVFAppInfo::GetUUid();
  config.IsDebugProduct = build.IsDebug();
  config.IsGranted = Remote::QVGdpr::IsGranted();
  config.RiskServiceAddress = build.AdRiskUrl();
  config.BasicAdProvider = make_shared<GameAdProvider>();
  config.BasicPreferences = make_shared<GameAdPreferences>();
  config.Auspex = make_shared<GameAdAuspex>();
  // The interval is missing here on purpose of use: it limits showing only, so an advert can load
  // during the pause and be ready after it. The rules for chance, level and session time also
  // apply only to showing.
  config.LoadInterceptors = {typeSwitch, blackList, removal, dailyLimit};
  config.ShowInterceptors = {typeSwitch,
                             blackList,
                             make_shared<QVAdAdChanceInterceptor>(),
                             make_shared<QVAdLevelInterceptor>(),
                             removal,
                             interval,
                             dailyLimit,
                             make_shared<QVAdSessionTimeInterceptor>(),
                             make_shared<QVAdInterstitialDailySessionTimeInterceptor>()};
  config.Reporters = MakeReporters();

  // The callback has to run before InitSdk returns: the result is read right after the call, and
  // the lambda refers to this local variable.
  bool hasStarted = false;
  QVAdManager::InitSdk(std::move(config), [&](bool hasInit) { hasStarted = hasInit; });
  if (!hasStarted) return false;
  // Listeners are added only after a start that worked. The interval rule is added in two ways, as
  // it notes interstitials when they are about to show and reward adverts when they are displayed.
  QVAdManager::AddQVAdListener(interval);
  QVAdManager::AddQVAdListener(dailyLimit);
  QVAdManager::AddQVAdWillShowListener(interval);
  QVAdManager::AddQVAdListener(make_shared<TileAdListener>());
  return true;
}

}  // namespace Ads
