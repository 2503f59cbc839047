#pragma once

#include "framework/data/attributes/ActionCollection.h"

namespace Player {

// All named actions of the game.
class ActionCollection : public Framework::ActionCollection {
 public:
  ActionCollection();

  // Gives a new player the first lives, coins and props, by the tables.
  void Init() override;
};

}  // namespace Player
