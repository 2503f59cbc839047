#include "game/core/level/ILevelSequence.h"

#include "game/core/host/Host.h"

namespace GameCore {

namespace {
const ILevelSequence* currentSequence = nullptr;
}

int ILevelSequence::GetCurrentLevelIndex() const { return Host::Player().GetCurrentLevel(); }

const ILevelSequence& ILevelSequence::Current() {
  static const ILevelSequence nothingKnown;
  return currentSequence ? *currentSequence : nothingKnown;
}

void ILevelSequence::SetCurrent(const ILevelSequence* sequence) { currentSequence = sequence; }

}  // namespace GameCore
