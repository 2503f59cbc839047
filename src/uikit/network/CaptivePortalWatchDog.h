#pragma once

#include <limits>
#include <string>

#include "engine/base/Event.h"
#include "engine/base/Routine.h"
#include "foundation/pattern/Singleton.h"

namespace UiKit {

enum class CaptivePortalStatus {
  Init = 0,
  Unkown = 1,        // something else answers
  NeedLogin = 2,     // a sign-in page answers in place of the internet
  NetworkError = 3,  // nothing answers
  OK = 4
};

// Tells whether the internet can be reached, by a short text that only the game's own host answers.
class CaptivePortalWatchDog : public Foundation::Singleton<CaptivePortalWatchDog> {
 public:
  static constexpr int DefaultRetryCount = 2;
  static std::string DefaultCheckUrl();

  CaptivePortalStatus Status() const { return _status; }
  Engine::Event<> NetworkReachableEvent;  // again, after a check that ended otherwise

  // Begins a check; one that still runs ends.
  bool CheckNetWork();
  // Checks for the caller to run.
  Engine::Routine GetOneTimeRequest() { return GetRequest(DefaultCheckUrl(), 0); }
  Engine::Routine GetRequest(std::string uri, int totalRetryCount);

  bool ResultExpired() const;
  // Shows the sign-in page in the browser.
  void Login();

  static bool IsRightContent(const std::string& content) { return content == "1"; }
  static bool IsPortalWebContent(const std::string& content) { return content.find('<') != std::string::npos; }

 private:
  void HandleRequestContent(const std::string& content);
  void OnNetworkReachable();

  CaptivePortalStatus _status = CaptivePortalStatus::Init;
  double _lastCheckTime = -std::numeric_limits<double>::infinity();
  Engine::RoutineHandle _check;
};

}  // namespace UiKit
