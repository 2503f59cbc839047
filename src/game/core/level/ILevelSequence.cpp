/*
 * Takes the current level from the player's profile unless a subclass overrides it.
 */
#include "game/core/level/ILevelSequence.h"

#include "game/core/host/Host.h"

namespace GameCore {

int ILevelSequence::GetCurrentLevelIndex() const { return HostPlayer::Current().GetCurrentLevel(); }

}  // namespace GameCore
