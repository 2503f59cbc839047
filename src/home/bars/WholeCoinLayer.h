#pragma once

#include "engine/template/ComponentTypes.h"
#include "framework/popup/PopupManager.h"

namespace Home {

// Makes the coins that lie over the shop lead out of it.
class WholeCoinLayer : public Engine::Component {
 public:
  static void Describe(Engine::TypeBuilder<WholeCoinLayer>& type) { type.Members<&WholeCoinLayer::OnClick>(); }

 private:
  void OnClick() {
    if (const auto* shop = Engine::ComponentTypes::Find("IAPShop")) Framework::PopupManager::Instance().Pop(*shop);
  }
};

}  // namespace Home
