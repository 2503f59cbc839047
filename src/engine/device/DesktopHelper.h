#pragma once

#include <string>
#include <vector>

#include "engine/base/Delegate.h"

namespace Engine {

// Lets programs of the desktop do something for the game.
class DesktopHelper {
 public:
  // Pages and folders, with what the desktop opens them with.
  static void Open(const std::string& address, Action failed = {}) { Run({"xdg-open", address}, std::move(failed)); }

  // The program's name, then its arguments, which reach it as they are: there is no shell. Another thread starts it and
  // waits for its end. The main thread is told when it is not installed or soon gives up.
  static void Run(std::vector<std::string> words, Action failed = {});
};

}  // namespace Engine
