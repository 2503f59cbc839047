#pragma once

#include "engine/base/Delegate.h"
#include "game/core/board/TileList.h"
#include "game/view/tiles/TileView.h"

namespace GameView {

// Makes the views of tiles, and knows what all tiles of the shown board share.
class TileViewHelper {
 public:
  static constexpr int ZSpace = 10;  // drawing orders between two layers
  static constexpr int TileLowestOrder = 10;

  static inline bool ShowsTileNumbers = false;  // for the automatic player

  static void InitTileConfig();
  static float TileCoverAlpha();
  static void SetLevelWidthAndHeight(int width, int height);  // from the first to the last tile, in half-cells
  static int LevelWidth();
  static int LevelHeight();

  static int CalculateSortingGroupOrder(const GameCore::TileData& tile);

  // The tile's view, sized for the board but not placed yet; the one that it has already, if any. Null when tile views
  // cannot be made.
  static TileView* CreateTileView(GameCore::TileData& tile, Engine::Node* parent, TileView::ClickAction clicked);

  static void PlayTileViewAppearAnimation(TileView& view, bool needDelay, bool needAnimation, Engine::Action finish);
  static void TileDisappearAnimation(const GameCore::TileList& tiles);  // those that have a view
};

}  // namespace GameView
