#pragma once

// The steps of animation scripts that wait, act on their object, or play an animator, a tween or particles.

#include "engine/motion/Animator.h"
#include "engine/motion/Particles.h"
#include "engine/motion/TweenComponent.h"
#include "engine/scene/Node.h"
#include "kit/animation/AnimationScriptBase.h"
#include "kit/animation/IAnimationScript.h"

namespace App {

// Fires a trigger of an animator. It ends by the clock, or holds until it is continued or skipped.
class AnimationScriptAnimator : public AnimationScriptBase, public IAnimationScriptWait, public IAnimationScriptSkip {
 public:
  Engine::Ref<Engine::Animator> animator;
  bool completeByTimer = false;
  float completeTime = 0;  // seconds
  bool isCycle = false;    // goes round and round, so that it may be continued and skipped
  std::string animatorTriggerName = "PlayFromAs";

  void PlayAni() override;
  bool CanWait() override { return isCycle; }
  void Continue() override;
  bool CanSkip() override { return isCycle; }
  void Skip() override { Continue(); }
  static void Describe(Engine::TypeBuilder<AnimationScriptAnimator>& type);
};

// Plays a tween component.
class AnimationScriptTween : public AnimationScriptBase {
 public:
  Engine::Ref<Engine::TweenComponent> doAni;

  void PlayAni() override;
  static void Describe(Engine::TypeBuilder<AnimationScriptTween>& type);
};

// Moves from where the object is by dirPos.
class AnimationScriptMoveDeltaTween : public AnimationScriptTween {
 public:
  Engine::Vec2 dirPos;

  void PlayAni() override;
  static void Describe(Engine::TypeBuilder<AnimationScriptMoveDeltaTween>& type);
};

// Plays particles. Those that go on for ever hold until they are skipped.
class AnimationScriptParticle : public AnimationScriptBase, public IAnimationScriptSkip {
 public:
  Engine::Ref<Engine::Particles> particle;

  void PlayAni() override;
  bool CanSkip() override { return particle && particle->IsLooping(); }
  void Skip() override;
  static void Describe(Engine::TypeBuilder<AnimationScriptParticle>& type);
};

// Holds until it is continued or skipped, or its time is over.
class AnimationScriptWait : public AnimationScriptBase, public IAnimationScriptWait, public IAnimationScriptSkip {
 public:
  float timeOut = 60;  // seconds; negative: for ever

  void PlayAni() override;
  bool CanWait() override { return true; }
  void Continue() override { OnCompleted(); }
  bool CanSkip() override { return true; }
  void Skip() override { OnCompleted(); }
  static void Describe(Engine::TypeBuilder<AnimationScriptWait>& type);
};

// Runs an action.
class AnimationScriptDoAction : public AnimationScriptBase {
 public:
  Engine::Action DoPlay;

  void PlayAni() override;
  static void Describe(Engine::TypeBuilder<AnimationScriptDoAction>& type) { type.Base<AnimationScriptBase>(); }

 protected:
  virtual void DoSomething() {}
};

// Switches its object on or off.
class AnimationScriptSceneObjectActive : public AnimationScriptDoAction {
 public:
  bool showActive = true;
  static void Describe(Engine::TypeBuilder<AnimationScriptSceneObjectActive>& type);

 protected:
  void DoSomething() override { Owner()->SetActive(showActive); }
};

// Plays the group of a copy of `go` below its object, then destroys the copy.
class AnimationScriptSceneObjectCreate : public AnimationScriptDoAction {
 public:
  Engine::Ref<Engine::Node> go;

  void PlayAni() override;
  void OnCompleted() override;
  static void Describe(Engine::TypeBuilder<AnimationScriptSceneObjectCreate>& type);

 private:
  Engine::Ref<Engine::Node> _createGo;
};

// Destroys its object.
class AnimationScriptSceneObjectDestroy : public AnimationScriptDoAction {
 public:
  void OnCompleted() override;
  static void Describe(Engine::TypeBuilder<AnimationScriptSceneObjectDestroy>& type) {
    type.Base<AnimationScriptDoAction>();
  }
};

}  // namespace App
