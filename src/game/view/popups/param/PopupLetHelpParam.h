#pragma once

#include "player/AssetEnum.h"

namespace GameView {

// For LetHelpPopup, which offers one more slot for a watched advert.
struct PopupLetHelpParam {
  Player::AssetEnum AssetEnum = Player::AssetEnum::extra_space;
  bool HasReward = false;  // answer: the advert was watched
};

}  // namespace GameView
