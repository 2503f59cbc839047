#pragma once

// The steps of animation scripts that carry their object from one point of the world to another.

#include "engine/motion/Easing.h"
#include "engine/motion/TweenComponent.h"
#include "engine/scene/Node.h"
#include "kit/animation/AnimationScriptBase.h"

namespace App {

// In a straight line, in one second. Where startGo or endGo is set, its place counts at the moment of the play.
class AnimationScriptMove : public AnimationScriptBase {
 public:
  Engine::Vec2 startPos, endPos;
  Engine::Ref<Engine::Node> startGo, endGo;

  void PlayAni() override { PlayMoveAni(); }
  virtual void PlayMoveAni();
  static void Describe(Engine::TypeBuilder<AnimationScriptMove>& type);

 protected:
  void FindPlaces();
  Engine::Action Completion();
};

// Along a curve that control bends.
class AnimationScriptMoveBezierCurves : public AnimationScriptMove {
 public:
  float duration = 1;
  Engine::Vec2 controlPos;
  Engine::Ref<Engine::Node> controlGo;
  Engine::Easing curve;

  void PlayMoveAni() override { PlayMoveAni(Completion()); }
  void PlayMoveAni(Engine::Action completed);
  void SetStartPosition(Engine::Vec2 position);
  static void Describe(Engine::TypeBuilder<AnimationScriptMoveBezierCurves>& type);
};

// As the tween component says.
class AnimationScriptMoveTweenAni : public AnimationScriptMove {
 public:
  Engine::Ref<Engine::TweenComponent> doAni;
  bool isLocalMove = false;  // the points are those of the object's parent

  void PlayMoveAni() override;
  static void Describe(Engine::TypeBuilder<AnimationScriptMoveTweenAni>& type);
};

}  // namespace App
