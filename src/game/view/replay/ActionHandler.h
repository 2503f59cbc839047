#pragma once

#include <vector>

#include "engine/base/Routine.h"
#include "game/core/record/ITileActionModel.h"

namespace GameView {

class GameViewService;

// Shows what a tap has changed: plays its records one after another. Lists of several taps play side by side.
class ActionHandler {
 public:
  ~ActionHandler() { Release(); }

  // allDone is called once, perhaps before the call returns. When a record cannot be played, the rest of the list is
  // dropped and `failed` is called in its place; also for one that does not end, for which nobody waits any longer.
  void HandleActions(GameCore::ActionList actions, GameViewService& service, Engine::Action allDone = {},
                     Engine::Action failed = {});
  // Plays no further record and makes no call any more: the level's views go.
  void Release();
  size_t RunningCount() const;

 private:
  struct Run;
  using RunPtr = std::shared_ptr<Run>;

  Engine::Routine Play(RunPtr run, GameViewService& service, Engine::Action allDone);
  static Engine::Routine WatchOver(std::weak_ptr<Run> watched);

  std::vector<RunPtr> _runs;
};

}  // namespace GameView
