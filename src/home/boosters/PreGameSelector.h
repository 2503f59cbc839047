#pragma once

#include <vector>

#include "home/boosters/PreGameProp.h"

namespace Home {

// The boosters that the player can choose, side by side.
class PreGameSelector : public Engine::Component {
 public:
  void Init(std::vector<PreGamePropMeta>& metas);
  void Release();

  static void Describe(Engine::TypeBuilder<PreGameSelector>& type) { type.Members<&PreGameSelector::_preGameProps>(); }

 private:
  std::vector<Engine::Ref<PreGameProp>> _preGameProps;
};

}  // namespace Home
