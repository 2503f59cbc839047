/*
 * Dresses the reward box and builds its animation group from an idle, the opening and two particle
 * effects. The caller plays the group and later skips the idle to open the box.
 */
#include "home/reward/CommonRewardBoxView.h"

#include "kit/animation/AnimationScriptCreator.h"
#include "kit/animation/AnimationScriptGroupBuilder.h"
#include "player/AssetEnum.h"

namespace Home {

using App::AnimationScriptCreator;

void CommonRewardBoxView::UpdateBoxIcon(int boxId) {
  // Other boxes keep the pictures they have. Nothing here undoes the story's pictures, so a view
  // that has shown the story's box should not be reused for another kind.
  if (static_cast<Player::AssetEnum>(boxId) != Player::AssetEnum::story_box) return;
  const std::string atlas = "Common/";
  _boxBodySprite->SetSprite(atlas + IconRewardBoxBodySpriteName);
  _boxLidOpenSprite->SetSprite(atlas + IconRewardBoxLidOpenSpriteName);
  _boxLidCloseSprite->SetSprite(atlas + IconRewardBoxLidCloseSpriteName);
}

App::AnimationScriptGroup* CommonRewardBoxView::BuildBoxAni(Engine::Action onOpen) {
  constexpr float SecondsToOpen = 0.5f;
  auto* open = AnimationScriptCreator::ConvertAnimator(*_animator, OpenTrigger, SecondsToOpen);
  // Runs at the start of the opening step and not at its end, so what it triggers overlaps with
  // the half second of the lid.
  open->Started = std::move(onOpen);
  return App::AnimationScriptGroupBuilder(*Owner())
      .AddAs(AnimationScriptCreator::ConvertAnimator(*_animator, IdleTrigger, -1))
      .AddAs(open)
      .AddAs(AnimationScriptCreator::ConvertParticle(*_openParticle))
      .AddAs(AnimationScriptCreator::ConvertParticle(*_openedParticle))
      .BuildComplete();
}

void CommonRewardBoxView::Describe(Engine::TypeBuilder<CommonRewardBoxView>& type) {
  using T = CommonRewardBoxView;
  type.Members<&T::_boxBodySprite, &T::_boxLidOpenSprite, &T::_boxLidCloseSprite, &T::_animator, &T::_openParticle,
               &T::_openedParticle>();
}

}  // namespace Home
