#pragma once

#include <filesystem>

#include "framework/data/attributes/Ferrule.h"
#include "player/attributes/RootAttr.h"

namespace Player {

// The player's data: read it from the tree, change it by named actions.
//   if (Ferrule::RootAttr().level.current_level > 3) Ferrule::DoAction("use_prop", AssetEnum::undo, "prop");
class Ferrule : public Framework::Ferrule {
 public:
  // Only once the data is loaded.
  static Player::RootAttr& RootAttr() { return static_cast<Player::RootAttr&>(*Framework::Ferrule::RootAttr()); }
  static bool HasRoot() { return Framework::Ferrule::RootAttr() != nullptr; }

  // This game's tree and actions, for Init.
  static Config GetConfig(std::filesystem::path file = {});
};

}  // namespace Player
