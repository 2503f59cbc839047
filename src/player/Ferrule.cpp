#include "player/Ferrule.h"

#include "player/actions/ActionCollection.h"

namespace Player {

Ferrule::Config Ferrule::GetConfig(std::filesystem::path file) {
  return {std::move(file), [] { return std::make_unique<Player::RootAttr>(); },
          [] { return std::make_unique<ActionCollection>(); }};
}

}  // namespace Player
