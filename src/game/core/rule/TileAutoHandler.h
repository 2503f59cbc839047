#pragma once

namespace GameCore {

struct RuleContext;
class TileData;

// What happens by itself after every tap and prop use.
class TileAutoHandler {
 public:
  static constexpr int MaxAttempts = 300;

  // Blockers that can go off do, then debuffs that can leave do. Throws when the blockers find no end.
  static void DoHandle(RuleContext& context);
  // The debuffs' reaction to a tile that left the board; null at the start of a part.
  static void DoAutoHandleWhenTileRemovedFromCore(RuleContext& context, const TileData* tile);
};

}  // namespace GameCore
