#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Node.h"

namespace Home {

// The plus beside a coin number, which opens the shop. Gone where there is none.
class IAPCoinView : public Engine::Component {
 public:
  void OnStart() override;
  static void Describe(Engine::TypeBuilder<IAPCoinView>& type);

 private:
  void JumpToIAPShop();

  Engine::Ref<Engine::Node> _button;
  std::string _iapSource;
};

}  // namespace Home
