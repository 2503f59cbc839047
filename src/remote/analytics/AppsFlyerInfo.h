#pragma once

#include <string>

namespace Remote {

// Where this install came from, as the attribution service says. Main thread only.
class AppsFlyerInfo {
 public:
  static constexpr const char* kDefaultAfString = "af_initializing";

  // All three read kDefaultAfString until the service has answered.
  static inline std::string media_source = kDefaultAfString;
  static inline std::string campaign = kDefaultAfString;
  static inline std::string adset = kDefaultAfString;

  // Decides on the player's group. Until the service has answered, some seconds after each start, it is that of its
  // last answer.
  static std::string LastCampaign();
  static void SetLastCampaign(const std::string& name);

  static std::string flyerId();  // the service's own id of the device
  static std::string DeviceId() { return flyerId(); }
};

using AttributionInfo = AppsFlyerInfo;

}  // namespace Remote
