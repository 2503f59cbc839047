/*
 * Turns settings from a template into a running Tween. Play either restarts the tween it has or
 * kills it and lets Build make one from the current Kind, Target, End and From. Finish comes at
 * the end of a play, drops the tween if asked to and then reports Completed. The tween is tied to
 * this component's life, since its completion calls back into it.
 */
#include "engine/motion/TweenComponent.h"

#include "engine/base/Log.h"
#include "engine/draw/CanvasBox.h"
#include "engine/draw/GroupAlpha.h"
#include "engine/draw/SpriteView.h"
#include "engine/scene/Node.h"

namespace Engine {
namespace {

template <class T>
T Read(const Value& value) {
  T read{};
  ValueTraits<T>::FromValue(value, read);
  return read;
}

}  // namespace

// The parameter only selects the overload. A new kind needs a name here and a case in Build, or it
// ends in the warning there.
const EnumNames<TweenKind>& NamesOf(TweenKind) {
  static const EnumNames<TweenKind> names{
      {"Move", TweenKind::Move},           {"MoveX", TweenKind::MoveX},   {"MoveY", TweenKind::MoveY},
      {"MoveWorld", TweenKind::MoveWorld}, {"Scale", TweenKind::Scale},   {"ScaleX", TweenKind::ScaleX},
      {"ScaleY", TweenKind::ScaleY},       {"Rotate", TweenKind::Rotate}, {"Fade", TweenKind::Fade},
      {"Tint", TweenKind::Tint},           {"Resize", TweenKind::Resize}};
  return names;
}

Vec2 TweenComponent::EndPoint() const { return Read<Vec2>(End); }

Tween TweenComponent::Build() {
  Node& node = Target ? *Target : *Owner();
  // The second argument only carries the type in which From is read, which must match what the
  // kind tweens.
  const auto make = [this](Tween tween, auto type) {
    if (!From.IsNull()) tween.From(Read<decltype(type)>(From));
    return tween;
  };
  const float number = End.AsFloat();
  switch (Kind) {
    case TweenKind::Move: return make(Tween::Move(node, EndPoint(), Duration), Vec2());
    case TweenKind::MoveX: return make(Tween::MoveX(node, number, Duration), float());
    case TweenKind::MoveY: return make(Tween::MoveY(node, number, Duration), float());
    case TweenKind::MoveWorld: return make(Tween::MoveWorld(node, EndPoint(), Duration), Vec2());
    case TweenKind::Scale: return make(Tween::Scale(node, EndPoint(), Duration), Vec2());
    case TweenKind::ScaleX: return make(Tween::ScaleX(node, number, Duration), float());
    case TweenKind::ScaleY: return make(Tween::ScaleY(node, number, Duration), float());
    case TweenKind::Rotate: return make(Tween::Rotate(node, number, Duration), float());
    case TweenKind::Fade:
      // A group comes first, so a node with both fades as a group and its own picture's alpha is
      // left alone.
      if (auto* group = node.Get<GroupAlpha>()) return make(Tween::Fade(*group, number, Duration), float());
      if (auto* view = node.Get<Painted>()) return make(Tween::Fade(*view, number, Duration), float());
      break;
    case TweenKind::Tint:
      if (auto* view = node.Get<Painted>()) return make(Tween::Tint(*view, Read<Color>(End), Duration), Color());
      break;
    case TweenKind::Resize:
      if (auto* box = node.Get<CanvasBox>()) return make(Tween::Resize(*box, EndPoint(), Duration), Vec2());
      if (auto* view = node.Get<SpriteView>()) return make(Tween::Resize(*view, EndPoint(), Duration), Vec2());
      break;
  }
  // The completion must come even so: flows wait for it.
  Log::Warn("The tween on " + Owner()->Path() + " finds nothing to change on " + node.Path());
  // Changes nothing but lasts as long as the real tween would. It also means that Play gets a
  // tween with a run, which its chained settings need.
  return Tween::Number(0, 1, Duration, [](float) {});
}

void TweenComponent::Play(bool rebuilds) {
  // Restarting keeps the settings of the last build; changes to End or Duration since then do not
  // count.
  if (!rebuilds && _tween) {
    _tween.Restart();
    return;
  }
  // Otherwise the old tween would go on writing to the same target beside the new one.
  _tween.Kill();
  _tween = Build();
  _tween.Delay(Delay).Ease(Ease).Loops(Loops, Loop).Owner(*this).OnComplete(Bind(this, &TweenComponent::Finish));
}

void TweenComponent::Finish() {
  // Dropped before the report, so a tween that a listener starts through Play is not thrown away
  // here.
  if (IsDiscardedAtEnd) _tween = {};
  Completed();
}

void TweenComponent::ReplaceCompleted(Action completed) {
  // Listeners are kept in two places, and both must be emptied before the new one is added.
  Completed.SetCalls({});
  Completed.Clear();
  Completed.Add(std::move(completed));
}

void TweenComponent::Stop(bool kills) {
  // A paused tween still counts as playing, so OnEnabled does not start it over.
  if (!kills) return _tween.Pause();
  _tween.Kill();
  _tween = {};
}

void TweenComponent::PlayGroup(const Node& node, std::string_view group, bool rebuilds) {
  for (auto* tween : node.GetAll<TweenComponent>()) {
    if (tween->Group == group) tween->Play(rebuilds);
  }
}

// Searches the component's own node, even when Target names another one.
void TweenComponent::PlayOwnGroup() { PlayGroup(*Owner(), Group); }

void TweenComponent::OnEnabled() {
  if (IsAutomatic && !IsPlaying()) Play();
}

void TweenComponent::Describe(TypeBuilder<TweenComponent>& type) {
  using T = TweenComponent;
  type.Members<&T::Kind, &T::Target, &T::End, &T::From, &T::Duration, &T::Delay, &T::Ease, &T::Loops, &T::Loop,
               &T::Group, &T::IsAutomatic, &T::IsDiscardedAtEnd, &T::Completed>();
  // A method pointer carries no default arguments, so templates get wrappers that take none.
  type.Method("Play", &T::PlayAnew);
  type.Method("PlayGroup", &T::PlayOwnGroup);
  type.Members<&T::Kill>();
}

}  // namespace Engine
