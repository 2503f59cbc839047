#pragma once

#include <optional>

namespace Home {

// The device's free space, in megabytes.
class DiskUtils {
 public:
  // As it was at the first call; -1 when it could not be found out.
  static int CheckAvailableSpaceInMainThread();
  // These ask anew, and throw when there is no answer.
  static int CheckAvailableSpace();
  static int CheckTotalSpace();
  static int CheckBusySpace() { return CheckTotalSpace() - CheckAvailableSpace(); }
  static void GotoSettings();

 private:
  static inline std::optional<int> _availableSpaceInMainThread;
};

}  // namespace Home
