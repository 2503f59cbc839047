#pragma once

#include "game/view/api/IActionHandler.h"

namespace GameView {

// Knows who plays which kind of record.
class ActionHandlerFactory {
 public:
  static IActionHandler& GetHandler(GameCore::TileActionType type);
};

}  // namespace GameView
