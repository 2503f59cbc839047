/*
 * Hold the records of one tap, prop use or revive; a revive starts as failed, without a prop.
 */
#pragma once

#include "game/core/record/ITileActionModel.h"
#include "player/AssetEnum.h"

namespace GameCore {

struct ClickTileResult {
  ActionList Actions;
};

struct PropClickResult {
  ActionList Actions;
};

struct ReviveResult {
  bool Success = false;
  Player::AssetEnum ReviveProp = Player::AssetEnum::none;
  ActionList ActionModels;
};

}  // namespace GameCore
