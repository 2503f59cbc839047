#pragma once

#include <deque>

#include "game/core/board/TileList.h"

namespace GameCore {

struct DebuffModel;

// An overlay on a tile of the board, with its count-down.
class DebuffData {
 public:
  explicit DebuffData(int debuffId);
  DebuffData(const DebuffData&) = delete;
  DebuffData& operator=(const DebuffData&) = delete;

  int GetDebuffId() const;
  const DebuffModel& GetDebuffModel() const { return *_model; }

  int GetCurrentState() const { return _state; }
  // Counts down by one. Answers whether the count-down has ended; every other new state is queued for the replay.
  bool ChangeToNextState();
  // The oldest queued state, taken off the queue; the current one when none is queued.
  int TryGetStateHistory();
  void ClearStateHistory() { _states.clear(); }

  // Set by the first removal of a tile after the debuff was uncovered; only then it counts down.
  bool CanChangeState() const { return _canChangeState; }
  void SetCanChangeState(bool canChange) { _canChangeState = canChange; }
  void OnUpdateHasCover(bool hasCover) {
    if (hasCover) _canChangeState = false;
  }

  TileList AssociatedTiles;  // the tiles that carry it

 private:
  const DebuffModel* _model;
  int _state;
  std::deque<int> _states;
  bool _canChangeState = false;
};

}  // namespace GameCore
