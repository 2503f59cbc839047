/*
 * Plays steps that carry their object to an end point, by a plain tween, along a curve or through
 * a tween component. PlayAni leads to the virtual PlayMoveAni, which places the object at the
 * start and launches the motion. The motion's end calls OnCompleted through the action that
 * Completion makes.
 */
#include "kit/animation/MoveSteps.h"

#include "kit/animation/PathFlight.h"

namespace App {

Engine::Action AnimationScriptMove::Completion() {
  return Engine::Bind(static_cast<AnimationScriptBase*>(this), &AnimationScriptBase::OnCompleted);
}

// Overwrites the stored points with the nodes' present places; a point without a node keeps its
// value.
void AnimationScriptMove::FindPlaces() {
  if (startGo) startPos = startGo->WorldPosition();
  if (endGo) endPos = endGo->WorldPosition();
}

void AnimationScriptMove::PlayMoveAni() {
  Owner()->SetWorldPosition(startPos);
  Engine::Tween::MoveWorld(*Owner(), endPos, 1).OnComplete(Completion());
}

// The given action takes the place of the step's own completion, so a caller that passes another
// one must see to the ending itself.
void AnimationScriptMoveBezierCurves::PlayMoveAni(Engine::Action completed) {
  FindPlaces();
  if (controlGo) controlPos = controlGo->WorldPosition();
  Owner()->SetWorldPosition(startPos);
  PathFlight::TweenPathSample(*Owner(), duration, startPos, endPos, controlPos, curve, std::move(completed));
}

void AnimationScriptMoveBezierCurves::SetStartPosition(Engine::Vec2 position) {
  // The node is moved too, because FindPlaces takes startPos from it at the next play.
  if (startGo) startGo->SetWorldPosition(position);
  Owner()->SetWorldPosition(position);
}

void AnimationScriptMoveTweenAni::PlayMoveAni() {
  // Without a component nothing would report an end, so the step ends at once.
  if (!doAni) return OnCompleted();
  FindPlaces();
  if (isLocalMove) {
    Owner()->SetLocalPosition(startPos);
  } else {
    Owner()->SetWorldPosition(startPos);
  }
  doAni->SetEnd(endPos);
  doAni->ReplaceCompleted(Completion());
  doAni->Play();
}

void AnimationScriptMove::Describe(Engine::TypeBuilder<AnimationScriptMove>& type) {
  using T = AnimationScriptMove;
  type.Base<AnimationScriptBase>();
  type.Members<&T::startPos, &T::endPos, &T::startGo, &T::endGo>();
}

void AnimationScriptMoveBezierCurves::Describe(Engine::TypeBuilder<AnimationScriptMoveBezierCurves>& type) {
  using T = AnimationScriptMoveBezierCurves;
  type.Base<AnimationScriptMove>();
  type.Members<&T::duration, &T::controlPos, &T::controlGo, &T::curve>();
}

void AnimationScriptMoveTweenAni::Describe(Engine::TypeBuilder<AnimationScriptMoveTweenAni>& type) {
  type.Base<AnimationScriptMove>();
  type.Members<&AnimationScriptMoveTweenAni::doAni, &AnimationScriptMoveTweenAni::isLocalMove>();
}

}  // namespace App
