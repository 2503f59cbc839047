#include "engine/device/DesktopHelper.h"

#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/base/Log.h"
#include "engine/base/ThreadPool.h"

namespace Engine {

// No shell: the address is handed over as it is. A thread waits for the helper to end.
void DesktopHelper::Open(const std::string& address) {
  ThreadPool::Run([address] {
    std::string program = "xdg-open";
    std::string argument = address;
    char* arguments[] = {program.data(), argument.data(), nullptr};
    pid_t process = 0;
    if (posix_spawnp(&process, program.c_str(), nullptr, nullptr, arguments, environ) != 0) {
      Log::Warn("No program could be started for " + address);
      return;
    }
    waitpid(process, nullptr, 0);
  });
}

}  // namespace Engine
