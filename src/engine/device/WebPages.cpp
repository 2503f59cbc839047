#include "engine/device/WebPages.h"

#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/base/Log.h"
#include "engine/base/ThreadPool.h"

namespace Engine {

bool WebPages::Open(const std::string& url) {
  if (!url.starts_with("https://") && !url.starts_with("http://")) {
    Log::Warn("Not a web page: " + url);
    return false;
  }
  // No shell: the address is handed over as it is. A thread waits for the helper to end.
  ThreadPool::Run([url] {
    std::string program = "xdg-open";
    std::string address = url;
    char* arguments[] = {program.data(), address.data(), nullptr};
    pid_t process = 0;
    if (posix_spawnp(&process, program.c_str(), nullptr, nullptr, arguments, environ) != 0) {
      Log::Warn("No browser could be started for " + url);
      return;
    }
    waitpid(process, nullptr, 0);
  });
  return true;
}

}  // namespace Engine
