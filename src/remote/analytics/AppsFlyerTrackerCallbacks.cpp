/*
 * Spreads a conversion record over the fields of AppsFlyerInfo and the settings, then has the
 * player's group updated. The record and the update function may come in either order: a record
 * without a function is remembered in _isPending and told when the function is set.
 */
#include "remote/analytics/AppsFlyerTrackerCallbacks.h"

#include "engine/base/Json.h"
#include "foundation/log/LogManager.h"
#include "foundation/system/QVFAppInfo.h"
#include "remote/analytics/AppsFlyerInfo.h"

namespace Remote {

using namespace Engine;

AppsFlyerTrackerCallbacks& AppsFlyerTrackerCallbacks::Instance() {
  static AppsFlyerTrackerCallbacks instance;
  return instance;
}

void AppsFlyerTrackerCallbacks::SetUserGroupUpdate(UserGroupUpdate update) {
  _updateUserGroup = std::move(update);
  if (_isPending) UpdateUserGroup();
}

void AppsFlyerTrackerCallbacks::OnConversionDataSuccess(const std::string& json) {
  const Value record = Json::Parse(json);
  const std::string& mediaSource = record["media_source"].AsText();
  // A record without a source means an install that no campaign brought. Campaign and adset stay
  // empty in that case.
  AppsFlyerInfo::media_source = mediaSource.empty() ? "organic" : mediaSource;
  AppsFlyerInfo::campaign = record["campaign"].AsText();
  AppsFlyerInfo::adset = record["adset"].AsText();
  AppsFlyerInfo::SetLastCampaign(AppsFlyerInfo::campaign);
  Foundation::LogManager::LogInfo("AppsFlyerTrackerCallbacks onConversionDataSuccess = " + json);
  UpdateUserGroup();
}

void AppsFlyerTrackerCallbacks::UpdateUserGroup() {
  // Cleared as soon as a function has been called, so replacing the function later does not tell
  // the same record twice.
  _isPending = !_updateUserGroup;
  if (_updateUserGroup) _updateUserGroup(AppsFlyerInfo::campaign, Foundation::QVFAppInfo::GetLoginDaysAbsolute());
}

}  // namespace Remote
