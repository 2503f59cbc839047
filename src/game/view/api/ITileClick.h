#pragma once

namespace GameCore {
class TileData;
}

namespace GameView {

// Takes the taps on tiles of the board and the stage row.
class ITileClick {
 public:
  virtual ~ITileClick() = default;
  virtual void OnTileClick(GameCore::TileData& tile) = 0;
};

}  // namespace GameView
