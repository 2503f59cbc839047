/*
 * Keeps the last campaign in the settings across starts and takes the device id from the current
 * attribution service.
 */
#include "remote/analytics/AppsFlyerInfo.h"

#include "foundation/settings/QVPreferences.h"
#include "remote/analytics/AttributionService.h"

using Foundation::QVPreferences;

namespace Remote {

namespace {
constexpr const char* LastCampaignKey = "AppsFlyerLastCampaign";
}

// With nothing stored yet the campaign in memory is given, which is kDefaultAfString before the
// first answer.
std::string AppsFlyerInfo::LastCampaign() { return QVPreferences::GetString(LastCampaignKey, campaign); }
void AppsFlyerInfo::SetLastCampaign(const std::string& name) { QVPreferences::SetString(LastCampaignKey, name); }

std::string AppsFlyerInfo::flyerId() { return AttributionService::Current().DeviceId(); }

}  // namespace Remote
