/*
 * Builds the animation groups for one reward item out of small steps: an entrance, a wait, a
 * flight and sparks at the end. The public builders differ in which of these they put together,
 * and Build makes a sequence of them. Nothing moves until the caller plays the group, alone or as
 * part of a larger one.
 */
#include "home/reward/CommonRewardItemMoveHelper.h"

#include "kit/animation/AnimationScriptCreator.h"
#include "kit/animation/AnimationScriptGroupBuilder.h"

namespace Home {

using App::AnimationScriptBase;
using App::AnimationScriptCreator;
using App::AnimationScriptGroup;
using Engine::Bind;

AnimationScriptGroup* CommonRewardItemMoveHelper::BuildItemAni(Engine::Vec2 startPos, Engine::Vec2 showPos,
                                                               const Landing& landing) {
  return Build({AnimationScriptCreator::ConvertTween(*_creatAni, startPos, showPos), GetWaitingAni(),
                GetEndMoveAni(landing), GetEndParticle(landing.IsProp)});
}

AnimationScriptGroup* CommonRewardItemMoveHelper::BuildItemAniWithArise(const Landing& landing) {
  // Shrunk already while building, so that the item is not seen at full size before its tween
  // begins to grow it.
  _ariseAni->Owner()->SetLocalScale(0);
  return Build({AnimationScriptCreator::ConvertTween(*_ariseAni), GetWaitingAni(), GetEndMoveAni(landing),
                GetEndParticle(landing.IsProp)});
}

AnimationScriptGroup* CommonRewardItemMoveHelper::BuildItemAni(const Landing& landing) {
  return Build({GetEndMoveAni(landing), GetEndParticle(landing.IsProp)});
}

AnimationScriptGroup* CommonRewardItemMoveHelper::BuildItemAniForTip() {
  constexpr float Seconds = 1.25f;
  return Build({AnimationScriptCreator::ConvertAnimator(*_idleAni, PlayTipAni, Seconds)});
}

AnimationScriptBase* CommonRewardItemMoveHelper::GetWaitingAni() {
  // The length of -1 means no end of its own: the flight behind it starts only when this step is
  // skipped.
  return AnimationScriptCreator::ConvertAnimator(*_idleAni, "PlayFromAs", -1);
}

AnimationScriptBase* CommonRewardItemMoveHelper::GetEndMoveAni(const Landing& landing) {
  AnimationScriptBase* move = AnimationScriptCreator::ConvertTween(*_endAni, landing.At);
  // The tweens of the "fly" group run beside this step and are not part of the sequence, so the
  // sparks do not wait for them.
  move->Started = Bind(this, [this] {
    _showItem->HideText();
    Engine::TweenComponent::PlayGroup(*_showItem->Owner(), AlongTheFlight);
  });
  // The callback is copied, because landing is a reference that may be gone when the flight ends.
  // The item vanishes before the callback runs and before the sparks, which are the next step.
  move->Ended = Bind(this, [this, onMoveEnd = landing.OnMoveEnd] {
    _showItem->Owner()->SetActive(false);
    if (onMoveEnd) onMoveEnd();
  });
  return move;
}

AnimationScriptBase* CommonRewardItemMoveHelper::GetEndParticle(bool isProp) {
  return AnimationScriptCreator::ConvertParticle(isProp ? *_endPropParticle : *_endParticle);
}

AnimationScriptGroup* CommonRewardItemMoveHelper::Build(std::vector<Engine::Ref<AnimationScriptBase>> steps) {
  return App::AnimationScriptGroupBuilder(*Owner())
      .Sequence(std::move(steps))
      .OnStart(Bind(this, [this] { Owner()->SetActive(true); }))
      .BuildComplete();
}

void CommonRewardItemMoveHelper::Describe(Engine::TypeBuilder<CommonRewardItemMoveHelper>& type) {
  using T = CommonRewardItemMoveHelper;
  type.Members<&T::_showItem, &T::_creatAni, &T::_idleAni, &T::_endAni, &T::_ariseAni, &T::_endParticle,
               &T::_endPropParticle>();
}

}  // namespace Home
