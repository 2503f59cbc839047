#pragma once

#include "game/core/board/TileList.h"

namespace GameCore {
struct TileTowerData;
}

namespace Tools {

// What shows the board. It is told of each change after the board has changed.
class IBoardViews {
 public:
  virtual ~IBoardViews() = default;
  virtual void AddTileView(GameCore::TileData& tile) = 0;  // with its debuff
  virtual void RemoveTileView(const GameCore::TileData& tile) = 0;
  virtual void AddTileTowerBase(const GameCore::TileTowerData& tower) = 0;
  virtual void RemoveTileTowerBase(const GameCore::TileTowerData& tower) = 0;
  virtual void AddDebuffView(const GameCore::DebuffData& debuff) = 0;
  virtual void RemoveDebuffView(const GameCore::DebuffData& debuff) = 0;
  virtual void OnDataUpdate(const GameCore::TileList& tiles) = 0;  // whose cover changed
  virtual void ReconstructTileViews() = 0;
};

}  // namespace Tools
