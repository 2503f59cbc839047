#include "foundation/threading/ResourcesUtil.h"

#include <malloc.h>
#include <sys/mman.h>

#include <cstddef>
#include <cstdint>
#include <memory>
#include <new>
#include <vector>

#include "engine/base/NamedAssets.h"
#include "engine/base/ThreadPool.h"
#include "foundation/threading/CoroutineUtil.h"

namespace Foundation {

namespace {

// malloc_trim does the same, but meanwhile no other thread gets any memory. Here each free piece is taken from the
// heap, emptied and put back.
void GiveBackFreeMemory() {
  constexpr size_t piece = 1 << 20;
  constexpr uintptr_t page = 4096;
  std::vector<std::unique_ptr<std::byte[]>> taken(mallinfo2().fordblks / piece);
  for (auto& memory : taken) {
    memory.reset(new (std::nothrow) std::byte[piece]);
    if (!memory) return;
    const auto begin = (reinterpret_cast<uintptr_t>(memory.get()) + page - 1) / page * page;
    madvise(reinterpret_cast<void*>(begin), piece - page, MADV_DONTNEED);
  }
}

}  // namespace

void ResourcesUtil::UnloadUnusedAsset(size_t kept) {
  constexpr float UntilNextScene = 3;  // seconds
  constexpr float UntilNextFrame = 0.1f;
  CoroutineUtil::DispatchAfter(UntilNextScene, [kept] {
    Engine::UnusedAssets::Release();
    // Only then has the graphics driver let go of the pictures as well.
    CoroutineUtil::DispatchAfter(UntilNextFrame, [kept] {
      if (mallinfo2().fordblks > kept) GCCollect();
    });
  });
}

void ResourcesUtil::GCCollect() { Engine::ThreadPool::Run(&GiveBackFreeMemory); }

}  // namespace Foundation
