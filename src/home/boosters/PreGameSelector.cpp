#include "home/boosters/PreGameSelector.h"

#include <algorithm>

namespace Home {

void PreGameSelector::Init(std::vector<PreGamePropMeta>& metas) {
  const size_t count = std::min(metas.size(), preGameProps.size());
  for (size_t i = 0; i < count; ++i) preGameProps[i]->Init(metas[i]);
}

void PreGameSelector::Release() {
  for (const auto& booster : preGameProps) booster->Release();
}

}  // namespace Home
