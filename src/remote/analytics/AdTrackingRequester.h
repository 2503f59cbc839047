#pragma once

#include <string>

#include "engine/base/Delegate.h"

namespace Remote {

enum class ATTrackingManagerAuthorizationStatus {
  DoesNotNeedShow = -1,
  NotDetermined = 0,
  Restricted = 1,
  Denied = 2,
  Authorized = 3
};

// The moments at which the player may be asked.
enum class AdTrackingRequesterRequestOpportunity { ColdStart = 0 };

// The operating system's permission to track the player across apps. There is none to ask for here: every request
// is answered at once.
class AdTrackingRequester {
 public:
  using Status = ATTrackingManagerAuthorizationStatus;
  using Opportunity = AdTrackingRequesterRequestOpportunity;
  static constexpr const char* LocalDaysAfterInstallKey = "AdTrackingRequesterLocalDaysAfterInstall";

  static void RequestWhenNeededWithOpportunity(Opportunity opportunity, const Engine::Action& callback);
  static bool ShouldRequestWhenOpportunity(Opportunity) { return false; }
  static void MakeRequest(const Engine::Action& callback);  // asks in any case, and reports the answer

  static Status GetAttTrackingManagerAuthorizationStatus();
  static std::string GetAttAlertStatus();  // "not_show", "refused", "allowed" or empty
  static void RefreshCurrentLogStatus();

  // How often the player was asked today. The counts are removed on each new day since the installation.
  static int GetAlreadyRequestedCountWithOpportunity(Opportunity opportunity);
  static void RecordRequestWhenOpportunity(Opportunity opportunity);
  static int GetLimitWithOpportunity(Opportunity) { return 10000; }
  static std::string GetKey(Opportunity opportunity);  // of its count in the settings
  static bool ShouldRemoveAllCount();
  static void RemoveAllCount();
};

// The platform's side of it.
class ATTrackingAuthorizationRequester {
 public:
  using Callback = Engine::Delegate<void(ATTrackingManagerAuthorizationStatus)>;

  static ATTrackingManagerAuthorizationStatus ATGetTrackingAuthorizationStatus();
  static void ATRequestTrackingAuthorizationWithCallback(const Callback& callback);
};

}  // namespace Remote
