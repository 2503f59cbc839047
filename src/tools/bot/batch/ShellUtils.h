#pragma once

#include <string>
#include <vector>

namespace Tools {

class ShellUtils {
 public:
  // Runs a program to its end and prints every line that it writes. The arguments reach it as they are: there is no
  // shell. Nothing is thrown: what goes wrong is printed.
  static void ProcessCommand(const std::string& command, const std::vector<std::string>& arguments);
};

}  // namespace Tools
