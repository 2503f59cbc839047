/*
 * Serves the SDK's requests to its host by forwarding them to the game's threading, logging and
 * identity services. Work can be posted to the main thread, run after a delay or started as a
 * coroutine whose handle goes back to the SDK. The getters keep no copy of what they answer.
 */
#include "ads/game/host/GameAdProvider.h"

#include <utility>

#include "engine/base/MainThread.h"
#include "foundation/log/LogManager.h"
#include "foundation/system/QVFAppInfo.h"
#include "foundation/system/QVIDs.h"
#include "foundation/threading/CoroutineUtil.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "remote/analytics/AdTrackingRequester.h"

namespace Ads {

using Foundation::CoroutineUtil;
using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::QVFAppInfo;
using Foundation::QVIDs;

void GameAdProvider::QueueOnMainThread(Engine::Action action) { Engine::MainThread::Post(std::move(action)); }
void GameAdProvider::DispatchAfter(float seconds, Engine::Action action) {
  CoroutineUtil::DispatchAfter(seconds, std::move(action));
}
// DispatchAfter returns no handle: a delayed call is named by its action, so the caller must keep
// the one that it passed there.
void GameAdProvider::CancelDispatch(const Engine::Action& action) { CoroutineUtil::CancelDispatch(action); }

// This is the customer's user id, not the device id that ad records take from the attribution
// service.
std::string GameAdProvider::GetAFID() { return QVFAppInfo::GetCustomerUserId(); }
std::string GameAdProvider::GetCUID() { return QVIDs::GetCUID(); }
std::string GameAdProvider::GetCUIDType() { return QVIDs::GetCUIDType(); }
std::string GameAdProvider::GetAppVer() { return QVFAppInfo::GetAppVersion(); }
std::string GameAdProvider::GetFirstLoginAppVer() { return QVFAppInfo::GetFirstLoginAppVersion(); }
std::string GameAdProvider::GetNetworkReachabilityType() {
  // The interface wants text, so the number of the type is written out.
  return std::to_string(QVFAppInfo::GetNetworkReachabilityType());
}
std::string GameAdProvider::GetPelloryGameId() {
  return Framework::InfrastructureConfigMgr::Instance().AdNetworkGameId();
}
int GameAdProvider::GetDaysAfterInstall() { return QVFAppInfo::GetDaysAfterInstall(); }
std::string GameAdProvider::GetAttAlertStatus() { return Remote::AdTrackingRequester::GetAttAlertStatus(); }
std::string GameAdProvider::GetBundleId() { return QVFAppInfo::GetAppIdentifier(); }

void GameAdProvider::LogFatal(const std::string& message, const std::exception_ptr& exception) {
  // Uses the tag and level of the launch step's guards, so the SDK's errors are logged like the
  // game's own advert errors.
  LogManager::LogFatal(message, exception, "AD", FatalLevel::P2);
}

Engine::RoutineHandle GameAdProvider::StartPacer(Engine::Routine routine) {
  return CoroutineUtil::StartCoroutine(std::move(routine));
}

}  // namespace Ads
