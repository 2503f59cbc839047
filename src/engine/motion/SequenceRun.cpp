/*
 * Plays parts sorted by start time by walking over them, forwards or backwards, to the position
 * that Show derives from share and loop. IsDone marks what has been passed, so a part is not
 * finished twice on the way. Parts may run foreign code that ends or restarts this run, so the
 * walks check the play number after each part they handle.
 */
#include "engine/motion/SequenceRun.h"

#include <algorithm>

namespace Engine {

void SequenceRun::Add(double at, std::shared_ptr<TweenRun> tween) {
  tween->IsPart = true;
  // An endless part would leave the sequence without an end. This must come before TotalLength is
  // asked.
  if (tween->Loops == Endless) tween->Loops = 1;
  Extend(at + tween->TotalLength());
  _lastStart = at;
  Insert({at, std::move(tween), {}});
}

void SequenceRun::Add(double at, Action call) {
  Extend(at);
  _lastStart = at;
  Insert({at, nullptr, std::move(call)});
}

void SequenceRun::Insert(Part part) {
  // upper_bound puts a part behind those with the same time, so they run in the order they were
  // added.
  auto place =
      std::upper_bound(_parts.begin(), _parts.end(), part.At, [](double at, const Part& p) { return at < p.At; });
  _parts.insert(place, std::move(part));
}

bool SequenceRun::IsTargetGone() const {
  return TweenRun::IsTargetGone() || std::any_of(_parts.begin(), _parts.end(), [](const Part& part) {
           return part.Tween && !part.IsDone && part.Tween->IsTargetGone();
         });
}

bool SequenceRun::Moves(const void* target) const {
  return Target == target || std::any_of(_parts.begin(), _parts.end(),
                                         [&](const Part& part) { return part.Tween && part.Tween->Moves(target); });
}

void SequenceRun::Begin() {
  for (Part& part : _parts) {
    part.IsDone = false;
    if (part.Tween) part.Tween->Play();
  }
  _position = 0;
  _loop = 0;
}

void SequenceRun::Show(float share, int loop) {
  const int play = PlayNumber();
  // Finishes the passes that a long frame skipped, so their calls still come. From loop 0 to 2 a
  // yoyo walks to the end and back to 0 first; a restarting sequence rewinds without calling.
  while (_loop < loop) {
    if (Loop == LoopKind::Yoyo && _loop % 2 == 1) {
      WalkBackTo(0, true);
    } else {
      WalkTo(_length);
    }
    if (!IsPlaying() || play != PlayNumber()) return;
    if (Loop != LoopKind::Yoyo) WalkBackTo(0, false);
    ++_loop;
  }
  const double position = share * _length;
  if (position < _position) {
    WalkBackTo(position, true);
  } else {
    WalkTo(position);
  }
}

void SequenceRun::WalkTo(double position) {
  const int play = PlayNumber();
  _position = position;
  for (size_t i = 0; i < _parts.size() && _parts[i].At <= position + Rounding; ++i) {
    if (_parts[i].IsDone) continue;
    // Adding may reallocate _parts, hence the copy.
    const Part part = _parts[i];  // what is called may add parts
    if (part.Tween) {
      if (part.Tween->IsPlaying()) part.Tween->MoveTo(position - part.At);
      if (position < part.At + part.Tween->TotalLength() - Rounding) continue;
      _parts[i].IsDone = true;
      if (part.Tween->IsPlaying()) part.Tween->Complete();
    } else {
      // Marked before the call, while the index still fits this part.
      _parts[i].IsDone = true;
      part.Call();
    }
    if (!IsPlaying() || play != PlayNumber()) return;
  }
}

void SequenceRun::WalkBackTo(double position, bool isCalling) {
  const int play = PlayNumber();
  _position = position;
  // Backwards, so where parts change the same value the earliest one writes last.
  for (size_t i = _parts.size(); i-- > 0;) {
    const Part part = _parts[i];
    const bool wasReached = part.IsDone || (part.Tween && part.Tween->HasBegun());
    if (!wasReached) continue;
    if (part.Tween) {
      // A tween that ends at or before the position stays finished; the others are reopened and
      // set to their time there.
      _parts[i].IsDone = position >= part.At + part.Tween->TotalLength() - Rounding;
      if (_parts[i].IsDone) continue;
      part.Tween->Reopen();
      part.Tween->MoveTo(std::max(position - part.At, 0.0));
    } else if (part.At > position) {
      _parts[i].IsDone = false;
      if (isCalling) part.Call();
    }
    if (!IsPlaying() || play != PlayNumber()) return;
  }
}

}  // namespace Engine
