/*
 * Keeps a node's tick small until its action is done, then shows it with a pop or at once. Init
 * must come first, as it finds the tick that both ways use.
 */
#include "story/scene/top/ActionProgressNode.h"

#include "engine/scene/Node.h"
#include "engine/text/TextView.h"

namespace Story {

using Engine::Ease;
using Engine::Tween;

void ActionProgressNode::Init(int number) {
  TakeTick("iconDone");
  if (const Engine::Node* text = Owner()->Find("number")) {
    text->Get<Engine::TextView>()->SetText(std::to_string(number));
  }
}

void ActionProgressNode::TakeTick(const char* path) {
  constexpr float SmallScale = 0.7f;
  Engine::Node* tick = Owner()->Find(path);
  _doneIcon = tick->Get<Engine::SpriteView>();
  tick->SetLocalScale(tick->LocalScale() * SmallScale);
}

// The tick grows from its reduced scale to 1.2 by 0.233, then settles between 0.25 and 0.433 at 1,
// the scale that ForceDone sets directly.
Engine::Sequence ActionProgressNode::Done() {
  Engine::Node& tick = *_doneIcon->Owner();
  Engine::Sequence sequence;
  sequence.Insert(0, Tween::Fade(*_doneIcon, 1, 0.099f).Ease(Ease::Linear));
  sequence.Insert(0, Tween::Scale(tick, 1.2f, 0.233f).Ease(Ease::OutQuart));
  sequence.Insert(0.25f, Tween::Scale(tick, 1, 0.183f).Ease(Ease::Linear));
  return sequence;
}

void ActionProgressNode::ForceDone() {
  _doneIcon->Owner()->SetLocalScale(1);
  _doneIcon->SetAlpha(1);
}

}  // namespace Story
