/*
 * Numbers each thread at its first call, from a shared atomic counter.
 */
#include "foundation/threading/ThreadIds.h"

#include <atomic>

namespace Foundation {

int CurrentThreadId() {
  static std::atomic<int> last = 0;
  thread_local const int own = ++last;
  return own;
}

}  // namespace Foundation
