#pragma once

#include <cstddef>
#include <vector>

#include "engine/base/Delegate.h"

namespace GameCore {
class DebuffData;
class TileData;
}  // namespace GameCore

namespace GameView {

class DebuffView;
class TileView;

// What the level on the screen shares: the view of each tile and debuff, and a few counters. Each level begins anew.
class GamePlayerViewHelper {
 public:
  static inline bool IsOpenSpring = false;
  static inline bool IsOpenTongs = false;

  // --- Tile views
  static void AddTileView(const GameCore::TileData& tile, TileView& view);  // a tile keeps its first view
  static TileView* GetTileView(const GameCore::TileData& tile);             // null when it has none
  static size_t TileViewCount();

  // The one way in which a tile view ends: it leaves the registry with its debuff's view and goes back to its pool.
  // Answers those who still wait for one of its animations; call them, or drop them when the level is over.
  static std::vector<Engine::Action> ReleaseTileView(TileView& view);

  static void ClearTileViews();           // the level is over: nobody who waits for a view is told
  static void ClearTileViewsExceptBag();  // the board is built anew: everybody who waits is told, once all are gone

  // --- Debuff views
  static void AddDebuffView(const GameCore::DebuffData& debuff, DebuffView& view);  // a debuff keeps its first view
  static DebuffView* GetDebuffView(const GameCore::DebuffData& debuff);             // null when it has none

  static bool IsHighPressureStatus();  // one free slot is left in the bar

  // --- Progress of the level, in percent, when the player was stuck for the first time; -1: not yet.
  static void SetFirstDeadEndLevelProgress(int progress);
  static int GetFirstDeadEndLevelProgress();

  // --- Revives that were paid with an advert in this level
  static void IncreaseBoughtBagSpringAdCount();
  static bool CanShowBagSpringAd();
};

}  // namespace GameView
