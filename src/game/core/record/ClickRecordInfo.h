#pragma once

namespace GameCore {

class TileData;

// Facts about the last tap on a tile, for the prop that undoes it.
struct ClickRecordInfo {
  TileData* ClickedTileData = nullptr;  // a normal tile that went into the bar
  bool BagMatched = false;
  bool BlockerChanged = false;
  bool DebuffChanged = false;

  void Reset() { *this = {}; }
};

}  // namespace GameCore
