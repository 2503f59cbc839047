#include "home/reward/CommonRewardBoxView.h"

#include "kit/animation/AnimationScriptCreator.h"
#include "kit/animation/AnimationScriptGroupBuilder.h"
#include "player/AssetEnum.h"

namespace Home {

using App::AnimationScriptCreator;

void CommonRewardBoxView::UpdateBoxIcon(int boxId) {
  if (static_cast<Player::AssetEnum>(boxId) != Player::AssetEnum::story_box) return;
  const std::string atlas = "Common/";
  boxBodySprite->SetSprite(atlas + IconRewardBoxBodySpriteName);
  boxLidOpenSprite->SetSprite(atlas + IconRewardBoxLidOpenSpriteName);
  boxLidCloseSprite->SetSprite(atlas + IconRewardBoxLidCloseSpriteName);
}

App::AnimationScriptGroup* CommonRewardBoxView::BuildBoxAni(Engine::Action onOpen) {
  constexpr float SecondsToOpen = 0.5f;
  auto* open = AnimationScriptCreator::ConvertAnimator(*animator, OpenTrigger, SecondsToOpen);
  open->Started = std::move(onOpen);
  return App::AnimationScriptGroupBuilder(*Owner())
      .AddAs(AnimationScriptCreator::ConvertAnimator(*animator, IdleTrigger, -1))
      .AddAs(open)
      .AddAs(AnimationScriptCreator::ConvertParticle(*openParticle))
      .AddAs(AnimationScriptCreator::ConvertParticle(*openedParticle))
      .BuildComplete();
}

void CommonRewardBoxView::Describe(Engine::TypeBuilder<CommonRewardBoxView>& type) {
  using T = CommonRewardBoxView;
  type.Members<&T::boxBodySprite, &T::boxLidOpenSprite, &T::boxLidCloseSprite, &T::animator, &T::openParticle,
               &T::openedParticle>();
}

}  // namespace Home
