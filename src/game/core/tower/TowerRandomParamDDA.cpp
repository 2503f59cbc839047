/*
 * Carries a running value from level to level in the settings. The first call in a level adds a
 * change chosen by the previous level's cost and stores the result under the new level number.
 * Later calls find that number and return the value unchanged.
 */
#include "game/core/tower/TowerRandomParamDDA.h"

#include <algorithm>

#include "engine/base/Invariant.h"
#include "foundation/settings/QVPreferences.h"
#include "game/core/host/Host.h"
#include "game/core/level/ILevelSequence.h"
#include "player/config/ClientConfig.h"

namespace GameCore {

using Foundation::QVPreferences;
using Player::ClientConfig;

int TowerRandomParamDDA::CalculateDDAHelpParam(Player::DDAType type) {
  const auto changes =
      ClientConfig::GameIntArrayValue("tower_help_dda_param", {-20, 0, 20});  // after a cheap, a middling, a dear level
  const auto costs =
      ClientConfig::GameIntArrayValue("tower_help_dda_last_level_cost", {0, 500});  // the bounds between them
  if (changes.size() != 3 || costs.size() != 2) return 0;

  const ILevelSequence& sequence = ILevelSequence::Current();
  const int level = sequence.GetCurrentLevelIndex();
  // These cases return 0 without touching the settings, so the stored value waits for the next
  // level that counts.
  if (sequence.IsTestLevel() || level < ClientConfig::GameIntValue("tower_help_dda_start_level", 31) ||
      type == Player::DDAType::Exam) {
    return 0;
  }
  const auto [storedLevel, storedValue] = GetPreDDAParaInfo();
  if (storedLevel == level) return storedValue;

  const int cost = HostPlayer::Current().GetLevelCosts().GetOr(level - 1, 0);
  // With the default bounds a cost of 0 gives -20, 1 to 500 gives 0 and more gives 20. From
  // "39&20" and a cost of 800, level 40 stores "40&40".
  const int change = changes[cost <= costs[0] ? 0 : cost > costs[1] ? 2 : 1];
  const int value = static_cast<int>(std::clamp<int64_t>(int64_t{storedValue} + change, -100, 100));
  QVPreferences::SetString(KeyTowerRandomDDA, std::to_string(level) + "&" + std::to_string(value));
  return value;
}

std::pair<int, int> TowerRandomParamDDA::GetPreDDAParaInfo() {
  const auto parts = Engine::Invariant::Split(QVPreferences::GetString(KeyTowerRandomDDA), '&');
  if (parts.size() != 2) return {0, 0};
  return {Engine::Invariant::ToInt(parts[0]).value_or(0), Engine::Invariant::ToInt(parts[1]).value_or(0)};
}

}  // namespace GameCore
