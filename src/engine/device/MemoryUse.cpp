/*
 * Takes the resident pages, the second number in statm: 51200 pages of 4096 bytes give 200.
 */
#include "engine/device/MemoryUse.h"

#include <unistd.h>

#include <fstream>

namespace Engine {

int MemoryUse() {
  std::ifstream file("/proc/self/statm");
  long reserved = 0;
  long resident = 0;  // pages
  file >> reserved >> resident;
  return static_cast<int>(resident * (sysconf(_SC_PAGE_SIZE) / 1024) / 1024);
}

}  // namespace Engine
