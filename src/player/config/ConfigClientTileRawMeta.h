#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_client_tile": other pictures for a tile of the catalogue.
struct ConfigClientTileRawMeta : KeyedRow<ConfigClientTileRawMeta> {
  int TileId = 0;
  std::string Board;
  std::string Icon;

  static void Describe(Engine::TypeBuilder<ConfigClientTileRawMeta>& row) {
    row.Member("TileId", &ConfigClientTileRawMeta::TileId).Key();
    row.Member("Board", &ConfigClientTileRawMeta::Board);
    row.Member("Icon", &ConfigClientTileRawMeta::Icon);
  }
};

}  // namespace Player
