#pragma once

namespace GameCore {

struct RuleContext;
class TileData;

// How debuffs leave their tiles, count down and pay.
class DebuffHelper {
 public:
  // After every tap and prop: uncovered automatic debuffs, and explosive ones without a normal tile beside them.
  static void DoHandleAutoType(RuleContext& context);
  // A tile left the board: explosive debuffs beside it go off.
  static void DoHandleExplodeType(RuleContext& context, const TileData* trigger);
  // A tile left the board: uncovered debuffs count down.
  static void DoHandleStateChangeType(RuleContext& context);
  // The tile carries a debuff that forbids taps.
  static bool IsLocked(const TileData& tile);
  static void ForceRemoveDebuffOfTile(RuleContext& context, TileData& tile);
  // For a tile that goes to the stage, where nothing else would remove the lock.
  static void RemoveLockOfStageTile(RuleContext& context, TileData& tile);
};

}  // namespace GameCore
