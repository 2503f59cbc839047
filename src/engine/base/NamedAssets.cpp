#include "engine/base/NamedAssets.h"

namespace Engine {

Event<>& UnusedAssets::Releasing() {
  static auto& releasing = *new Event<>;
  return releasing;
}

void UnusedAssets::Release() {
  // Twice: what goes may have been the last to use something else.
  for (int i = 0; i < 2; ++i) Releasing().CallGuarded("unused assets");
}

}  // namespace Engine
