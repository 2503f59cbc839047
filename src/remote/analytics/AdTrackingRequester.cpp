/*
 * Plays the whole course of a permission request without a system dialogue, since the requester at
 * the end answers DoesNotNeedShow to everything. MakeRequest logs the showing, then refreshes the
 * cached status, reports the answer and calls back. Apart from that, the settings hold a count of
 * requests together with the day it belongs to.
 */
#include "remote/analytics/AdTrackingRequester.h"

#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"
#include "remote/analytics/ServerLog.h"

namespace Remote {

using Foundation::QVFAppInfo;
using Foundation::QVPreferences;
using Status = ATTrackingManagerAuthorizationStatus;
using Opportunity = AdTrackingRequesterRequestOpportunity;

namespace {

// A cache: the two status getters read it, and only RefreshCurrentLogStatus changes it.
Status currentLogStatus = Status::DoesNotNeedShow;

void ReportAnswer(Status answer) {
  // All but Authorized count as a refusal. DoesNotNeedShow is therefore reported as
  // "not_allowed_track".
  const bool isAllowed = answer == Status::Authorized;
  const char* word = isAllowed ? "allow_track" : "not_allowed_track";
  ServerLog::Log(Platform::Flurry, "ios_att_choose", {{"type", word}});
  ServerLog::Log(Platform::ES, "ios_att", {{"ios_att_type", "system_att"}, {"att_access_status", word}});
  if (isAllowed) ServerLog::LogABAppAction("system_att_allow_track", 1);
}

}  // namespace

void AdTrackingRequester::RequestWhenNeededWithOpportunity(Opportunity, const Engine::Action& callback) {
  // Goes on at once: nothing is asked, reported or counted.
  if (callback) callback();
}

void AdTrackingRequester::MakeRequest(const Engine::Action& callback) {
  ServerLog::LogABAppAction("system_att_show", 1);
  // The callback is captured by copy, so it stays valid even if an answer comes after MakeRequest
  // has returned. It runs last and thus finds the refreshed status.
  ATTrackingAuthorizationRequester::ATRequestTrackingAuthorizationWithCallback([callback](Status answer) {
    RefreshCurrentLogStatus();
    ReportAnswer(answer);
    if (callback) callback();
  });
}

Status AdTrackingRequester::GetAttTrackingManagerAuthorizationStatus() { return currentLogStatus; }

std::string AdTrackingRequester::GetAttAlertStatus() {
  switch (currentLogStatus) {
    case Status::NotDetermined: return "not_show";
    case Status::Restricted:
    case Status::Denied: return "refused";
    case Status::Authorized: return "allowed";
    // Takes in DoesNotNeedShow, for which there is no word.
    default: return "";
  }
}

void AdTrackingRequester::RefreshCurrentLogStatus() {
  currentLogStatus = ATTrackingAuthorizationRequester::ATGetTrackingAuthorizationStatus();
}

int AdTrackingRequester::GetAlreadyRequestedCountWithOpportunity(Opportunity opportunity) {
  if (ShouldRemoveAllCount()) RemoveAllCount();
  return QVPreferences::GetInt(GetKey(opportunity), 0);
}

void AdTrackingRequester::RecordRequestWhenOpportunity(Opportunity opportunity) {
  // Adds to the stored count without a look at the day. On a new day call
  // GetAlreadyRequestedCountWithOpportunity first, since its first read of the day sets the count
  // to 0.
  QVPreferences::SetInt(GetKey(opportunity), QVPreferences::GetInt(GetKey(opportunity), 0) + 1);
}

std::string AdTrackingRequester::GetKey(Opportunity) {
  // The opportunity is ignored, so all share one count. A further enum value would need its own
  // key here and its own reset in RemoveAllCount.
  return "AdTrackingRequesterRequestOpportunityCountKey---ColdStart";
}

bool AdTrackingRequester::ShouldRemoveAllCount() {
  return QVPreferences::GetInt(LocalDaysAfterInstallKey, 0) != QVFAppInfo::GetDaysAfterInstall();
}

void AdTrackingRequester::RemoveAllCount() {
  // The day is stored along with the reset; otherwise ShouldRemoveAllCount would stay true and
  // each read would clear the count again.
  QVPreferences::SetInt(LocalDaysAfterInstallKey, QVFAppInfo::GetDaysAfterInstall());
  QVPreferences::SetInt(GetKey(Opportunity::ColdStart), 0);
}

Status ATTrackingAuthorizationRequester::ATGetTrackingAuthorizationStatus() { return Status::DoesNotNeedShow; }

void ATTrackingAuthorizationRequester::ATRequestTrackingAuthorizationWithCallback(const Callback& callback) {
  if (callback) callback(Status::DoesNotNeedShow);
}

}  // namespace Remote
