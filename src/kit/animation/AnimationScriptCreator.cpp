/*
 * Turns nodes, animators, tweens, particles and sprites into animation steps. Each function adds a
 * step to the node that owns the object, fills in its fields and returns it without starting it;
 * the caller sets a delay, plays it or puts it in a group. An object passed in must therefore have
 * an owner.
 */
#include "kit/animation/AnimationScriptCreator.h"

namespace App {

namespace {
template <class Step>
Step* Add(Engine::Node& node) {
  Step* step = node.AddComponent<Step>();
  // The step removes itself when it has ended, so the returned pointer must not be used after
  // that.
  step->isNeedDestroy = true;
  return step;
}
}  // namespace

AnimationScriptBase* AnimationScriptCreator::ConvertSceneObject(Engine::Node& node) {
  // The plain base step plays nothing and ends right after its delay, so it serves as a pause.
  return Add<AnimationScriptBase>(node);
}

AnimationScriptDoAction* AnimationScriptCreator::ConvertAction(Engine::Node& node, Engine::Action action) {
  auto* step = Add<AnimationScriptDoAction>(node);
  step->DoPlay = std::move(action);
  return step;
}

AnimationScriptAnimator* AnimationScriptCreator::ConvertAnimator(Engine::Animator& animator, const std::string& trigger,
                                                                 float time) {
  auto* step = Add<AnimationScriptAnimator>(*animator.Owner());
  step->animator = &animator;
  step->animatorTriggerName = trigger;
  step->completeTime = time;
  // The sign of time picks the mode. 1.5 ends the step by timer after 1.5 seconds, and 0 also
  // counts as a timer; -1 turns the timer off and marks the step as a cycle.
  step->completeByTimer = time >= 0;
  step->isCycle = time < 0;
  return step;
}

AnimationScriptTween* AnimationScriptCreator::ConvertTween(Engine::TweenComponent& tween) {
  auto* step = Add<AnimationScriptTween>(*tween.Owner());
  step->doAni = &tween;
  return step;
}

AnimationScriptMoveTweenAni* AnimationScriptCreator::ConvertTween(Engine::TweenComponent& tween, Engine::Vec2 endPos) {
  // Here the start is given by the tween's own node in startGo, and the position passed is only a
  // zero filler. The overload with startPos leaves startGo alone.
  auto* step = ConvertTween(tween, {}, endPos);
  step->startGo = tween.Owner();
  return step;
}

AnimationScriptMoveTweenAni* AnimationScriptCreator::ConvertTween(Engine::TweenComponent& tween, Engine::Vec2 startPos,
                                                                  Engine::Vec2 endPos) {
  auto* step = Add<AnimationScriptMoveTweenAni>(*tween.Owner());
  step->doAni = &tween;
  step->startPos = startPos;
  step->endPos = endPos;
  return step;
}

AnimationScriptParticle* AnimationScriptCreator::ConvertParticle(Engine::Particles& particles) {
  auto* step = Add<AnimationScriptParticle>(*particles.Owner());
  step->particle = &particles;
  return step;
}

AnimationScriptSpriteProgress* AnimationScriptCreator::CreateSpriteProgress(Engine::TextView* label,
                                                                            Engine::SpriteView& sprite) {
  // The step lives on the sprite's node, not on the label's. The label is passed on as it is.
  auto* step = Add<AnimationScriptSpriteProgress>(*sprite.Owner());
  step->spriteRenderer = &sprite;
  step->progressText = label;
  return step;
}

}  // namespace App
