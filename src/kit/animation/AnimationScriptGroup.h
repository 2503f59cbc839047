#pragma once

#include <vector>

#include "kit/animation/AnimationScriptBase.h"
#include "kit/animation/IAnimationScript.h"

namespace App {

enum class AsgPlayType { Serial = 0, Parallel = 1 };

// Plays steps one after another or together, and may be a step itself. Steps that are gone count as done. A group
// without steps starts nothing and never ends: whoever builds one asks for its count first.
class AnimationScriptGroup : public AnimationScriptBase, public IAnimationScriptWait, public IAnimationScriptSkip {
 public:
  AsgPlayType playType = AsgPlayType::Serial;
  float nextDelay = 0;  // Serial: after a step has ended; Parallel: between the starts
  std::vector<Engine::Ref<AnimationScriptBase>> asList;

  Engine::Routine Play() override;
  void Kill() override;

  void OnChildCompleted(int index);
  int GetMaxIndex() const { return static_cast<int>(asList.size()); }
  AnimationScriptBase* GetCurrentChildBySerial() const;  // null when all have ended

  bool CanWait() override;
  void Continue() override;
  bool CanSkip() override;
  void Skip() override;
  Engine::Routine Skip(float nextSkipDelay);  // one after another when they play together

  static void Describe(Engine::TypeBuilder<AnimationScriptGroup>& type);

 private:
  static Engine::Routine PlayNext(Engine::Ref<AnimationScriptGroup> group, int index);
  void TryPlayByIndex(int index);
  void TryContinueChildByIndex(int index);
  void TrySkipChildByIndex(int index);
  template <class Ability>
  Ability* ChildAs(int index) const;

  int _currentIndex = 0;  // how many steps have ended in this play
};

}  // namespace App
