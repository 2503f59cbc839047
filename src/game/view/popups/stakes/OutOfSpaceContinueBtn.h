#pragma once

#include "engine/scene/Component.h"
#include "engine/text/TextView.h"
#include "player/AssetEnum.h"

namespace GameView {

// Sells a revive for coins. Who has too few is led to the shop, where there is one.
class OutOfSpaceContinueBtn : public Engine::Component {
 public:
  void Setup(Player::AssetEnum asset, Engine::Action clickAction);

  static void Describe(Engine::TypeBuilder<OutOfSpaceContinueBtn>& type);

 private:
  void ButtonPressed();

  Engine::Ref<Engine::TextView> _priceText;
  Engine::Action _clickAction;
  Player::AssetEnum _assetEnum = Player::AssetEnum::none;
};

}  // namespace GameView
