/*
 * Asks the device for its free and total space and opens its settings. One reading is kept for the
 * whole run, while the other calls go to the device each time.
 */
#include "home/popups/DiskUtils.h"

#include "engine/device/DiskSpace.h"
#include "foundation/log/LogManager.h"

using Engine::DiskSpace;

namespace Home {

int DiskUtils::CheckAvailableSpaceInMainThread() {
  if (!_availableSpaceInMainThread) {
    // Set before asking, so a throw leaves -1 behind and later calls return that instead of trying
    // again.
    _availableSpaceInMainThread = -1;
    Foundation::LogManager::Guard("Disk Full: CheckAvailableSpace Fail ", "Home", Foundation::FatalLevel::P3,
                                  [] { _availableSpaceInMainThread = CheckAvailableSpace(); });
  }
  return *_availableSpaceInMainThread;
}

int DiskUtils::CheckAvailableSpace() { return DiskSpace::Current().Free(); }
int DiskUtils::CheckTotalSpace() { return DiskSpace::Current().Total(); }
void DiskUtils::GotoSettings() { DiskSpace::Current().OpenSettings(); }

}  // namespace Home
