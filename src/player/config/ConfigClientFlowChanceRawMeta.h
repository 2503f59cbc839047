#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_client_flow_chance": an action that runs by itself on an occasion.
struct ConfigClientFlowChanceRawMeta : KeyedRow<ConfigClientFlowChanceRawMeta> {
  std::string Key;
  std::string Chance;  // name of the occasion
  std::string Action;  // name of the popup flow
  int Priority = 0;    // actions of one occasion with equal priority form a group

  static void Describe(Engine::TypeBuilder<ConfigClientFlowChanceRawMeta>& row) {
    row.Member("Key", &ConfigClientFlowChanceRawMeta::Key).Alias("Id").Key();
    row.Member("Chance", &ConfigClientFlowChanceRawMeta::Chance);
    row.Member("Action", &ConfigClientFlowChanceRawMeta::Action);
    row.Member("Priority", &ConfigClientFlowChanceRawMeta::Priority);
  }
};

}  // namespace Player
