/*
 * Reads the table of event icons once, in the constructor, and sorts its rows by location and
 * priority. GetActivities then walks one location and asks each event afresh whether it is
 * switched on, so its answer can change while the order stays.
 */
#include "events/entrance/ActivityEntranceController.h"

#include <stdexcept>

#include "player/Request.h"
#include "player/config/ClientConfig.h"
#include "player/config/ConfigClientActivityEntranceRawMeta.h"
#include "player/events/EnumHelper.h"

namespace Events {

using Player::ActivityType;

ActivityEntranceController::ActivityEntranceController() {
  // All three locations get an entry even when the table has no row for them. The search below can
  // thus tell an unknown number, and at() in GetActivities finds an empty list instead of
  // throwing.
  _types = {
      {ActivityEntranceLocation::Top, {}}, {ActivityEntranceLocation::Left, {}}, {ActivityEntranceLocation::Right, {}}};
  for (const auto* row : Player::ClientConfig::GetRawMetas<Player::ConfigClientActivityEntranceRawMeta>()) {
    const auto types = _types.find(static_cast<ActivityEntranceLocation>(row->Location));
    if (types == _types.end()) {
      throw std::invalid_argument("no place for event icons has the number " + std::to_string(row->Location));
    }
    // Smaller priorities come first. A multimap keeps rows of equal priority, in the order of the
    // table.
    types->second.emplace(row->Priority, Player::EnumHelper::GetEnumFromInt<ActivityType>(row->ActivityType));
  }
}

std::vector<ActivityType> ActivityEntranceController::GetActivities(ActivityEntranceLocation location) const {
  std::vector<ActivityType> activities;
  for (const auto& [priority, type] : _types.at(location)) {
    const auto* info = Player::Request::GetInfo<Player::IInfo>(type);
    if (info && info->SwitchOn()) activities.push_back(type);
  }
  return activities;
}

}  // namespace Events
