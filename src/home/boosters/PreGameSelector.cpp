/*
 * Pairs booster views with metas by index up to the shorter list, passing references into the
 * caller's vector, not copies.
 */
#include "home/boosters/PreGameSelector.h"

#include <algorithm>

namespace Home {

void PreGameSelector::Init(std::vector<PreGamePropMeta>& metas) {
  const size_t count = std::min(metas.size(), _preGameProps.size());
  for (size_t i = 0; i < count; ++i) _preGameProps[i]->Init(metas[i]);
}

void PreGameSelector::Release() {
  for (const auto& booster : _preGameProps) booster->Release();
}

}  // namespace Home
