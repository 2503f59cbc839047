/*
 * Fills in a group through chained calls that write straight into the component and return the
 * builder. There is no separate build: BuildComplete hands out the same group, and the caller
 * still has to start its Play.
 */
#pragma once

#include <vector>

#include "engine/scene/Node.h"
#include "kit/animation/AnimationScriptGroup.h"

namespace App {

// Builds a group on an object: AnimationScriptGroupBuilder(node).SetNextDelay(0.1f).AddAs(a).AddAs(b).BuildComplete()
class AnimationScriptGroupBuilder {
 public:
  using Steps = std::vector<Engine::Ref<AnimationScriptBase>>;

  explicit AnimationScriptGroupBuilder(Engine::Node& node) : _asg(node.AddComponent<AnimationScriptGroup>()) {
    _asg->isNeedDestroy = true;
  }
  explicit AnimationScriptGroupBuilder(AnimationScriptGroup& group) : _asg(&group) {}

  AnimationScriptGroupBuilder& SetPlayType(AsgPlayType type) { return _asg->playType = type, *this; }
  AnimationScriptGroupBuilder& SetStartDelay(float delay) { return _asg->delay = delay, *this; }
  AnimationScriptGroupBuilder& SetNextDelay(float delay) { return _asg->nextDelay = delay, *this; }
  // Replaces the steps added so far. Unlike AddAs it keeps null entries, which the group later
  // counts as done.
  AnimationScriptGroupBuilder& Sequence(Steps steps) {
    _asg->asList = std::move(steps);
    return SetPlayType(AsgPlayType::Serial);
  }
  AnimationScriptGroupBuilder& Concurrence(Steps steps) {
    _asg->asList = std::move(steps);
    return SetPlayType(AsgPlayType::Parallel);
  }
  // A null step is left out, so GetNowAsCount can tell whether there is something to play.
  AnimationScriptGroupBuilder& AddAs(AnimationScriptBase* step) {
    if (step) _asg->asList.emplace_back(step);
    return *this;
  }
  AnimationScriptGroupBuilder& OnStart(Engine::Action action) { return _asg->Started = std::move(action), *this; }
  AnimationScriptGroupBuilder& OnEnd(Engine::Action action) { return _asg->Ended = std::move(action), *this; }

  AnimationScriptGroup* BuildComplete() const { return _asg; }
  int GetNowAsCount() const { return _asg->GetMaxIndex(); }

 private:
  // Not an owning reference: the group must outlive the builder.
  AnimationScriptGroup* _asg;
};

}  // namespace App
