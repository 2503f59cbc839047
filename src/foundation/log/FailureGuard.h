#pragma once

#include <string_view>
#include <utility>

#include "foundation/log/LogManager.h"

namespace Foundation {

// LogManager::Guard that reports in the same words each time:
//   constexpr FailureGuard Beside{"Beside a level", LogModules::Ferrule, FatalLevel::P1};
//   Beside([&] { Tell(level); });
struct FailureGuard {
  std::string_view Message;
  std::string_view Module;
  std::string_view Level;

  template <class Work>
  bool operator()(Work&& work) const {
    return LogManager::Guard(Message, Module, Level, std::forward<Work>(work));
  }
};

}  // namespace Foundation
