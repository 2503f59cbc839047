#pragma once

#include "engine/base/ValueTraits.h"

namespace Player {

// A daily notification, or the one that tells that all lives are back.
enum class PushType { Common = 1, Life = 2 };
const Engine::EnumNames<PushType>& NamesOf(PushType);

}  // namespace Player
