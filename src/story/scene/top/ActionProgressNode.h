#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/motion/Sequence.h"

namespace Story {

// One action on the progress bar: its number, and a tick once it is done.
class ActionProgressNode : public Engine::Component {
 public:
  virtual void Init(int number);
  virtual Engine::Sequence Done();  // the tick pops in
  virtual void ForceDone();         // it is there at once

  static void Describe(Engine::TypeBuilder<ActionProgressNode>&) {}

 protected:
  void TakeTick(const char* path);

  Engine::Ref<Engine::SpriteView> _doneIcon;
};

}  // namespace Story
