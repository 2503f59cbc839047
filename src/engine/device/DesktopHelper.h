#pragma once

#include <string>
#include <vector>

namespace Engine {

// Lets programs of the desktop do something for the game.
class DesktopHelper {
 public:
  // Pages and folders, with what the desktop opens them with.
  static void Open(const std::string& address) { Run({"xdg-open", address}); }

  // The program's name, then its arguments, which reach it as they are: there is no shell. Another thread starts it and
  // waits for its end. One that is not installed is logged.
  static void Run(std::vector<std::string> words);
};

}  // namespace Engine
