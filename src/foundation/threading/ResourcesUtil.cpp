#include "foundation/threading/ResourcesUtil.h"

#include <malloc.h>

namespace Foundation {

Engine::Event<>& ResourcesUtil::UnloadRequested() {
  static auto* event = new Engine::Event<>;
  return *event;
}

void ResourcesUtil::UnloadUnusedAsset() { UnloadRequested().CallGuarded("unload unused assets"); }

void ResourcesUtil::GCCollect() { malloc_trim(0); }

}  // namespace Foundation
