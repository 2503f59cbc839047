/*
 * Asks one address for a short text and turns the answer into a status. CheckNetWork starts
 * GetRequest as a routine, which passes the body of a successful answer to HandleRequestContent,
 * or sets NetworkError once its retries are used up. Callers read the outcome later through
 * _status and judge its age by _lastCheckTime.
 */
#include "uikit/network/CaptivePortalWatchDog.h"

#include "engine/base/GameTime.h"
#include "engine/device/WebPages.h"
#include "engine/web/WebRequest.h"
#include "foundation/log/LogManager.h"
#include "foundation/threading/CoroutineUtil.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "uikit/helpers/LogModules.h"

namespace UiKit {

using Foundation::FatalLevel;
using Foundation::LogManager;

std::string CaptivePortalWatchDog::DefaultCheckUrl() {
  return Framework::InfrastructureConfigMgr::Instance().ContentUrl() + "/bellwort01/network_reach";
}

bool CaptivePortalWatchDog::CheckNetWork() {
  // Stopping the earlier routine keeps two checks begun here from both writing _status.
  _check.Stop();
  _check = Foundation::CoroutineUtil::StartCoroutine(GetRequest(DefaultCheckUrl(), DefaultRetryCount));
  return true;
}

Engine::Routine CaptivePortalWatchDog::GetRequest(std::string uri, int totalRetryCount) {
  constexpr double TimeoutSeconds = 6;
  for (int retryCount = 0;; ++retryCount) {
    // Set anew for each attempt, so the age of a result counts from the start of the last request.
    _lastCheckTime = Engine::GameTime::RealNow();
    Engine::WebCall call;
    call.Url = uri;
    call.TimeoutSeconds = TimeoutSeconds;
    Engine::WebRequest request(std::move(call));
    request.Send();
    while (!request.IsDone()) co_await Engine::NextFrame();
    if (request.Answer().IsSuccess()) {
      HandleRequestContent(request.Answer().Body);
      co_return;
    }
    if (retryCount >= totalRetryCount) break;
    // With 2 retries the waits are 1 and 3 seconds, between three requests.
    co_await Engine::Seconds(2 * retryCount + 1);
  }
  _status = CaptivePortalStatus::NetworkError;
}

void CaptivePortalWatchDog::HandleRequestContent(const std::string& content) {
  if (IsRightContent(content)) {
    // Looks at the previous result, so it must come before _status is overwritten. A first
    // success, straight from Init, raises no event.
    const bool wasAway = _status != CaptivePortalStatus::Init && _status != CaptivePortalStatus::OK;
    if (wasAway) OnNetworkReachable();
    _status = CaptivePortalStatus::OK;
  } else if (IsPortalWebContent(content)) {
    _status = CaptivePortalStatus::NeedLogin;
  } else {
    _status = CaptivePortalStatus::Unkown;
    LogManager::LogFatal("CaptivePortalWatchDog get not right content:", nullptr, LogModules::CaptiveWatchDog,
                         FatalLevel::P2);
  }
}

void CaptivePortalWatchDog::OnNetworkReachable() {
  LogManager::Guard("Callback error: network state change.", LogModules::CaptiveWatchDog, FatalLevel::P2,
                    [this] { NetworkReachableEvent(); });
}

// Before the first check _lastCheckTime is minus infinity, which counts as expired.
bool CaptivePortalWatchDog::ResultExpired() const { return Engine::GameTime::RealNow() - _lastCheckTime > 10; }

void CaptivePortalWatchDog::Login() { Engine::WebPages::Current().Open(DefaultCheckUrl()); }

}  // namespace UiKit
