#pragma once

#include <string>

namespace App {

// A way to a web page that the player can tap.
class PageLink {
 public:
  static void Open(const std::string& address);  // tells the player when no browser does
};

}  // namespace App
