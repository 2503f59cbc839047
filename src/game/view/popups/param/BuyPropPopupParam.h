#pragma once

#include <string>

#include "player/AssetEnum.h"

namespace GameView {

// For BuyPropPopup, which sells a pack of one prop for coins.
struct BuyPropPopupParam {
  Player::AssetEnum ShowType = Player::AssetEnum::none;
  std::string Source = "prop";  // where the purchase began, for the reports
  bool IsBuySuccess = false;    // answer
};

}  // namespace GameView
