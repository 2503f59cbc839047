#pragma once

#include <algorithm>

#include "events/rules/track/PveTask.h"

namespace Events {

// How far a stage is, fit to be divided. A stage that asks for nothing is full; where there is none the bar is empty.
struct StageProgress {
  int Done = 0;
  int Required = 1;

  static StageProgress Of(const PveTask* stage) {
    if (!stage) return {};
    const auto [done, required] = stage->GetTaskProgress();
    return required > 0 ? StageProgress{std::clamp(done, 0, required), required} : StageProgress{1, 1};
  }

  bool IsFull() const { return Done >= Required; }
  float Share() const { return static_cast<float>(Done) / static_cast<float>(Required); }
};

}  // namespace Events
