#pragma once

#include <optional>
#include <vector>

namespace LevelMaker {

// A blocker that waits for others to be cleared, as the catalogue has it.
struct Lock {
  int Id;
  int OpenerId;
  int OpenersOfEach;

  static std::vector<Lock> All();
  static std::optional<Lock> Of(int tileId);
};

bool IsOpener(int tileId);
// Whether that blocker leaves as soon as it is free. Others are matched in the bar.
bool ActsAtOnce(int tileId);

}  // namespace LevelMaker
