#pragma once

#include "engine/motion/Tween.h"
#include "engine/scene/BoundEvent.h"

namespace Engine {

// What a TweenComponent changes of its target.
enum class TweenKind {
  Move,
  MoveX,
  MoveY,
  MoveWorld,  // points in the parent's space, or the world's
  Scale,
  ScaleX,
  ScaleY,
  Rotate,  // degrees, past full turns too
  Fade,    // the alpha of the target's group, else of its picture or text
  Tint,
  Resize,  // the drawn size
};
const EnumNames<TweenKind>& NamesOf(TweenKind);

// A tween that a template describes: code sets an end here and there, and plays it.
class TweenComponent : public Component {
 public:
  TweenKind Kind = TweenKind::Move;
  Ref<Node> Target;  // none: its own node
  Value End;         // a point, a number or a colour, as the kind wants it
  Value From;        // none: from where the target is
  float Duration = 0.3f;
  float Delay = 0;
  Easing Ease;
  int Loops = 1;  // 0: for ever
  LoopKind Loop = LoopKind::Restart;
  std::string Group;             // those of one node with the same name play together
  bool IsAutomatic = false;      // plays when it becomes enabled, unless it plays already
  bool IsDiscardedAtEnd = true;  // the next play is made anew from the settings as they are then
  BoundEvent Completed;          // once per play, after the last value

  void SetEnd(Vec2 end) { End = ValueTraits<Vec2>::ToValue(end); }
  void SetEnd(float end) { End = end; }
  void SetEnd(const Color& end) { End = ValueTraits<Color>::ToValue(end); }
  Vec2 EndPoint() const;
  // In place of every listener that code or the template has named.
  void ReplaceCompleted(Action completed);

  // From the beginning, delay included. With rebuild the settings as they are now count, without it those of the
  // last play, if there was one. A play under way is dropped without a word.
  void Play(bool rebuilds = true);
  // Stops where it is and reports nothing. Killed, it forgets its play; otherwise Resume goes on with it.
  void Stop(bool kills = true);
  void Resume() { _tween.Resume(); }
  bool IsPlaying() const { return _tween.IsPlaying(); }
  bool HasTween() const { return static_cast<bool>(_tween); }

  // Every tween on the node that has this group name.
  static void PlayGroup(const Node& node, std::string_view group, bool rebuilds = true);

  void OnEnabled() override;
  static void Describe(TypeBuilder<TweenComponent>& type);

 private:
  Tween Build();
  void Finish();
  void PlayAnew() { Play(true); }
  void PlayOwnGroup();
  void Kill() { Stop(true); }

  Tween _tween;
};

}  // namespace Engine
