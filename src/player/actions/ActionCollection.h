#pragma once

#include "framework/data/attributes/ActionCollection.h"

namespace Player {

// All named actions of the game.
class ActionCollection : public Framework::ActionCollection {
 public:
  ActionCollection();

  // Without the tables of the economy lives and coins would come to nothing.
  void Prepare() override;

  // Gives a new player the first lives, coins and props.
  void Init() override;
};

}  // namespace Player
