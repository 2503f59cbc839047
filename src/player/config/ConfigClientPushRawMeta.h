/*
 * Describes one notification, which carries text ids; GetTitle and GetDes look the texts up when
 * called.
 */
#pragma once

#include <string>

#include "player/config/KeyedRow.h"
#include "player/config/PushType.h"

namespace Player {

// A row of "config_client_push": a local notification.
struct ConfigClientPushRawMeta : KeyedRow<ConfigClientPushRawMeta> {
  int PushId = 0;
  // The empty braces make it the PushType with value 0 until a row is read.
  PushType Type{};
  int PushTitle = 0;        // text id
  int PushDescription = 0;  // text id

  std::string GetTitle() const;
  std::string GetDes() const;

  static void Describe(Engine::TypeBuilder<ConfigClientPushRawMeta>& row) {
    row.Member("PushId", &ConfigClientPushRawMeta::PushId).Key();
    // The alias PushType also names this column.
    row.Member("Type", &ConfigClientPushRawMeta::Type).Alias("PushType");
    row.Member("PushTitle", &ConfigClientPushRawMeta::PushTitle);
    row.Member("PushDescription", &ConfigClientPushRawMeta::PushDescription);
  }
};

}  // namespace Player
