#pragma once

namespace Home {

// Transactions that earlier versions of the game noted among the settings when they granted them.
class EarlierGrants {
 public:
  // Moves them to the player's own, once. Throws when these cannot be saved.
  static void TakeOver();
};

}  // namespace Home
