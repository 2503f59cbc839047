#pragma once

#include "player/AssetEnum.h"

namespace GameView {

// Takes the taps on props.
class IPropClick {
 public:
  virtual ~IPropClick() = default;
  virtual void OnPropClick(Player::AssetEnum prop) = 0;
};

}  // namespace GameView
