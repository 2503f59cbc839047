#include "foundation/threading/ResourcesUtil.h"

#include <malloc.h>

#include "engine/base/NamedAssets.h"
#include "foundation/threading/CoroutineUtil.h"

namespace Foundation {

void ResourcesUtil::UnloadUnusedAsset() {
  constexpr float UntilNextScene = 3;  // seconds
  CoroutineUtil::DispatchAfter(UntilNextScene, [] {
    Engine::UnusedAssets::Release();
    // The next scene soon takes as much again, and to give it back holds up a frame.
    constexpr size_t KeptForNextScene = 128 << 20;
    if (mallinfo2().fordblks > KeptForNextScene) GCCollect();
  });
}

void ResourcesUtil::GCCollect() { malloc_trim(0); }

}  // namespace Foundation
