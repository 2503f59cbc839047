#pragma once

#include <string>

namespace Engine {

// Hands pages and folders to the program that the desktop opens them with.
class DesktopHelper {
 public:
  static void Open(const std::string& address);
};

}  // namespace Engine
