/*
 * Turns a calendar window into the text that records keep and back again, so both methods must
 * agree on the separators.
 */
#include "player/events/LoopInfo.h"

#include <stdexcept>

#include "engine/base/Invariant.h"
#include "player/TimeHelper.h"

namespace Player {

namespace Invariant = Engine::Invariant;

LoopInfo LoopInfo::FromPersistentString(std::string_view text) {
  const auto parts = Invariant::Split(text, '|');
  if (parts.size() != 2) throw std::invalid_argument("Param count not right 1");
  const auto id = Invariant::ToInt(parts[0]);
  if (!id) throw std::invalid_argument("Param count not right 2");
  // The date texts hold slashes and hyphens but no underscore, so this split yields just the start
  // and the end.
  const auto times = Invariant::Split(parts[1], '_');
  if (times.size() != 2) throw std::invalid_argument("Param count not right 3");
  return {*id, TimeHelper::DateTimeFromString(times[0]), TimeHelper::DateTimeFromString(times[1])};
}

std::string LoopInfo::GetPersistentString() const {
  return std::to_string(Id) + "|" + TimeHelper::DateTimeToString(StartTime) + "_" +
         TimeHelper::DateTimeToString(EndTime);
}

}  // namespace Player
