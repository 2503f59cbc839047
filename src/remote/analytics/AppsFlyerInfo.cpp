#include "remote/analytics/AppsFlyerInfo.h"

#include "remote/analytics/OutsideServices.h"

namespace Remote {

std::string AppsFlyerInfo::flyerId() { return OutsideServices::Attribution().DeviceId(); }

}  // namespace Remote
