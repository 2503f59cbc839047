#include "remote/analytics/AppsFlyerInfo.h"

#include "remote/analytics/AttributionService.h"

namespace Remote {

std::string AppsFlyerInfo::flyerId() { return AttributionService::Current().DeviceId(); }

}  // namespace Remote
