#pragma once

#include <vector>

#include "events/pass/TilePassCellMeta.h"
#include "player/events/LoopInfo.h"

namespace Events {

// How the bar of the pass fills within one stage.
struct TilePassFill {
  int From;
  int To;
  int Required;
  int NextIndex;  // of the stage that the bar belongs to once this one is full

  bool operator==(const TilePassFill&) const = default;
};

// A picture of the pass, free of views. Its popup begins with the one that the player saw last and goes on to the
// present one.
struct TilePassPopupData {
  std::vector<TilePassCellMeta> Stages;
  int FirstUndoIndex = 0;  // the current stage: the first that lacks keys, or the last
  bool IsPurchased = false;
  int UnClaimedCount = 0;
  Player::LoopInfo TimeLoopInfo;  // the pass's window

  static TilePassPopupData GetData();  // the present one

  // Goes back to the time when that stage had so many keys. A stage that the ladder lacks or that lies ahead changes
  // nothing.
  void RefreshHistory(int taskId, int keys, bool isPurchased);
  void RefreshToFirstStage();

  const TilePassCellMeta* Current() const { return Stages.empty() ? nullptr : &Stages[FirstUndoIndex]; }
  const TilePassCellMeta* FirstToClaim() const;  // null: nothing waits for the player
  // What the bar shows on the way from this picture to a later one.
  std::vector<TilePassFill> GetFills(const TilePassPopupData& later) const;

 private:
  void SetCurrent(int index);
};

}  // namespace Events
