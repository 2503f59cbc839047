#include "engine/base/SharedHeap.h"

#include <malloc.h>

namespace Engine {

void ShareHeap() {
  constexpr int largestBlock = 32 << 20;  // the most that the system's library allows; larger ones never stay
  mallopt(M_ARENA_MAX, 1);
  mallopt(M_MMAP_THRESHOLD, largestBlock);
  mallopt(M_TRIM_THRESHOLD, 2 * largestBlock);
}

}  // namespace Engine
