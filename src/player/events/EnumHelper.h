#pragma once

#include "engine/base/ValueTraits.h"

namespace Player {

struct EnumHelper {
  // The value with that number, or the one with 0: tables and saved files may hold any number.
  template <Engine::NamedEnum Enum>
  static Enum GetEnumFromInt(int number) {
    for (const auto& [name, value] : NamesOf(Enum{})) {
      if (static_cast<int>(value) == number) return value;
    }
    return Enum{};
  }
};

}  // namespace Player
