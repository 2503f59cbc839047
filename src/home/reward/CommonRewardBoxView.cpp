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
  type.Member("boxBodySprite", &CommonRewardBoxView::boxBodySprite);
  type.Member("boxLidOpenSprite", &CommonRewardBoxView::boxLidOpenSprite);
  type.Member("boxLidCloseSprite", &CommonRewardBoxView::boxLidCloseSprite);
  type.Member("animator", &CommonRewardBoxView::animator);
  type.Member("openParticle", &CommonRewardBoxView::openParticle);
  type.Member("openedParticle", &CommonRewardBoxView::openedParticle);
}

}  // namespace Home
