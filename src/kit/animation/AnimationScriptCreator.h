#pragma once

#include "kit/animation/MoveSteps.h"
#include "kit/animation/ProgressSteps.h"
#include "kit/animation/Steps.h"

namespace App {

// Makes steps of what lies ready on a screen. Each leaves its object when it has ended.
class AnimationScriptCreator {
 public:
  static AnimationScriptBase* ConvertSceneObject(Engine::Node& node);  // a pause
  static AnimationScriptDoAction* ConvertAction(Engine::Node& node, Engine::Action action);
  // A negative time: the animator goes round until it is continued or skipped.
  static AnimationScriptAnimator* ConvertAnimator(Engine::Animator& animator, const std::string& trigger, float time);
  static AnimationScriptTween* ConvertTween(Engine::TweenComponent& tween);
  // From where the object stands when it plays.
  static AnimationScriptMoveTweenAni* ConvertTween(Engine::TweenComponent& tween, Engine::Vec2 endPos);
  static AnimationScriptMoveTweenAni* ConvertTween(Engine::TweenComponent& tween, Engine::Vec2 startPos,
                                                   Engine::Vec2 endPos);
  static AnimationScriptParticle* ConvertParticle(Engine::Particles& particles);
  static AnimationScriptSpriteProgress* CreateSpriteProgress(Engine::TextView* label, Engine::SpriteView& sprite);
};

}  // namespace App
