#pragma once

#include "engine/motion/Tween.h"

namespace Engine {

class SequenceRun;

// Tweens and calls one after another or together:
//   Sequence().Append(Tween::Scale(node, 1.2f, 0.1f)).Append(Tween::Scale(node, 1, 0.1f)).Call(Bind(this, &T::Done));
// Give settings of the parts before adding them. It ends silently when the target of an unfinished part is gone.
class Sequence : public Tween {
 public:
  Sequence();

  Sequence& Append(const Tween& tween);  // after all there is
  Sequence& Join(const Tween& tween);    // at the start of what was added last
  Sequence& Insert(float at, const Tween& tween);
  Sequence& Interval(float seconds);
  Sequence& Call(Action action);  // after all there is
  Sequence& InsertCall(float at, Action action);

 private:
  SequenceRun& Run();
};

}  // namespace Engine
