#pragma once

#include <string>

#include "engine/base/Delegate.h"
#include "player/AssetEnum.h"

namespace GameView {

// For BuyPropPopup, which sells a pack of one prop for coins.
struct BuyPropPopupParam {
  Player::AssetEnum ShowType = Player::AssetEnum::none;
  std::string Source = "prop";       // where the purchase began, for the reports
  Engine::Delegate<bool()> HasSome;  // a bundle from the shop may have held it: then nothing is asked any more
  bool IsBuySuccess = false;         // answer
};

}  // namespace GameView
