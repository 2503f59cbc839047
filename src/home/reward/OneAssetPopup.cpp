/*
 * Prepares the animation of one item in BuildAsg and starts it only when a tap has claimed the
 * reward; its end hides the popup.
 */
#include "home/reward/OneAssetPopup.h"

#include "kit/animation/AnimationScriptGroupBuilder.h"

namespace Home {

void OneAssetPopup::BuildAsg() {
  // Needs at least one item: a count of 1 gives index 0.
  const auto& item = RewardData.ItemDataList[GetItemCount() - 1];
  CommonRewardItemMoveHelper& shown = MakeItem(item);
  shown.Owner()->SetActive(true);
  Asg = App::AnimationScriptGroupBuilder(*Owner())
            .AddAs(shown.BuildItemAni(LandingOf(item, item.Type == Player::ClientAssetType::Prop)))
            .OnEnd(Bind(this, &OneAssetPopup::Hide))
            .BuildComplete();
}

void OneAssetPopup::ClickForContinue() {
  // Claim comes last, so nothing is claimed before the animation is there to play.
  if (!CanClick || !Asg || !Claim()) return;
  _startParticle->SetActive(false);
  Asg->PlayNow();
}

void OneAssetPopup::Describe(Engine::TypeBuilder<OneAssetPopup>& type) {
  type.Base<AssetsPopupBase>();
  type.Members<&OneAssetPopup::_startParticle>();
}

}  // namespace Home
