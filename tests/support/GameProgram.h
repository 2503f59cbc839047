#pragma once

#include <sys/wait.h>

#include <cstdlib>
#include <string>

#include "engine/base/Files.h"
#include "support/Folders.h"
#include "support/TestFolder.h"

namespace TestSupport {

// The game itself, run as a player would from a shell, with saves of its own.
class GameProgram {
 public:
  // Answers its exit code.
  int Launch(const std::string& words) {
    const std::string command = "VELMORA_DATA=" + (Folder / "data") + " VELMORA_CACHE=" + (Folder / "cache") +
                                " VELMORA_PACKAGE=\"" + Package + "\" \"" + BuildFolder() + "/src/main/velmora\" " +
                                words + " > " + (Folder / "out") + " 2>&1";
    const int status = std::system(command.c_str());
    return WIFEXITED(status) ? WEXITSTATUS(status) : -1;
  }
  // Off screen, by the steps of a script.
  int Play(const std::string& steps) {
    Engine::Files::WriteSafely(Folder / "steps", steps);
    return Launch("--offscreen --script " + (Folder / "steps"));
  }
  std::string Output() const { return Engine::Files::ReadText(Folder / "out").value_or(""); }

  TestFolder Folder;
  std::string Package = TestSupport::BuildFolder() + "/package";
};

}  // namespace TestSupport
