#pragma once

#include "engine/base/Delegate.h"
#include "tools/bot/record/LevelBotUserActionRecorder.h"
#include "tools/bot/run/LevelBotUserActionHandlerWithoutView.h"
#include "tools/bot/strategy/LevelBotStrategicUserActionCreator.h"

namespace Tools {

// Plays the running level at once and by strategy. Won runs are recorded, all others leave a line in the log.
class LevelBotRunnerWithoutView {
 public:
  static constexpr int MaxUsePropCount = 30;  // magnets in a run

  void StartRun(const Engine::Action& finished = {});

 private:
  void SimulateClickTile();
  void LogError(const std::string& message);  // and ends the run

  LevelBotUserActionRecorder _levelBotUserActionRecorder;  // first: the strategy draws by the run's number
  LevelBotStrategicUserActionCreator _userActionCreator;
  LevelBotUserActionHandlerWithoutView _levelBotUserActionHandler{_levelBotUserActionRecorder};
  int _usePropCount = 0;
  bool _errorExit = false;
};

}  // namespace Tools
