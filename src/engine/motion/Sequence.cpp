/*
 * Translates the chained calls into parts with a start time on the SequenceRun that the base class
 * holds. The base constructor starts that run at once, so parts join a run that is already
 * playing.
 */
#include "engine/motion/Sequence.h"

#include "engine/motion/SequenceRun.h"

namespace Engine {

Sequence::Sequence() : Tween(std::make_shared<SequenceRun>()) {}

SequenceRun& Sequence::Run() { return static_cast<SequenceRun&>(*_run); }

Sequence& Sequence::Append(const Tween& tween) { return Insert(Run().Length(), tween); }
Sequence& Sequence::Join(const Tween& tween) { return Insert(static_cast<float>(Run().LastStart()), tween); }

Sequence& Sequence::Insert(float at, const Tween& tween) {
  // An empty tween adds nothing and leaves the length and last start as they were.
  if (tween._run) Run().Add(at, tween._run);
  return *this;
}

Sequence& Sequence::Interval(float seconds) {
  // The last start stays, so a Join after this still goes to the previous part.
  Run().Extend(Run().Length() + seconds);
  return *this;
}

Sequence& Sequence::Call(Action action) { return InsertCall(Run().Length(), std::move(action)); }

Sequence& Sequence::InsertCall(float at, Action action) {
  Run().Add(at, std::move(action));
  return *this;
}

}  // namespace Engine
