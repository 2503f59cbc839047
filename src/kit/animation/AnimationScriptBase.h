#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Routine.h"
#include "engine/scene/Component.h"

namespace App {

class AnimationScriptGroup;

// A step of a scripted animation: it waits, plays, and reports its end once per play. By itself it is a pause.
// Switching it off or destroying it ends it at once, so that whoever waits for it goes on.
class AnimationScriptBase : public Engine::Component {
 public:
  float delay = 0;             // seconds before it plays
  bool isNeedDestroy = false;  // leaves its object when it has ended; so do all steps made by code

  Engine::Action Started;  // when Play begins, before the delay
  Engine::Action Ended;

  bool IsKill() const { return _isKill; }
  bool IsCompleted() const { return _isCompleted; }

  // For the shared runner or a component of the caller.
  virtual Engine::Routine Play();
  void PlayNow();  // for events of templates
  virtual void PlayAni() { OnCompleted(); }
  virtual void OnCompleted();
  // Ends it without a word to its group.
  virtual void Kill();

  // False while it still belongs to a group.
  bool SetAsgFather(int index, AnimationScriptGroup* group);

  void OnDisabled() override;
  void OnDestroyed() override { OnCompleted(); }
  static void Describe(Engine::TypeBuilder<AnimationScriptBase>& type);

 protected:
  void BeginPlay();
  void MarkKilled() { _isKill = true; }
  static Engine::Routine CompleteWithDelay(Engine::Ref<AnimationScriptBase> step, float seconds);

 private:
  Engine::Ref<AnimationScriptGroup> _father;
  int _asgIndex = 0;  // its place in the group
  bool _isKill = false;
  bool _isCompleted = false;
};

}  // namespace App
