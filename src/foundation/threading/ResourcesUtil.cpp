#include "foundation/threading/ResourcesUtil.h"

#include <malloc.h>

#include "engine/base/NamedAssets.h"
#include "foundation/threading/CoroutineUtil.h"

namespace Foundation {

void ResourcesUtil::UnloadUnusedAsset() {
  constexpr float UntilNextScene = 3;  // seconds
  CoroutineUtil::DispatchAfter(UntilNextScene, [] {
    Engine::UnusedAssets::Release();
    GCCollect();
  });
}

void ResourcesUtil::GCCollect() { malloc_trim(0); }

}  // namespace Foundation
