#pragma once

#include <string>

namespace App {

// What is known of the device, a line for each thing.
std::string BuildDeviceInfo();

}  // namespace App
