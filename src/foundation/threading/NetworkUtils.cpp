/*
 * Answers from the current device profile: any network kind but None counts.
 */
#include "foundation/threading/NetworkUtils.h"

#include "engine/device/DeviceProfile.h"

namespace Foundation {

bool NetworkUtils::IsNetworkAvailable() {
  return Engine::DeviceProfile::Current().Reachability() != Engine::NetworkKind::None;
}

}  // namespace Foundation
