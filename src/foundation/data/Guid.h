#pragma once

#include <string>

namespace Foundation {

// Identifiers that nobody else has. Any thread may ask.
class Guid {
 public:
  static std::string New();         // "1b4e28ba-2fa1-41d2-883f-0016d3cca427"
  static std::string NewCompact();  // the same without hyphens
};

}  // namespace Foundation
