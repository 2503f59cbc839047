#pragma once

#include "game/core/catalogue/CatalogueEnums.h"

namespace GameCore {

struct RuleContext;
class TileData;

// What blockers do: drift over the board, go off by themselves, attack others, pay their prizes and leave.
class BlockerHelper {
 public:
  // Blockers of this move type jump onto other tiles.
  static void DoBlockerAutoDrift(RuleContext& context, MoveType moveType);

  // The next blocker that goes off by itself; null when none does.
  static TileData* TryGetCanMatchBlockerTile(const RuleContext& context);

  // False for blockers that go off or wait: a tap on them clears nothing.
  static bool CanBeTapped(const TileData& tile);

  // The way in which a blocker of its match type reacts when it is tapped, goes off or is attacked.
  static void Handle(RuleContext& context, TileData& blocker);
};

}  // namespace GameCore
