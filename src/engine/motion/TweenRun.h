#pragma once

#include <array>
#include <functional>
#include <memory>

#include "engine/base/Delegate.h"
#include "engine/motion/Easing.h"

namespace Engine {

// What happens at the end of a loop: the same way again, the way back, or the same way on from the end.
enum class LoopKind { Restart, Yoyo, Add };
const EnumNames<LoopKind>& NamesOf(LoopKind);

// What stands behind a Tween: the settings, and where its play is.
class TweenRun {
 public:
  static constexpr int Endless = -1;

  virtual ~TweenRun() = default;

  float Delay = 0;
  int Loops = 1;  // Endless, or at least 1
  LoopKind Loop = LoopKind::Restart;
  Easing Ease;
  Action Completed;
  const void* Target = nullptr;  // what KillAll finds it by; never read through
  std::shared_ptr<bool> Life;    // of the target; null: none that could go
  std::shared_ptr<bool> OwnerLife;
  bool IsPart = false;    // of a sequence, which then moves it
  bool IsListed = false;  // by the runner

  // Begins a new play: the next movement reads the start values afresh.
  void Play();
  void Pause() { _isPaused = true; }
  void Resume() { _isPaused = false; }
  void Kill() { _isPlaying = false; }
  void Reopen() { _isPlaying = true; }  // after its end, keeping the start values
  bool IsPlaying() const { return _isPlaying; }
  bool IsPaused() const { return _isPaused; }
  bool HasBegun() const { return _hasBegun; }  // past its delay

  // Advances by game time. Fires the completion at the end, once per play.
  void Step(float seconds);

  // Shows the moment `time` of the play, delay included; may go back.
  void MoveTo(double time);
  void Complete();

  virtual float Length() const = 0;  // of one loop
  virtual bool IsTargetGone() const { return (Life && !*Life) || (OwnerLife && !*OwnerLife); }
  virtual bool Moves(const void* target) const { return Target == target; }
  double TotalLength() const { return Delay + static_cast<double>(Length()) * (Loops < 1 ? 1 : Loops); }

  // Floats add up a little short; a play this close to its end has ended.
  static constexpr double Rounding = 1e-4;

 protected:
  virtual void Prepare() {}  // at the start of the play, before the delay
  virtual void Begin() = 0;  // reads the start values
  virtual void Show(float share, int loop) = 0;
  int PlayNumber() const { return _playNumber; }

 private:
  int _playNumber = 0;
  bool _isPlaying = false;
  bool _isPaused = false;
  bool _hasBegun = false;
  double _time = 0;
  double _startedAt = 0;
};

// One tween of up to four numbers at once.
class NumbersRun : public TweenRun {
 public:
  using Numbers = std::array<float, 4>;

  NumbersRun(std::function<Numbers()> read, std::function<void(const Numbers&)> write, Numbers end, float seconds)
      : End(end), Seconds(seconds), _read(std::move(read)), _write(std::move(write)) {}

  Numbers End;
  float Seconds;

  // Starts here instead of at the value found.
  void SetStart(const Numbers& start) {
    _start = start;
    _isStartSet = true;
    Prepare();
  }

  float Length() const override { return Seconds; }

 protected:
  void Prepare() override {
    if (_isStartSet && !IsTargetGone()) _write(_start);
  }
  void Begin() override {
    if (!_isStartSet) _start = _read();
  }
  void Show(float share, int loop) override;

 private:
  std::function<Numbers()> _read;
  std::function<void(const Numbers&)> _write;
  Numbers _start{};
  bool _isStartSet = false;
};

}  // namespace Engine
