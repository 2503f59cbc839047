/*
 * Stores the bot's play mode in the preferences and answers None while the bot is off, whatever is
 * stored; setting works in either state.
 */
#include "tools/bot/LevelBotConfig.h"

#include "foundation/settings/QVPreferences.h"

namespace Tools {

using Foundation::QVPreferences;

LevelBotPlayerMode LevelBotConfig::GetLevelBotMode() {
  if (!IsInLevelBotMode()) return LevelBotPlayerMode::None;
  return static_cast<LevelBotPlayerMode>(QVPreferences::GetInt(KeyLevelBotGamePlayerMode));
}

void LevelBotConfig::SetLevelBotMode(LevelBotPlayerMode mode) {
  QVPreferences::SetInt(KeyLevelBotGamePlayerMode, static_cast<int>(mode));
}

}  // namespace Tools
