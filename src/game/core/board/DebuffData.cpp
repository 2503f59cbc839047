/*
 * Counts a debuff down from its model's initial state and queues the states in between, oldest
 * first.
 */
#include "game/core/board/DebuffData.h"

#include "game/core/catalogue/DebuffConfigManager.h"

namespace GameCore {

DebuffData::DebuffData(int debuffId)
    : _model(&DebuffConfigManager::Instance().GetDebuffModel(debuffId)), _state(_model->InitialState) {}

int DebuffData::GetDebuffId() const { return _model->Id; }

bool DebuffData::ChangeToNextState() {
  // From 3 it queues 2, then 1; the third call answers true and queues nothing.
  if (_state <= 1) {
    _state = 0;
    return true;
  }
  _states.push_back(--_state);
  return false;
}

int DebuffData::TryGetStateHistory() {
  if (_states.empty()) return _state;
  const int state = _states.front();
  _states.pop_front();
  return state;
}

}  // namespace GameCore
