#pragma once

#include <vector>

#include "player/config/ServerConfig.h"
#include "player/events/ActivityType.h"

namespace Events {

// What a table has for one event, in the table's order.
template <class Row>
std::vector<Row> RowsOf(Player::ActivityType type) {
  std::vector<Row> rows;
  for (const Row* row : Player::ServerConfig::GetRawMetas<Row>()) {
    if (row->ActivityType == static_cast<int>(type)) rows.push_back(*row);
  }
  return rows;
}

}  // namespace Events
