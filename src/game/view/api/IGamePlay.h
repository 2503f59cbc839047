#pragma once

namespace GameView {

// Hears of the moments of a level part.
class IGamePlay {
 public:
  virtual ~IGamePlay() = default;
  virtual void OnEnter() {}
  virtual void OnFirstClick() {}
  virtual void OnWillExit() {}                           // before the result is recorded
  virtual void OnHighPressure(bool /*haveSolution*/) {}  // one free slot is left in the bar
  virtual void OnBagFull() {}
  virtual void ToBackground() {}
  virtual void ToForeground() {}
};

}  // namespace GameView
