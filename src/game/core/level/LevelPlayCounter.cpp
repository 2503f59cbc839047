/*
 * Keeps the play count of one level in a single stored text that joins the level number and the
 * count. Reading checks the number first, so recording a different level starts at 1 and
 * overwrites the former count.
 */
#include "game/core/level/LevelPlayCounter.h"

#include "engine/base/Invariant.h"
#include "engine/device/StoredSettings.h"

namespace GameCore {

namespace {
constexpr const char* KeyEnterCount = "GamePlayLogEnterLevelCount";
constexpr std::string_view Separator = "+++";
}  // namespace

int LevelPlayCounter::GetPlayCount(int levelIndex) {
  const std::string text = Engine::StoredSettings::GetText(KeyEnterCount);
  // The separator belongs to the prefix: for level 1 the text "12+++3" does not match and gives 0,
  // whereas a bare "1" would match it.
  return text.starts_with(std::to_string(levelIndex) + std::string(Separator)) ? PlayCountFromStringValue(text) : 0;
}

void LevelPlayCounter::RecordPlayCount(int levelIndex) {
  Engine::StoredSettings::SetText(KeyEnterCount, GetPlayCountStringValue(levelIndex, GetPlayCount(levelIndex) + 1));
}

int LevelPlayCounter::PlayCountFromStringValue(std::string_view text) {
  const auto at = text.find(Separator);
  if (at == std::string_view::npos) return 0;
  return Engine::Invariant::ToInt(text.substr(at + Separator.size())).value_or(0);
}

std::string LevelPlayCounter::GetPlayCountStringValue(int levelIndex, int count) {
  return std::to_string(levelIndex) + std::string(Separator) + std::to_string(count);
}

}  // namespace GameCore
