#pragma once

#include "game/core/record/ITileActionModel.h"

namespace GameCore {

struct ClickTileResult {
  ActionList Actions;
};

struct PropClickResult {
  ActionList Actions;
};

struct ReviveResult {
  bool Success = false;
  int ReviveProp = 0;  // asset id
  ActionList ActionModels;
};

}  // namespace GameCore
