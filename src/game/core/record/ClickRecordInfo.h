#pragma once

#include "game/core/catalogue/CatalogueEnums.h"

namespace GameCore {

class TileData;

// Facts about the last tap on a tile, for the prop that undoes it.
struct ClickRecordInfo {
  TileData* ClickedTileData = nullptr;  // a normal tile that went into the bar
  AreaEnum SourceArea = AreaEnum::None;
  int SourceStageIndex = 0;
  AreaEnum DestinationArea = AreaEnum::None;
  bool BagMatched = false;
  bool BlockerChanged = false;
  bool DebuffChanged = false;

  // The areas keep their values.
  void Reset() {
    ClickedTileData = nullptr;
    BagMatched = BlockerChanged = DebuffChanged = false;
  }
};

}  // namespace GameCore
