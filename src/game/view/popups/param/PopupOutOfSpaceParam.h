#pragma once

#include "player/AssetEnum.h"

namespace GameView {

// For OutOfSpacePopup, which offers a way on when the bar is full.
struct PopupOutOfSpaceParam {
  int ReviveNumber = 0;                                         // revives bought on the price ladder in this level
  Player::AssetEnum AssetEnum = Player::AssetEnum::bag_spring;  // answer: the revive to play on with
  bool IsClickedContinue = false;                               // answer: play on; otherwise the level is given up
};

}  // namespace GameView
