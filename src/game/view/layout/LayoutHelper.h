#pragma once

#include <span>

#include "game/view/layout/LayoutInfo.h"

namespace GameView {

class TileView;

// Places and sizes of the tiles in the running level. All its parts share the layout of the part with the smallest
// tiles, so that tiles never change their size.
class LayoutHelper {
 public:
  // For the running level; space: the size of the board's picture.
  static void InitWithCorePlaySize(float maxWidth, float maxHeight);

  // The space has changed since. Tiles keep their places and sizes on the board, which is scaled as a whole and lifted.
  struct BoardFit {
    float Scale = 1;
    float Lift = 0;
  };
  static BoardFit FitInto(Engine::Vec2 space);

  // Null for none.
  static const LayoutInfo* GetLayoutInfo(std::span<const LayoutInfo> layouts);

  static Engine::Vec2 GetTilePosition(const GameCore::TileData& tile);  // on the board

  static float GetTileViewScale();
  static void SetTileSize(TileView& view);
  static float GetBagScale();  // of the bar, so that its tiles look as large as those of the board
};

}  // namespace GameView
