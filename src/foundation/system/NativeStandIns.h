#pragma once

#include <map>
#include <memory>
#include <string>

#include "foundation/system/NativeObject.h"

namespace Foundation {

// The classes of the phone's side that the foundation calls, over the device profile and the window.
std::map<std::string, std::shared_ptr<NativeObject>> MakeNativeStandIns();

}  // namespace Foundation
