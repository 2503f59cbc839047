#pragma once

#include "engine/scene/Component.h"
#include "framework/data/pool/IRecyclable.h"

namespace Framework {

// A view that lives in a pool of scene objects. Between uses its node is inactive.
class RecyclableMono : public Engine::Component, public IRecyclable {
 public:
  void OnRecyclableFetched() override {}
  void OnRecyclableRecycled() override {}
  void OnRecyclableDestroy() override {}
};

}  // namespace Framework
