#pragma once

#include <string>

#include "engine/base/Value.h"
#include "game/view/api/IGamePlay.h"

namespace GameView {

// Reports how a part of a level goes.
class GamePlayPluginLog : public IGamePlay {
 public:
  void OnEnter() override;
  void OnFirstClick() override;
  void OnWillExit() override;
  void OnHighPressure(bool haveSolution) override;
  void OnBagFull() override;
  void ToBackground() override { Pause(); }
  void ToForeground() override { Resume(); }

 private:
  static void Log(const std::string& event, const Engine::Value::Object& own);
  // Time that the part was in front of the player.
  int ElapsedMilliseconds() const;
  void Pause();
  void Resume();

  double _startedAt = 0;
  double _secondsBefore = 0;  // of earlier spans
  bool _isRunning = false;
  int _deadEndTimes = 0;
};

}  // namespace GameView
