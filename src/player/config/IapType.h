#pragma once

#include "engine/base/ValueTraits.h"

namespace Player {

// What buying a product does.
enum class IapType { Undefined = 0, GiveReward = 1, UnlockFunction = 2 };
const Engine::EnumNames<IapType>& NamesOf(IapType);

}  // namespace Player
