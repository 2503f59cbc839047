#pragma once

#include "engine/scene/Drawn.h"

namespace Home {

// One of the coins that fly into the coin number.
class FlyCoinOneItemView : public Engine::Component {
 public:
  void AddLayer(int layer) {
    if (sortLayer) sortLayer->SetOrder(sortLayer->Order() + layer);
  }
  static void Describe(Engine::TypeBuilder<FlyCoinOneItemView>& type) {
    type.Members<&FlyCoinOneItemView::sortLayer>();
  }

 private:
  Engine::Ref<Engine::SortingGroup> sortLayer;
};

}  // namespace Home
