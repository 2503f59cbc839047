/*
 * Registers the record types, then hands out the file path with the factories for this game's tree
 * and action collection.
 */
#include "player/Ferrule.h"

#include "player/actions/ActionCollection.h"
#include "player/events/records/PersistHelper.h"

namespace Player {

Ferrule::Config Ferrule::GetConfig(std::filesystem::path file) {
  PersistHelper::RegisterRecords();
  return {std::move(file), [] { return std::make_unique<Player::RootAttr>(); },
          [] { return std::make_unique<ActionCollection>(); }};
}

}  // namespace Player
