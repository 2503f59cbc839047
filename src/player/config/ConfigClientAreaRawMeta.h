#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_client_area": background pictures of an area.
struct ConfigClientAreaRawMeta : KeyedRow<ConfigClientAreaRawMeta> {
  int AreaId = 0;
  std::string HomeBg;
  std::string GameBg;

  static void Describe(Engine::TypeBuilder<ConfigClientAreaRawMeta>& row) {
    row.Member("AreaId", &ConfigClientAreaRawMeta::AreaId).Key();
    row.Member("HomeBg", &ConfigClientAreaRawMeta::HomeBg);
    row.Member("GameBg", &ConfigClientAreaRawMeta::GameBg);
  }
};

}  // namespace Player
