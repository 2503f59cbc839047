#pragma once

#include "engine/base/ValueTraits.h"

namespace Player {

// A daily notification, or the one that tells that all lives are back.
enum class PushType { Common = 1, Life = 2 };

inline const Engine::EnumNames<PushType>& NamesOf(PushType) {
  static const Engine::EnumNames<PushType> names{{"Common", PushType::Common}, {"Life", PushType::Life}};
  return names;
}

}  // namespace Player
