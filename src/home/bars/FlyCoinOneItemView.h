#pragma once

#include "engine/scene/Drawn.h"

namespace Home {

// One of the coins that fly into the coin number.
class FlyCoinOneItemView : public Engine::Component {
 public:
  void AddLayer(int layer) {
    if (_sortLayer) _sortLayer->SetOrder(_sortLayer->Order() + layer);
  }
  static void Describe(Engine::TypeBuilder<FlyCoinOneItemView>& type) {
    type.Members<&FlyCoinOneItemView::_sortLayer>();
  }

 private:
  Engine::Ref<Engine::SortingGroup> _sortLayer;
};

}  // namespace Home
