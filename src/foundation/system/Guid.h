#pragma once

#include <string>

namespace Foundation {

// A new random identifier: 32 lower-case hexadecimal digits in groups of 8-4-4-4-12.
std::string NewGuid();
// The same without hyphens.
std::string NewPlainGuid();

}  // namespace Foundation
