/*
 * Turns game time into a share of the current loop, which the subclass shows. Step advances the
 * clock and passes it to MoveTo, which calls Begin once when the delay is over and Show from then
 * on. Step calls Complete when a play with a set number of loops reaches its total length.
 */
#include "engine/motion/TweenRun.h"

#include <algorithm>

#include "engine/base/GameTime.h"

namespace Engine {

const EnumNames<LoopKind>& NamesOf(LoopKind) {
  static const EnumNames<LoopKind> names{
      {"Restart", LoopKind::Restart}, {"Yoyo", LoopKind::Yoyo}, {"Add", LoopKind::Add}};
  return names;
}

void TweenRun::Play() {
  ++_playNumber;
  _isPlaying = true;
  _isPaused = false;
  _hasBegun = false;
  _time = 0;
  _startedAt = GameTime::Now();
  Prepare();
}

void TweenRun::Step(float seconds) {
  if (_isPaused) return;
  if (IsTargetGone()) return Kill();
  // The first frame counts only from the moment of the start, so that a slow frame before it skips nothing.
  const double sinceStart = GameTime::Now() - _startedAt;
  _time = std::min(_time + seconds, std::max(sinceStart, 0.0));
  MoveTo(_time);
  if (_isPlaying && Loops != Endless && _time >= TotalLength() - Rounding) Complete();
}

void TweenRun::Complete() {
  _isPlaying = false;
  if (!Completed) return;
  // The callback may replace Completed or let go of this run, so a copy is called.
  const Action completed = Completed;
  completed();
}

void TweenRun::MoveTo(double time) {
  const double played = time - Delay;
  if (!_hasBegun) {
    if (played < -Rounding) return;
    _hasBegun = true;
    Begin();
  }
  const double length = Length();
  int loop = 0;
  double share = 1;
  if (length > 0) {
    const double loops = std::max(played, 0.0) / length;
    // Rounding lifts a time that falls a hair short into the next loop. With a length of 2 and 3
    // loops, a played time of 6 gives loop 3, held at 2, so the share is 1.
    loop = static_cast<int>(loops + Rounding / length);
    if (Loops != Endless) loop = std::min(loop, Loops - 1);
    share = std::clamp(loops - loop, 0.0, 1.0);
    if (share > 1 - Rounding / length) share = 1;
  } else if (Loops != Endless) {
    loop = Loops - 1;
  }
  if (Loop == LoopKind::Yoyo && loop % 2 == 1) share = 1 - share;
  Show(Ease(static_cast<float>(share)), loop);
}

void NumbersRun::Show(float share, int loop) {
  if (Loop == LoopKind::Add) share += static_cast<float>(loop);
  // Writes End itself, as the sum below could miss it by a rounding error. With Add, half of loop
  // 2 makes a share of 2.5: from 10 to 14 it shows 20.
  if (share == 1) return _write(End);
  Numbers now;
  for (size_t i = 0; i < now.size(); ++i) now[i] = _start[i] + (End[i] - _start[i]) * share;
  _write(now);
}

}  // namespace Engine
