#pragma once

#include "engine/base/ValueTraits.h"

namespace Player {

// What buying a product does.
enum class IapType { Undefined = 0, GiveReward = 1, UnlockFunction = 2 };

inline const Engine::EnumNames<IapType>& NamesOf(IapType) {
  static const Engine::EnumNames<IapType> names{{"Undefined", IapType::Undefined},
                                                {"GiveReward", IapType::GiveReward},
                                                {"UnlockFunction", IapType::UnlockFunction}};
  return names;
}

}  // namespace Player
