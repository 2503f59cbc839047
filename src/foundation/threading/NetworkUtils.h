/*
 * Lets callers ask for a network without holding an object.
 */
#pragma once

namespace Foundation {

class NetworkUtils {
 public:
  static bool IsNetworkAvailable();
};

}  // namespace Foundation
