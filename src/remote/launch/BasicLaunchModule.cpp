/*
 * Brings the shared services up in one pass, without waiting for any of them, and then finishes
 * the step. The order carries the dependencies: identifiers and settings come first, the console
 * logger reads the settings, and records and the outside services share one provider, which also
 * supplies the keys. A failed start of analytics can be logged because the loggers are already
 * there.
 */
#include "remote/launch/BasicLaunchModule.h"

#include "engine/web/WebClient.h"
#include "foundation/log/ConsoleLogger.h"
#include "foundation/log/LogManager.h"
#include "foundation/system/QVFAppInfo.h"
#include "foundation/system/QVFSessionMgr.h"
#include "foundation/system/QVIDs.h"
#include "foundation/threading/Loom.h"
#include "foundation/timer/GrandTickTimer.h"
#include "framework/data/launch/ILaunchReports.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "remote/analytics/AnalyticsService.h"
#include "remote/analytics/AppsFlyerTrackerCallbacks.h"
#include "remote/analytics/AttributionService.h"
#include "remote/analytics/FirebaseInitializer.h"
#include "remote/analytics/ServerLog.h"
#include "remote/records/DMLoopThread.h"
#include "remote/records/EsLogger.h"
#include "remote/records/MockConfigProvider.h"

namespace Remote {

using Foundation::LogManager;
using Foundation::QVFAppInfo;
using Framework::InfrastructureConfigMgr;

namespace {

struct LaunchReports : Framework::ILaunchReports {
  void Send(const std::string& event, const Engine::Value::Object& fields) override {
    ServerLog::Log(Platform::ES, event, Engine::Value::Object(fields));
  }
};

void StartLogs() {
  LogManager& log = LogManager::Instance();
  log.AddLogger(std::make_shared<Foundation::ConsoleLogger>(InfrastructureConfigMgr::Instance().ConsoleLogType()));
  log.AddLogger(std::make_shared<Foundation::FileLogger>());
}

void StartRecords(std::shared_ptr<const MockConfigProvider> provider) {
  // Comes before the record loggers, as AddRecordMsg drops an event while the thread has no
  // handler.
  DMLoopThread::Instance().Init(std::move(provider));
  static EsLogger uncaughtExceptions;
  uncaughtExceptions.DoInit();
  LogManager::Instance().AddLogger(std::make_shared<EsLogger>());
  // Static, because SetCurrent gets its address and the object must outlive this call.
  static LaunchReports launchReports;
  Framework::ILaunchReports::SetCurrent(&launchReports);
}

void StartAnalytics(const std::string& key) {
  // An empty key leaves analytics off; a start that throws is logged as P0 and the launch goes on.
  if (key.empty()) return;
  try {
    AnalyticsService::Current().Start(key, {.ReportsCrashes = false, .Logs = true, .IsVerbose = true});
  } catch (const std::exception& error) {
    LogManager::LogFatal(error.what(), std::current_exception(), "Flurry", Foundation::FatalLevel::P0);
  }
}

void StartAttribution(const std::string& key) {
  AttributionService& service = AttributionService::Current();
  service.SetHost("");
  service.Init(
      key, InfrastructureConfigMgr::Instance().AppleId(),
      Engine::Bind(&AppsFlyerTrackerCallbacks::Instance(), &AppsFlyerTrackerCallbacks::OnConversionDataSuccess));
  // Set before Start, so that what the service sends from then on can carry it.
  service.SetCustomerUserId(QVFAppInfo::GetCustomerUserId());
  service.Start();
}

}  // namespace

Engine::Routine BasicLaunchModule::Launch() {
  Foundation::QVIDs::Init();
  InfrastructureConfigMgr::Instance().Init();
  QVFAppInfo::Init();
  Foundation::Loom::Initialize();
  StartLogs();
  const auto provider = std::make_shared<MockConfigProvider>();
  StartRecords(provider);
  // GdprLaunchModule sets this flag from the player's answer; while it is false, none of the three
  // outside services starts.
  if (Engine::WebClient::IsOnline()) {
    StartAnalytics(provider->GetFlurryKey());
    StartAttribution(provider->GetAppsFlyerKey());
    FirebaseInitializer::InitFirebase();
  }
  Foundation::QVFSessionMgr::Instance()->Init();
  // Called for its effect: the first use makes the timer.
  Foundation::GrandTickTimer::Instance();
  Finish();
  co_return;
}

}  // namespace Remote
