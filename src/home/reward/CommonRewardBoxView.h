#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/motion/Animator.h"
#include "engine/motion/Particles.h"
#include "kit/animation/AnimationScriptGroup.h"

namespace Home {

// The box that a reward comes in. It waits for a tap, then it opens.
class CommonRewardBoxView : public Engine::Component {
 public:
  static constexpr const char* IdleTrigger = "PlayIdle";
  static constexpr const char* OpenTrigger = "PlayOpen";
  // Pictures of the story's box.
  static constexpr const char* IconRewardBoxBodySpriteName = "story_box_imgBoxBody";
  static constexpr const char* IconRewardBoxLidOpenSpriteName = "story_box_imgBoxLidOpen";
  static constexpr const char* IconRewardBoxLidCloseSpriteName = "story_box_imgBoxLidClose";
  static constexpr const char* ImgStoryBoxMiniName = "story_box_reward_box_small";

  void UpdateBoxIcon(int boxId);  // asset
  // Idles until it is skipped. onOpen: the lid begins to rise.
  App::AnimationScriptGroup* BuildBoxAni(Engine::Action onOpen);

  static void Describe(Engine::TypeBuilder<CommonRewardBoxView>& type);

 private:
  Engine::Ref<Engine::SpriteView> _boxBodySprite;
  Engine::Ref<Engine::SpriteView> _boxLidOpenSprite;
  Engine::Ref<Engine::SpriteView> _boxLidCloseSprite;
  Engine::Ref<Engine::Animator> _animator;
  Engine::Ref<Engine::Particles> _openParticle;
  Engine::Ref<Engine::Particles> _openedParticle;
};

}  // namespace Home
