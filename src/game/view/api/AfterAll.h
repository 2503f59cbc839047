#pragma once

#include "engine/base/Delegate.h"

namespace GameView {

// An action that calls `finish` once it has been called `count` times. For none `finish` is called here.
inline Engine::Action AfterAll(size_t count, Engine::Action finish) {
  if (count == 0) {
    finish();
    return {};
  }
  return [left = count, finish = std::move(finish)]() mutable {
    if (--left == 0) finish();
  };
}

}  // namespace GameView
