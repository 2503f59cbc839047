#pragma once

#include <string_view>

#include "player/AssetEnum.h"

namespace Player {

// What the player's actions cost in effort. The sums for each level steer the difficulty of later ones.
class ActionCost {
 public:
  // Adds what the table sets for the name to the current level; nothing for a name without a row.
  static void Trigger(std::string_view costName);

  // The name for using one of the asset; empty when it costs nothing.
  static std::string_view NameOf(AssetEnum asset);
};

}  // namespace Player
