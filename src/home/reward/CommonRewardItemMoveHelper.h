#pragma once

#include "engine/motion/Animator.h"
#include "engine/motion/Particles.h"
#include "engine/motion/TweenComponent.h"
#include "home/reward/CommonRewardItemView.h"
#include "kit/animation/AnimationScriptGroup.h"

namespace Home {

// The ways of a reward's item: out of its box, waiting, and to the place that collects it. It appears when its way
// begins.
class CommonRewardItemMoveHelper : public Engine::Component {
 public:
  static constexpr const char* PlayTipAni = "PlayTipAni";
  static constexpr const char* AlongTheFlight = "fly";  // a group of tweens on the item

  // Where the way ends, with what.
  struct Landing {
    Engine::Vec2 At;
    bool IsProp = false;  // its sparks
    Engine::Action OnMoveEnd;
  };

  void SetData(const Player::CommonRewardItemData& item) { _showItem->SetData(item); }

  // Out of its box to its slot, or growing where it is. Both wait there until they are skipped before they fly.
  App::AnimationScriptGroup* BuildItemAni(Engine::Vec2 startPos, Engine::Vec2 showPos, const Landing& landing);
  App::AnimationScriptGroup* BuildItemAniWithArise(const Landing& landing);

  // Flies at once.
  App::AnimationScriptGroup* BuildItemAni(const Landing& landing);

  // Shows itself for a moment and stays where it is.
  App::AnimationScriptGroup* BuildItemAniForTip();

  static void Describe(Engine::TypeBuilder<CommonRewardItemMoveHelper>& type);

 private:
  App::AnimationScriptBase* GetWaitingAni();
  App::AnimationScriptBase* GetEndMoveAni(const Landing& landing);
  App::AnimationScriptBase* GetEndParticle(bool isProp);
  App::AnimationScriptGroup* Build(std::vector<Engine::Ref<App::AnimationScriptBase>> steps);

  Engine::Ref<CommonRewardItemView> _showItem;
  Engine::Ref<Engine::TweenComponent> _creatAni;  // from its box to its slot
  Engine::Ref<Engine::Animator> _idleAni;
  Engine::Ref<Engine::TweenComponent> _endAni;
  Engine::Ref<Engine::TweenComponent> _ariseAni;
  Engine::Ref<Engine::Particles> _endParticle;
  Engine::Ref<Engine::Particles> _endPropParticle;
};

}  // namespace Home
