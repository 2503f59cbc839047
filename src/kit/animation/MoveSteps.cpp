#include "kit/animation/MoveSteps.h"

#include "kit/animation/PathFlight.h"

namespace App {

Engine::Action AnimationScriptMove::Completion() {
  return Engine::Bind(static_cast<AnimationScriptBase*>(this), &AnimationScriptBase::OnCompleted);
}

void AnimationScriptMove::FindPlaces() {
  if (startGo) startPos = startGo->WorldPosition();
  if (endGo) endPos = endGo->WorldPosition();
}

void AnimationScriptMove::PlayMoveAni() {
  Owner()->SetWorldPosition(startPos);
  Engine::Tween::MoveWorld(*Owner(), endPos, 1).OnComplete(Completion());
}

void AnimationScriptMoveBezierCurves::PlayMoveAni(Engine::Action completed) {
  FindPlaces();
  if (controlGo) controlPos = controlGo->WorldPosition();
  Owner()->SetWorldPosition(startPos);
  PathFlight::TweenPathSample(*Owner(), duration, startPos, endPos, controlPos, curve, std::move(completed));
}

void AnimationScriptMoveBezierCurves::SetStartPosition(Engine::Vec2 position) {
  if (startGo) startGo->SetWorldPosition(position);
  Owner()->SetWorldPosition(position);
}

void AnimationScriptMoveTweenAni::PlayMoveAni() {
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
  type.Base<AnimationScriptBase>();
  type.Member("startPos", &AnimationScriptMove::startPos);
  type.Member("endPos", &AnimationScriptMove::endPos);
  type.Member("startGo", &AnimationScriptMove::startGo);
  type.Member("endGo", &AnimationScriptMove::endGo);
}

void AnimationScriptMoveBezierCurves::Describe(Engine::TypeBuilder<AnimationScriptMoveBezierCurves>& type) {
  type.Base<AnimationScriptMove>();
  type.Member("duration", &AnimationScriptMoveBezierCurves::duration);
  type.Member("controlPos", &AnimationScriptMoveBezierCurves::controlPos);
  type.Member("controlGo", &AnimationScriptMoveBezierCurves::controlGo);
  type.Member("curve", &AnimationScriptMoveBezierCurves::curve);
}

void AnimationScriptMoveTweenAni::Describe(Engine::TypeBuilder<AnimationScriptMoveTweenAni>& type) {
  type.Base<AnimationScriptMove>();
  type.Member("doAni", &AnimationScriptMoveTweenAni::doAni);
  type.Member("isLocalMove", &AnimationScriptMoveTweenAni::isLocalMove);
}

}  // namespace App
