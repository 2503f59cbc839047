#pragma once

#include "player/AssetEnum.h"

namespace Engine {
class Node;
}

namespace GameView {

// The bottom bar as effects see it.
class IBottomView {
 public:
  virtual ~IBottomView() = default;
  virtual Engine::Node* GetPropButton(Player::AssetEnum prop) = 0;  // null when the bar has none for it
  virtual Engine::Node* GetMagnet() = 0;
};

}  // namespace GameView
