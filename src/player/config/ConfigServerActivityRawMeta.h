/*
 * Describes a live event by its type, texts, starting level and switch, as plain values that the
 * type builder can reach by name.
 */
#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_server_activity": a live event.
struct ConfigServerActivityRawMeta : KeyedRow<ConfigServerActivityRawMeta> {
  int ActivityType = 0;
  std::string Name;
  int Classic = 0;
  std::string Des;
  int StartLevel = 0;
  // False until a value is filled in, so an event has to be switched on explicitly.
  bool Switch = false;

  static void Describe(Engine::TypeBuilder<ConfigServerActivityRawMeta>& row) {
    // The loop, PvE reward and PvP reward rows carry a field of this name beside keys of their
    // own; here it is the key itself.
    row.Member("ActivityType", &ConfigServerActivityRawMeta::ActivityType).Key();
    row.Member("Name", &ConfigServerActivityRawMeta::Name);
    row.Member("Classic", &ConfigServerActivityRawMeta::Classic);
    row.Member("Des", &ConfigServerActivityRawMeta::Des);
    row.Member("StartLevel", &ConfigServerActivityRawMeta::StartLevel);
    row.Member("Switch", &ConfigServerActivityRawMeta::Switch);
  }
};

}  // namespace Player
