#pragma once

#include "engine/base/Delegate.h"
#include "game/core/record/ITileActionModel.h"

namespace GameView {

class GameViewService;

// Plays one kind of record. It calls `finish` exactly once, when the record's animation is over, perhaps before the
// call returns. Handlers keep nothing between records.
class IActionHandler {
 public:
  virtual ~IActionHandler() = default;
  virtual void HandleAction(GameCore::ITileActionModel& action, GameViewService& service, Engine::Action finish) = 0;
};

}  // namespace GameView
