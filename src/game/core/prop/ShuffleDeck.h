#pragma once

#include <vector>

#include "game/core/board/TileList.h"

namespace GameCore {

struct RuleContext;

// The tiles of the running part by their places, those of the board before those of the stage. Deals them anew, in such
// a way that every blocker can still be cleared. A blocker's key is the tile that it waits for.
class ShuffleDeck {
 public:
  explicit ShuffleDeck(RuleContext& context);

  void Deal();  // once

 private:
  // A blocker that waits, and what can only be reached once it has gone.
  struct Waiting {
    int KeyId;
    TileList Below;
    size_t CountBelow(int tileId) const;
  };

  void Exchange(size_t i, size_t j);
  void TakeBlockersOffStage();
  void FreeBlockers();
  void MoveBlockers(size_t (ShuffleDeck::*count)() const);
  void WriteBack();

  std::vector<Waiting> StuckBlockers() const;
  size_t CountStuckBlockers() const { return StuckBlockers().size(); }
  size_t CountCoveredKeys() const;  // below stuck blockers

  RuleContext& _context;
  TileList _tiles;
  size_t _boardCount;
  std::vector<TileList> _columns;  // of the stage
};

}  // namespace GameCore
